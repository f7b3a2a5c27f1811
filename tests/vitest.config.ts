import { defineConfig } from 'vitest/config';
import { alias, rootPath } from '../vite.shared.ts';

/** The tests that drive the built program. Each starts its own, so they can run side by side. */
export default defineConfig({
  root: rootPath,
  resolve: { alias },
  test: {
    include: ['tests/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
  },
});
