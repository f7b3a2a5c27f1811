import { rendererLogger } from '@app/logging/rendererLogger';
import { addProtocol, setMaxParallelImageRequests } from 'maplibre-gl';
import { reportWeatherService } from '../weatherService';
import type { TileAddress } from './cloudSatellites';
import type { CloudTileReply, CloudTileRequest } from './cloudTileMessages';
import CloudTileWorker from './cloudTiles.worker?worker';

const PROTOCOL = 'sat-clouds';

let worker: Worker | undefined;
let lastId = -1;
type PendingTile = PromiseWithResolvers<ImageBitmap> & { address: TileAddress };
const pending = new Map<number, PendingTile>();
let incomplete: TileAddress[] = [];

/** The tiles that failed, or lack what a silent satellite sees, for another try. */
export function takeIncompleteTiles(): TileAddress[] {
  const tiles = incomplete;
  incomplete = [];
  // Whichever satellite was silent, the map has since moved away from what it sees.
  if (tiles.length === 0) reportWeatherService('cloudLayerEnabled', true);
  return tiles;
}

/** The page's one worker that makes clouds of satellite pictures. */
function getCloudTileWorker(): Worker {
  if (worker) return worker;
  worker = new CloudTileWorker();
  worker.onmessage = ({ data }: MessageEvent<CloudTileReply>) => takeReply(data);
  worker.onerror = ({ message }) => {
    rendererLogger.weather.warn('Satellite cloud worker error:', message);
    for (const tile of pending.values()) failTile(tile, message || 'Satellite cloud worker error');
    pending.clear();
    // It never loaded, as when a tablet's network drops. The next may.
    if (!message) worker = undefined;
  };
  return worker;
}

const post = (request: CloudTileRequest) => getCloudTileWorker().postMessage(request);

function takeReply(reply: CloudTileReply): void {
  const tile = pending.get(reply.id);
  if (!tile) return;
  pending.delete(reply.id);
  if ('error' in reply) {
    failTile(tile, reply.error || 'Satellite cloud tile failed');
    return;
  }
  tile.resolve(createImageBitmap(reply.clouds));
  if (!reply.isComplete) incomplete.push(tile.address);
  // One picture may fail again and again while others come.
  if (incomplete.length > 0) reportWeatherService('cloudLayerEnabled', false);
  else if (pending.size === 0) reportWeatherService('cloudLayerEnabled', true);
}

function failTile({ reject, address }: PendingTile, reason: string): void {
  reject(new Error(reason));
  incomplete.push(address);
  reportWeatherService('cloudLayerEnabled', false);
}

/** The clouds over a tile, made aside from the page. */
function requestCloudTile(address: TileAddress, signal: AbortSignal): Promise<ImageBitmap> {
  lastId += 1;
  const id = lastId;
  const tile = { ...Promise.withResolvers<ImageBitmap>(), address };
  pending.set(id, tile);
  post({ type: 'tile', id, ...address });
  signal.addEventListener('abort', () => {
    if (!pending.delete(id)) return;
    post({ type: 'abort', id });
    tile.reject(new DOMException('Tile request aborted', 'AbortError'));
  });
  return tile.promise;
}

// However slow the satellites are, the pictures of the base map don't wait behind them.
setMaxParallelImageRequests(256);
addProtocol(PROTOCOL, async ({ url }, { signal }) => {
  const [z = 0, x = 0, y = 0] = url.split('/').slice(-3).map(Number);
  return { data: await requestCloudTile({ z, x, y }, signal) };
});

/** Where the map finds the clouds of a moment. */
export const cloudTileUrl = (timeMs: number): string => `${PROTOCOL}://${timeMs}/{z}/{x}/{y}`;
