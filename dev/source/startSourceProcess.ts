import { type ChildProcess, fork } from 'node:child_process';
import { fileURLToPath } from 'node:url';

const hooks = new URL('./aliases.mjs', import.meta.url).href;

/** Starts a process from its TypeScript source, for tests that run without a build. */
export function startSourceProcess(path: string): ChildProcess {
  const source = fileURLToPath(new URL(`../../${path}`, import.meta.url));
  return fork(source, { execArgv: ['--import', hooks], serialization: 'advanced' });
}
