import { spawnSync } from 'node:child_process';

/** Runs one of the project's tools in this terminal, and answers whether it was content. */
export function runTool(tool: string, ...args: string[]): boolean {
  const { status } = spawnSync(tool, args, {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  return status === 0;
}

/** Runs one of the scripts beside this one. */
export function runScript(name: string, ...args: string[]): boolean {
  return runTool(process.execPath, ...process.execArgv, `scripts/${name}`, ...args);
}
