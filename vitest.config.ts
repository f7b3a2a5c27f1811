import { defineConfig } from 'vitest/config';
import { alias } from './vite.shared.ts';

export default defineConfig({
  resolve: { alias: { ...alias, 'original-fs': 'node:fs' } },
  test: {
    include: ['{common,core,renderer,host,dev,scripts}/**/*.test.{ts,tsx}'],
    // For busy machines: nothing waits this long by itself.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
  },
});
