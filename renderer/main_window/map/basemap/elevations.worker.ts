/*
 * Runs inside the worker and answers requests for pictures, elevations and contour lines from one
 * shared tile manager. Each message brings the port for its reply, and `read` picks the manager's
 * method by the request's type. Failures go back as text on the same port, so the caller's promise
 * is rejected rather than left waiting.
 */
import '@common/remote/olderBrowsers';
import { errorText } from '@common/text/errors';
import contour from 'maplibre-contour';
import {
  fetchElevationPicture,
  readElevations,
  TERRAIN_MAX_ZOOM,
  TERRAIN_TILE_URL,
} from './elevationTile';
import type { ElevationAnswer, ElevationRequest } from './elevationWorker';

/** Enough for what a map shows at once. A tile can take a megabyte. */
const KEPT_TILES = 32;
const TIMEOUT_MS = 10_000;

const tiles = new contour.LocalDemManager({
  demUrlPattern: TERRAIN_TILE_URL,
  cacheSize: KEPT_TILES,
  encoding: 'terrarium',
  maxzoom: TERRAIN_MAX_ZOOM,
  timeoutMs: TIMEOUT_MS,
  getTile: async (address, { signal }) => ({ data: await fetchElevationPicture(address, signal) }),
  decodeImage: readElevations,
});

addEventListener('message', async ({ data, ports: [port] }: MessageEvent<ElevationRequest>) => {
  const abort = new AbortController();
  const reply = (answer: ElevationAnswer) => port?.postMessage(answer);
  // The page sends nothing but an abort on this port, so the message's content needn't be looked
  // at.
  port?.addEventListener('message', () => abort.abort());
  // A port with listeners added this way holds its messages back until it is started; without this
  // no abort would arrive.
  port?.start();
  try {
    reply({ value: await read(data, abort) });
  } catch (error) {
    reply({ error: errorText(error) });
  }
});

function read(request: ElevationRequest, abort: AbortController) {
  const { z, x, y } = request;
  if (request.type === 'contours') return tiles.fetchContourTile(z, x, y, request.options, abort);
  if (request.type === 'picture') return tiles.fetchTile(z, x, y, abort);
  return tiles.fetchAndParseTile(z, x, y, abort);
}
