import { getDemSource } from '@app/map/basemap/demSource';
import {
  type ElevationTile,
  fetchElevationPicture,
  isMissingTile,
  readElevations,
  TERRAIN_TILE_URL,
} from '@app/map/basemap/elevationTile';
import { withTimeout } from '@common/async/withTimeout';
import { toError } from '@common/text/errors';

const WORKER_TIMEOUT_MS = 2500;
const SERVICE_TIMEOUT_MS = 10_000;

/** One tile of elevations from the map's own source, or straight from the service if that is slow. */
export async function loadDemTile(
  zoom: number,
  x: number,
  y: number,
  signal: AbortSignal,
): Promise<ElevationTile> {
  const abort = new AbortController();
  signal.addEventListener('abort', () => abort.abort(signal.reason));
  try {
    const tile = getDemSource().getDemTile(zoom, x, y, abort);
    return await withTimeout(tile, WORKER_TIMEOUT_MS, 'Terrain worker');
  } catch (error) {
    if (signal.aborted || isMissingTile(toError(error))) throw error;
    return fetchTerrainTile(zoom, x, y, signal);
  }
}

async function fetchTerrainTile(
  zoom: number,
  x: number,
  y: number,
  signal: AbortSignal,
): Promise<ElevationTile> {
  const address = TERRAIN_TILE_URL.replace('{z}', String(zoom))
    .replace('{x}', String(x))
    .replace('{y}', String(y));
  // A few requests that nothing answers would keep all others from the service, also when it is back.
  const ending = AbortSignal.any([signal, AbortSignal.timeout(SERVICE_TIMEOUT_MS)]);
  return readElevations(await fetchElevationPicture(address, ending));
}
