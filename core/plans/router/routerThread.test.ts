/*
 * Drives the thread with stub workers, plain event emitters, so that a test itself decides when a
 * worker answers, fails or exits. Each started stub lands in `workers` and each posted id in
 * `ids`; both are emptied before a test. Events reach their listeners at once, so nothing has to
 * wait between an emit and the check after it.
 */
import { EventEmitter } from 'node:events';
import type { Worker } from 'node:worker_threads';
import { autoRouteRequestSchema } from '@common/plan/autoRouteRequestSchema';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { toAutoRouteInput } from './autoRouteInput';
import { createRouterThread } from './routerThread';

const airport = { icao: 'ABCD', name: '', latitude: 50, longitude: 0 };
const SEARCH = {
  input: toAutoRouteInput(autoRouteRequestSchema.parse({ departure: airport, arrival: airport })),
  tracks: [],
  generation: 1,
};
const FOUND = { result: { routeText: 'AAAAA', distanceNm: 100 }, trace: [] };

describe('the thread of the router', () => {
  const workers: EventEmitter[] = [];
  const ids: number[] = [];
  const startWorker = () => {
    // Emits an exit while it is being terminated, so that a stop goes through the same listener as
    // a crash.
    const worker = Object.assign(new EventEmitter(), {
      unref: vi.fn(),
      postMessage: ({ id }: { id: number }) => ids.push(id),
      terminate: vi.fn(async () => worker.emit('exit', 1)),
    });
    workers.push(worker);
    // As much of a worker as the thread uses.
    return worker as unknown as Worker;
  };
  const start = () => createRouterThread({ startWorker, databasePath: 'cache.db' });
  const answer = (id: number) => workers.at(-1)?.emit('message', { id, ok: true, ...FOUND });

  beforeEach(() => {
    workers.length = 0;
    ids.length = 0;
  });

  it('gives each request its own answer', async () => {
    const thread = start();
    const first = thread.runAutoRouteInWorker(SEARCH);
    const second = thread.runAutoRouteInWorker(SEARCH);
    expect(ids).toEqual([1, 2]);
    workers[0]?.emit('message', { id: 2, ok: false, message: 'no such table' });
    // Nobody waits for id 7, so this reply must settle nothing.
    answer(7);
    answer(1);
    await expect(second).rejects.toThrow('no such table');
    await expect(first).resolves.toEqual(FOUND);
    expect(workers).toHaveLength(1);
  });

  it('is started anew after a failure, unless it has never answered', async () => {
    const thread = start();
    const first = thread.runAutoRouteInWorker(SEARCH);
    answer(1);
    await first;
    const second = thread.runAutoRouteInWorker(SEARCH);
    // This worker has answered before, so its exit rejects the open request but leaves the way
    // free for a second worker.
    workers[0]?.emit('exit', 3);
    await expect(second).rejects.toThrow('auto-route worker exited with code 3');

    const third = thread.runAutoRouteInWorker(SEARCH);
    // The second worker has never answered, so its error is kept: the request after it is rejected
    // without a third worker.
    workers[1]?.emit('error', new Error('out of memory'));
    await expect(third).rejects.toThrow('out of memory');
    await expect(thread.runAutoRouteInWorker(SEARCH)).rejects.toThrow('out of memory');
    expect(workers).toHaveLength(2);
  });

  it('can be stopped without counting as failed', async () => {
    const thread = start();
    void thread.runAutoRouteInWorker(SEARCH);
    // The thread forgets its worker before terminating it, so the exit is ignored. Otherwise a
    // worker without an answer would count as failed, and `next` would be rejected.
    await thread.stopAutoRouteWorker();
    const next = thread.runAutoRouteInWorker(SEARCH);
    answer(2);
    await expect(next).resolves.toEqual(FOUND);
  });
});
