import type { Worker, WorkerOptions } from 'node:worker_threads';
import type { AutoRouteOutcome, AutoRouteSearch } from './runAutoRoute';

export interface RouterWorkerInput {
  databasePath: string;
}

export interface AutoRouteWorkerRequest extends AutoRouteSearch {
  id: number;
}

export type AutoRouteWorkerReply =
  ({ id: number; ok: true } & AutoRouteOutcome) | { id: number; ok: false; message: string };

export interface RouterThreadDeps extends RouterWorkerInput {
  /** Starts `routerWorker` with these options. */
  startWorker: (options: WorkerOptions) => Worker;
}

/** The widest search takes some 100 MB. Without a limit the thread would take, and keep, twice that. */
const RESOURCE_LIMITS = { maxOldGenerationSizeMb: 256, maxYoungGenerationSizeMb: 8 };

type Settle = ReturnType<typeof Promise.withResolvers<AutoRouteOutcome>>;

/**
 * Looks for routes in a thread that starts with the first request and stays, so that it reads the
 * airways once. One that fails before it has ever answered is not tried again.
 */
export function createRouterThread({ startWorker, databasePath }: RouterThreadDeps) {
  const pending = new Map<number, Settle>();
  let current: Worker | null = null;
  let failure: string | null = null;
  let nextId = 1;

  function createAutoRouteWorker(): Worker {
    const workerData: RouterWorkerInput = { databasePath };
    const worker = startWorker({ workerData, resourceLimits: RESOURCE_LIMITS });
    let hasAnswered = false;

    function fail(message: string): void {
      if (worker !== current) return;
      current = null;
      if (!hasAnswered) failure = message;
      for (const { reject } of pending.values()) reject(new Error(message));
      pending.clear();
    }

    worker.on('message', (reply: AutoRouteWorkerReply) => {
      hasAnswered = true;
      const request = pending.get(reply.id);
      pending.delete(reply.id);
      if (reply.ok) request?.resolve({ result: reply.result, trace: reply.trace });
      else request?.reject(new Error(reply.message));
    });
    worker.on('error', (error) => fail(error.message));
    worker.on('exit', (code) => fail(`auto-route worker exited with code ${code}`));
    // Only now: listening for messages keeps the process alive again.
    worker.unref();
    return worker;
  }

  return {
    runAutoRouteInWorker(search: AutoRouteSearch): Promise<AutoRouteOutcome> {
      if (failure) return Promise.reject(new Error(failure));
      current ??= createAutoRouteWorker();
      const request: AutoRouteWorkerRequest = { id: nextId, ...search };
      nextId += 1;
      const answer = Promise.withResolvers<AutoRouteOutcome>();
      pending.set(request.id, answer);
      current.postMessage(request);
      return answer.promise;
    },

    async stopAutoRouteWorker(): Promise<void> {
      const worker = current;
      current = null;
      await worker?.terminate();
    },
  };
}
