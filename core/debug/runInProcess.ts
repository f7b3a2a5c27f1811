import type { ChildProcess } from 'node:child_process';
import type { CacheQueryResult } from '@common/app/cacheDatabase';
import { type Delay, delay } from '@common/async/timer';

export interface StatementInput {
  databasePath: string;
  sql: string;
}

const TIME_LIMIT_MS = 5_000;

/**
 * Runs a statement beside everything else, and ends one that finds no end. That takes a process: a
 * thread goes on until the driver is done, and keeps the program from quitting.
 */
export function runInProcess(
  input: StatementInput,
  startProcess: () => ChildProcess,
  startDelay: Delay = delay,
): Promise<CacheQueryResult> {
  const child = startProcess();
  const end = () => void child.kill('SIGKILL');
  process.once('exit', end);
  return new Promise<CacheQueryResult>((resolve) => {
    const fail = (error: string) => resolve({ columns: [], rows: [], error });
    const stopTimer = startDelay(
      () => fail(`Ended after ${TIME_LIMIT_MS / 1000} s without a result`),
      TIME_LIMIT_MS,
    );
    child.on('message', (result: CacheQueryResult) => resolve(result));
    child.on('error', ({ message }) => fail(message));
    child.on('exit', () => {
      stopTimer();
      fail('Ended without a result');
    });
    child.send(input);
  }).finally(() => {
    process.off('exit', end);
    end();
  });
}
