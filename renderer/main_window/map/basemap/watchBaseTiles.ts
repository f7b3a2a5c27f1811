/*
 * Starts a timer at the first error from one of the style's tiled sources, and calls onMissing
 * unless a tile arrives in time. A tile or the abort signal ends the watch for good.
 */
import type { ErrorEvent, Map as MapLibreMap, StyleSpecification } from 'maplibre-gl';

const PATIENCE_MS = 5000;

/** Notices a service that has a style to give, but none of its tiles. */
export function watchBaseTiles(
  map: MapLibreMap,
  { sources }: StyleSpecification,
  signal: AbortSignal,
  onMissing: () => void,
): void {
  const isTiled = (id = '') => Object.hasOwn(sources, id) && sources[id]?.type !== 'geojson';
  let timer: ReturnType<typeof setTimeout> | undefined;
  const errors = map.on('error', ({ sourceId }: ErrorEvent & { sourceId?: string }) => {
    // Later errors keep the first timer, so they can't put off the deadline or report twice.
    if (isTiled(sourceId)) timer ??= setTimeout(onMissing, PATIENCE_MS);
  });
  const tiles = map.on('sourcedata', ({ sourceId, tile }) => {
    if (tile && isTiled(sourceId)) stop();
  });
  const stop = () => {
    clearTimeout(timer);
    errors.unsubscribe();
    tiles.unsubscribe();
  };
  signal.addEventListener('abort', stop);
}
