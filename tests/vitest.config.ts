import { defineConfig } from 'vitest/config';
import { alias, rootPath } from '../vite.shared.ts';

/** The tests that drive the built program. Each starts its own, so they can run side by side. */
export default defineConfig({
  root: rootPath,
  resolve: { alias },
  test: {
    include: ['tests/**/*.test.ts'],
    globalSetup: 'vitest.globalSetup.ts',
    // For busy machines: nothing waits this long by itself.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    // Each program draws its map on several cores.
    maxWorkers: 4,
    expect: { poll: { timeout: 20_000 } },
  },
});
