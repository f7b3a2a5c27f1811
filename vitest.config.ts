import { defineConfig } from 'vitest/config';
import { alias } from './vite.shared.ts';

export default defineConfig({
  resolve: { alias },
  test: {
    include: ['{common,core,renderer,host,dev,scripts}/**/*.test.{ts,tsx}'],
    testTimeout: 15_000,
  },
});
