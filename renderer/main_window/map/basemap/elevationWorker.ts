/*
 * Passes requests for tiles and contour lines to a worker and returns its answers as promises, in
 * the shape of the contour library's own manager. Each request takes a message port of its own
 * along, on which its answer returns and an abort goes out, so answers need no numbers to match
 * them to requests. The worker starts with the first request and then serves the later ones too.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { withTimeout } from '@common/async/withTimeout';
import type contour from 'maplibre-contour';
import ElevationsWorker from './elevations.worker?worker';

type ElevationTiles = InstanceType<typeof contour.DemSource>['manager'];
type ContourOptions = Parameters<ElevationTiles['fetchContourTile']>[3];

export type ElevationRequest = { z: number; x: number; y: number } & (
  | { type: 'picture' | 'elevations' }
  | { type: 'contours'; options: ContourOptions }
);
export type ElevationAnswer = { value: unknown } | { error: string };

const TIMEOUT_MS = 20_000;

/** Fetches elevations and draws contour lines beside the page. */
export function startElevationWorker(): ElevationTiles {
  // Null before the first request and again after a failed load; `getWorker` then makes a new one.
  let worker: Worker | null = null;

  function getWorker(): Worker {
    if (worker) return worker;
    worker = new ElevationsWorker();
    worker.onerror = ({ message }) => {
      rendererLogger.map.warn('Terrain worker error:', message ?? 'not loaded');
      // Without a message it never loaded, as when a tablet's network drops. The next may.
      if (!message) worker = null;
    };
    return worker;
  }

  function ask<Value>(request: ElevationRequest, { signal }: AbortController): Promise<Value> {
    const { port1: port, port2 } = new MessageChannel();
    const answer = new Promise<Value>((resolve, reject) => {
      port.onmessage = ({ data }: MessageEvent<{ value: Value } | { error: string }>) => {
        if ('error' in data) reject(new Error(data.error));
        else resolve(data.value);
      };
      signal.addEventListener('abort', () => {
        // The worker is told to stop, while the caller is released at once. An answer that still
        // arrives finds the promise settled and changes nothing.
        port.postMessage('abort');
        reject(signal.reason);
      });
      getWorker().postMessage(request, [port2]);
    });
    // A worker that never loaded sends no answer, so the time limit is what ends such a request.
    // The port is closed whichever way it ends.
    return withTimeout(answer, TIMEOUT_MS, 'Terrain worker').finally(() => port.close());
  }

  return {
    loaded: Promise.resolve(),
    fetchTile: (z, x, y, abort) => ask({ type: 'picture', z, x, y }, abort),
    fetchAndParseTile: (z, x, y, abort) => ask({ type: 'elevations', z, x, y }, abort),
    fetchContourTile: (z, x, y, options, abort) =>
      ask({ type: 'contours', z, x, y, options }, abort),
  };
}
