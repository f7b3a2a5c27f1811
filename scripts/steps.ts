import { spawnSync } from 'node:child_process';

/** Runs one of the project's tools in this terminal, and answers whether it was content. */
export function runTool(tool: string, ...args: string[]): boolean {
  // On Windows these are scripts of the shell, which splits paths at blanks: nothing else goes there.
  const run =
    process.platform === 'win32'
      ? spawnSync([tool, ...args].join(' '), { stdio: 'inherit', shell: true })
      : spawnSync(tool, args, { stdio: 'inherit' });
  return run.status === 0;
}

/** Runs one of the scripts beside this one. */
export function runScript(name: string, ...args: string[]): boolean {
  const command = [...process.execArgv, `scripts/${name}`, ...args];
  return spawnSync(process.execPath, command, { stdio: 'inherit' }).status === 0;
}
