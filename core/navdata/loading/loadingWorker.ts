import { parentPort, workerData } from 'node:worker_threads';
import { openForWriting } from '../cache/sqlite';
import type { JobContext } from './jobContext';
import { loadingJobs } from './loadingJobs';
import type { LoadingWorkerInput, LoadingWorkerMessage } from './loadingThreads';

/** The thread of one loading job: it does the job, answers and ends. */

const { databasePath, job, input }: LoadingWorkerInput = workerData;
const post = (message: LoadingWorkerMessage) => parentPort?.postMessage(message);

const forward =
  (level: keyof JobContext['logger']['data']) =>
  (message: string, ...values: unknown[]) =>
    post({ type: 'log', level, message, values });

const connection = openForWriting(databasePath);
// What is written moves into the database file once the job has answered.
connection.exec('PRAGMA wal_autocheckpoint = 0');
const context = {
  connection,
  logger: {
    data: {
      debug: forward('debug'),
      info: forward('info'),
      warn: forward('warn'),
      error: forward('error'),
    },
  },
  report: (progress: unknown) => post({ type: 'progress', progress }),
};

// `loadingThreads` pairs each job with its own input.
const run = loadingJobs[job] as (context: JobContext<never>, input: unknown) => unknown;
const result = run(context, input);
post({ type: 'result', result });
// Whoever ends last, with no other writer about, leaves no journal of hundreds of megabytes.
connection.exec('PRAGMA busy_timeout = 0; PRAGMA wal_checkpoint(TRUNCATE)');
connection.close();
