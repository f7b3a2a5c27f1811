import { spawn } from 'node:child_process';

/**
 * Windows itself tells every program in the terminal of Control-C, and a signal from here would end it
 * at once: its own end gets this long first.
 */
const SIGNAL_DELAY_MS = process.platform === 'win32' ? 10_000 : 0;

/**
 * Runs a program in place of this one: it has the terminal and gets the signals, and its end is ours.
 * @param {string[]} command
 */
export function runInForeground([program = '', ...args], env = process.env) {
  const child = spawn(program, args, { stdio: 'inherit', env });
  for (const signal of /** @type {const} */ (['SIGINT', 'SIGTERM', 'SIGHUP'])) {
    process.on(signal, () => setTimeout(() => child.kill(signal), SIGNAL_DELAY_MS));
  }
  child.on('exit', (code) => process.exit(code ?? 1));
  // Whatever ends this process must not leave the program behind.
  process.on('exit', () => child.kill());
}
