/*
 * Hands one statement to a worker thread and turns what comes back into a single result. A
 * message, an error and the time limit compete, and the first to settle the promise wins, since
 * later calls to resolve do nothing. Errors become results with an error text, so callers need not
 * catch them.
 */
import type { Worker, WorkerOptions } from 'node:worker_threads';
import type { CacheQueryResult } from '@common/app/cacheDatabase';

export interface StatementInput {
  databasePath: string;
  sql: string;
}

const TIME_LIMIT_MS = 5_000;

/** Runs a statement beside everything else, and ends one that finds no end. */
export function runInThread(
  input: StatementInput,
  startWorker: (options: WorkerOptions) => Worker,
  timeLimitMs = TIME_LIMIT_MS,
): Promise<CacheQueryResult> {
  const worker = startWorker({ workerData: input });
  return new Promise<CacheQueryResult>((resolve) => {
    const fail = (error: string) => resolve({ columns: [], rows: [], error });
    const timer = setTimeout(
      () => fail(`Ended after ${timeLimitMs / 1000} s without a result`),
      timeLimitMs,
    );
    worker.on('message', resolve);
    worker.on('error', ({ message }) => fail(message));
    worker.on('exit', () => clearTimeout(timer));
  }).finally(() => void worker.terminate());
}
