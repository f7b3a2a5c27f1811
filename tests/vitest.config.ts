import { defineConfig } from 'vitest/config';
import { alias, rootPath } from '../vite.shared.ts';
import { PATIENCE_MS } from './support/patience.ts';

/** The tests that drive the built program. Each starts its own, so they can run side by side. */
export default defineConfig({
  root: rootPath,
  resolve: { alias },
  test: {
    include: ['tests/**/*.test.ts'],
    globalSetup: 'vitest.globalSetup.ts',
    // A test waits for several things, each of which has its own limit.
    testTimeout: 4 * PATIENCE_MS,
    hookTimeout: 4 * PATIENCE_MS,
    // Each program draws its map on several cores.
    maxWorkers: 4,
    expect: { poll: { timeout: PATIENCE_MS } },
  },
});
