import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import type { ErrorEvent, Map as MapLibreMap } from 'maplibre-gl';

const isElevation = (sourceId = '') => sourceId.startsWith('terrain-');

/** A single tile may be missing, and nobody waits for one that is called off. */
const FAILURE = /timed out|did not answer|failed to fetch|tile (?!404)\d/i;

/** Notices when the service of the elevations falls silent, and when it answers again. */
export function watchElevations(map: MapLibreMap): () => void {
  const { setSilent } = useSilentOverlayStore.getState();
  const errors = map.on('error', ({ error, sourceId }: ErrorEvent & { sourceId?: string }) => {
    if (isElevation(sourceId) && FAILURE.test(error.message)) setSilent('terrain', true);
  });
  const tiles = map.on('sourcedata', ({ sourceId, tile }) => {
    if (isElevation(sourceId) && tile?.state === 'loaded') setSilent('terrain', false);
  });
  return () => {
    errors.unsubscribe();
    tiles.unsubscribe();
  };
}
