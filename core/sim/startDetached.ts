import { type ChildProcess, spawn } from 'node:child_process';

/**
 * Starts a program that goes on by itself, whatever becomes of this one. Rejects with the system's
 * error where it can't be started.
 */
export function startDetached(
  program: string,
  args: string[],
  options: { cwd?: string; env?: NodeJS.ProcessEnv } = {},
): Promise<ChildProcess> {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, { ...options, detached: true, stdio: 'ignore' });
    child.once('error', reject);
    child.once('spawn', () => {
      child.unref();
      resolve(child);
    });
  });
}
