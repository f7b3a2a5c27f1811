/*
 * Checks against a mocked worker which errors make `startElevationWorker` replace its worker.
 */
import { expect, test, vi } from 'vitest';
import { startElevationWorker } from './elevationWorker';

const workers: { onerror?: (event: { message?: string }) => void }[] = [];

vi.mock('./elevations.worker?worker', () => ({
  default: class {
    onerror?: () => void;
    /**
     * Answers with the number of workers made so far: 1 while the first is still in use, 2 once
     * another has been started.
     */
    postMessage = (_request: object, [port]: [MessagePort]) =>
      port.postMessage({ value: workers.length });
    constructor() {
      workers.push(this);
    }
  },
}));

test('a worker that could not be loaded is started anew, one that stumbles goes on', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const elevations = startElevationWorker();
  const ask = () => elevations.fetchTile(1, 0, 0, new AbortController());
  expect(await ask()).toBe(1);
  workers[0]?.onerror?.({ message: 'A picture is broken' });
  expect(await ask()).toBe(1);
  // An error without a message counts as a failed load, so the next request makes a second worker.
  workers[0]?.onerror?.({});
  expect(await ask()).toBe(2);
});
