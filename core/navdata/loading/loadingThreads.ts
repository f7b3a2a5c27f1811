import type { Worker, WorkerOptions } from 'node:worker_threads';
import type { Logger, LogLevel } from '@core/logging/logger';
import type { JobContext } from './jobContext';
import type { LoadingJobName, LoadingJobs } from './loadingJobs';

type InputOf<Name extends LoadingJobName> = Parameters<LoadingJobs[Name]>[1];
type ResultOf<Name extends LoadingJobName> = ReturnType<LoadingJobs[Name]>;
type ProgressOf<Name extends LoadingJobName> =
  Parameters<LoadingJobs[Name]>[0] extends JobContext<infer Progress> ? Progress : never;

export interface JobOptions<Progress = never> {
  /** Stops the job; what it has written so far is undone. */
  signal: AbortSignal;
  onProgress?: (progress: Progress) => void;
}

export type RunLoadingJob = <Name extends LoadingJobName>(
  job: Name,
  input: InputOf<Name>,
  options: JobOptions<ProgressOf<Name>>,
) => Promise<ResultOf<Name>>;

export interface LoadingWorkerInput {
  databasePath: string;
  job: LoadingJobName;
  input: unknown;
}

export type LoadingWorkerMessage =
  | { type: 'log'; level: LogLevel; message: string; values: unknown[] }
  | { type: 'progress'; progress: unknown }
  | { type: 'result'; result: unknown };

/** Records live long or not at all: a small space for new ones saves memory and costs no time. */
const RESOURCE_LIMITS = { maxYoungGenerationSizeMb: 6 };

interface LoadingThreadsDeps {
  /** Starts `loadingWorker` with these options. */
  startWorker: (options: WorkerOptions) => Worker;
  databasePath: string;
  logger: Pick<Logger, 'data'>;
}

/**
 * Does each job in a thread of its own, so that reading and writing hundreds of megabytes keeps nobody
 * waiting, and the memory is free again when the job is done.
 */
export function createLoadingThreads({
  startWorker,
  databasePath,
  logger,
}: LoadingThreadsDeps): RunLoadingJob {
  return (job, input, { signal, onProgress }) =>
    new Promise((resolve, reject) => {
      signal.throwIfAborted();
      const workerData: LoadingWorkerInput = { databasePath, job, input };
      const worker = startWorker({ workerData, resourceLimits: RESOURCE_LIMITS });
      const stop = () => {
        reject(signal.reason);
        void worker.terminate();
      };
      signal.addEventListener('abort', stop, { once: true });
      worker.on('message', (message: LoadingWorkerMessage) => {
        if (signal.aborted) return;
        // The worker sends what the job of this name reports and answers.
        if (message.type === 'log') logger.data[message.level](message.message, ...message.values);
        else if (message.type === 'progress') onProgress?.(message.progress as never);
        else resolve(message.result as never);
      });
      worker.on('error', reject);
      worker.on('exit', (code) => {
        signal.removeEventListener('abort', stop);
        reject(new Error(`The job ${job} ended early with code ${code}`));
      });
    });
}
