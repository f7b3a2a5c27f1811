import { spawn } from 'node:child_process';

/** Runs a program in place of this one: it has the terminal and gets the signals, and its end is ours. */
export function runInForeground([program, ...args], env = process.env) {
  const child = spawn(program, args, { stdio: 'inherit', env });
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
    process.on(signal, () => child.kill(signal));
  }
  child.on('exit', (code) => process.exit(code ?? 1));
  // Whatever ends this process must not leave the program behind.
  process.on('exit', () => child.kill());
}
