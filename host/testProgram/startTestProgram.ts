import { join } from 'node:path';
import { build } from 'vite';
import { startApp } from '../../tests/support/startApp';
import { preloadScript, programScripts } from '../../vite.core.config';
import { rootPath } from '../../vite.shared';
import type { TestApi } from './preload';

declare global {
  /** Stands on the test program's pages. */
  const program: TestApi;
}

export type TestProgram = Awaited<ReturnType<typeof startTestProgram>>;

const OUT = join(rootPath, 'build/host-test');
export const TEST_COMMAND = [process.execPath, join(OUT, 'main.js')];

export async function buildTestProgram(): Promise<void> {
  const quietly = { configFile: false, logLevel: 'warn' } as const;
  await build({ ...quietly, ...programScripts(['host/testProgram/main.ts'], OUT) });
  await build({ ...quietly, ...preloadScript('host/testProgram/preload.ts', OUT) });
}

export async function startTestProgram(userDataFolder: string) {
  const app = await startApp({ userDataFolder, command: TEST_COMMAND });
  return {
    ...app,
    /** Has the program run an expression on its module `electron`, as the page asks it to. */
    run: (code: string) => app.page.evaluate((text) => program.run(text), code),
  };
}
