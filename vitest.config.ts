import { defineConfig } from 'vitest/config';
import { alias } from './vite.shared.ts';

export default defineConfig({
  resolve: { alias: { ...alias, 'original-fs': 'node:fs' } },
  test: {
    include: ['{common,core,renderer,host,dev,scripts}/**/*.test.{ts,tsx}'],
    setupFiles: 'vitest.setup.ts',
    // For busy machines, as in the set-up: nothing waits this long by itself.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    // Threads that run TypeScript share compiled calls out of WebAssembly. V8 now and then ends the
    // process when two of them replace such a call by a faster one, so none is replaced.
    execArgv: ['--wasm-wrapper-tiering-budget=2000000000'],
  },
});
