import { Worker, type WorkerOptions } from 'node:worker_threads';

const hooks = new URL('./aliases.mjs', import.meta.url).href;

/** Starts a worker from its TypeScript source, for tests and tools that run without a build. */
export function startSourceWorker(path: string, options: WorkerOptions): Worker {
  const source = new URL(`../../${path}`, import.meta.url);
  return new Worker(source, { ...options, execArgv: ['--import', hooks] });
}
