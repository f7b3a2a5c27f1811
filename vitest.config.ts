import { join } from 'node:path';
import { defineConfig } from 'vitest/config';
import { alias, rootPath } from './vite.shared.ts';

// Node keeps what it makes of the TypeScript that tests start as threads and programs.
process.env.NODE_COMPILE_CACHE ??= join(rootPath, 'node_modules/.node-cache');

export default defineConfig({
  resolve: { alias: { ...alias, 'original-fs': 'node:fs' } },
  test: {
    globalSetup: 'vitest.globalSetup.ts',
    setupFiles: 'vitest.setup.ts',
    // For busy machines, as in the set-up: nothing waits this long by itself.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    // Threads that run TypeScript share compiled calls out of WebAssembly. V8 now and then ends the
    // process when two of them replace such a call by a faster one, so none is replaced.
    execArgv: ['--wasm-wrapper-tiering-budget=2000000000'],
    projects: [
      {
        extends: true,
        test: {
          name: 'pages',
          include: ['{common,renderer}/**/*.test.{ts,tsx}'],
          // A world of its own for each file, without the start of a process.
          pool: 'vmForks',
        },
      },
      {
        extends: true,
        test: { name: 'program', include: ['{core,host,dev,scripts}/**/*.test.ts'] },
      },
    ],
  },
});
