import { join } from 'node:path';
import tailwindcss from '@tailwindcss/vite';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { alias, rootPath } from './vite.shared.ts';

/** Builds the front end: one page for every window, and for browsers on other devices. */
export default defineConfig({
  root: join(rootPath, 'renderer/main_window'),
  base: './',
  plugins: [react(), tailwindcss()],
  resolve: { alias },
  worker: { format: 'es' },
  build: {
    outDir: join(rootPath, 'build/renderer'),
    emptyOutDir: true,
    chunkSizeWarningLimit: 5_000,
  },
});
