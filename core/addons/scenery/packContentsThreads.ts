import { once } from 'node:events';
import type { Worker, WorkerOptions } from 'node:worker_threads';
import { createTaskQueue } from '@core/navdata/loading/taskQueue';
import type { PackContents } from './packContents';

export type ReadPackFolders = (folders: readonly string[]) => Promise<PackContents[]>;

const THREADS = 4;
/** Threads remember what they read, until nobody has asked for a while. */
const REST_MS = 5 * 60 * 1000;

/**
 * Looks into hundreds of packs with several threads. One alone, or waiting for each of the thousands
 * of files in turn, takes longer than a pilot waits for a list.
 */
export function createPackContentsThreads(
  startWorker: (options: WorkerOptions) => Worker,
): ReadPackFolders {
  const inTurn = createTaskQueue();
  let workers: Worker[] = [];
  let rest: NodeJS.Timeout | undefined;

  function end(): void {
    for (const worker of workers) void worker.terminate();
    workers = [];
  }

  async function read(folders: readonly string[]): Promise<PackContents[]> {
    clearTimeout(rest);
    if (workers.length === 0) workers = Array.from({ length: THREADS }, () => startWorker({}));
    try {
      const shares = workers.map((worker, index) =>
        ask(
          worker,
          folders.filter((folder) => threadFor(folder) === index),
        ),
      );
      const answers = await Promise.all(shares);
      return folders.flatMap((folder) => answers[threadFor(folder)]?.shift() ?? []);
    } catch (error) {
      end();
      throw error;
    } finally {
      rest = setTimeout(end, REST_MS).unref();
    }
  }

  return (folders) => inTurn(() => read(folders));
}

/** Always the same, which remembers the folder. */
function threadFor(folder: string): number {
  let sum = 0;
  for (let index = 0; index < folder.length; index++) sum += folder.charCodeAt(index);
  return sum % THREADS;
}

async function ask(worker: Worker, folders: string[]): Promise<PackContents[]> {
  // A resting thread keeps no program from ending.
  worker.ref();
  worker.postMessage(folders);
  const [contents] = await once(worker, 'message');
  worker.unref();
  return contents;
}
