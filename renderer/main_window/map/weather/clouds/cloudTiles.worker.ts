/*
 * Turns each requested map tile into one picture of clouds, off the page's thread. A request
 * fetches the pictures of the satellites over the tile in parallel, reads them into pixels, has
 * them joined and posts the result under the request's id; an abort cancels that id's downloads.
 * Pictures that came are kept by URL to stand in when a service fails, and one canvas serves all
 * decoding.
 */
import '@common/remote/olderBrowsers';
import { errorText } from '@common/text/errors';
import {
  type CloudSatellite,
  cloudImageUrl,
  satellitesOver,
  type TileAddress,
} from './cloudSatellites';
import type { CloudTileReply, CloudTileRequest } from './cloudTileMessages';
import { type CloudImage, composeClouds, TILE_PX } from './composeClouds';

const TIMEOUT_MS = 15_000;
const NOT_FOUND = 404;
/** The last pictures that came, for when their service falls silent. */
const KEPT_PICTURES = 300;

const canvas = new OffscreenCanvas(TILE_PX, TILE_PX).getContext('2d', { willReadFrequently: true });
const underWay = new Map<number, AbortController>();
const kept = new Map<string, Blob>();

addEventListener('message', ({ data }: MessageEvent<CloudTileRequest>) => {
  if (data.type === 'tile') void composeTile(data);
  else underWay.get(data.id)?.abort();
});

async function composeTile({ id, ...tile }: Extract<CloudTileRequest, { type: 'tile' }>) {
  const request = new AbortController();
  underWay.set(id, request);
  try {
    const found = await Promise.all(
      satellitesOver(tile).map((satellite) => findImage(satellite, tile, request.signal)),
    );
    // An aborted download ends as an empty finding, not as an error, so without this check a blank
    // tile would be composed for an id that the page has dropped.
    if (request.signal.aborted) return;
    const images = found.flatMap(({ image }) => image ?? []);
    const clouds = new ImageData(composeClouds(tile, images), TILE_PX, TILE_PX);
    // A 404 counts as an answer, so a tile without pictures can be complete, while a kept picture
    // that stands in leaves it incomplete.
    reply({ id, clouds, isComplete: found.every(({ isAnswered }) => isAnswered) });
  } catch (error) {
    reply({ id, error: errorText(error) });
  } finally {
    underWay.delete(id);
  }
}

const reply = (message: CloudTileReply) => postMessage(message);

interface Finding {
  image: CloudImage | null;
  isAnswered: boolean;
}

/** What a satellite sees of a tile, or saw last if its service is silent. */
async function findImage(
  satellite: CloudSatellite,
  tile: TileAddress,
  signal: AbortSignal,
): Promise<Finding> {
  const url = cloudImageUrl(satellite, tile);
  try {
    const picture = await fetchPicture(url, signal);
    const image = picture && (await readPicture(picture, satellite));
    if (picture) keep(url, picture);
    return { image, isAnswered: true };
  } catch {
    const before = signal.aborted ? null : kept.get(url);
    return { image: before ? await readPicture(before, satellite) : null, isAnswered: false };
  }
}

/** Null where the satellite has none to give. */
async function fetchPicture(url: string, signal: AbortSignal): Promise<Blob | null> {
  const response = await fetch(url, {
    signal: AbortSignal.any([signal, AbortSignal.timeout(TIMEOUT_MS)]),
  });
  if (response.status === NOT_FOUND) return null;
  if (!response.ok) throw new Error(`Satellite picture ${response.status}`);
  return response.blob();
}

/**
 * Deleting first moves a renewed URL to the end of the map's order, so the first key is the one
 * stored longest ago.
 */
function keep(url: string, picture: Blob): void {
  kept.delete(url);
  kept.set(url, picture);
  const [oldest] = kept.keys();
  if (kept.size > KEPT_PICTURES && oldest !== undefined) kept.delete(oldest);
}

async function readPicture(picture: Blob, satellite: CloudSatellite): Promise<CloudImage> {
  // The colours stand for temperatures: nothing may touch them up.
  const bitmap = await createImageBitmap(picture, { colorSpaceConversion: 'none' });
  if (!canvas) throw new Error('No 2D context');
  // Nothing awaits from here to getImageData, so parallel readings can't mix on the shared canvas.
  canvas.clearRect(0, 0, TILE_PX, TILE_PX);
  canvas.drawImage(bitmap, 0, 0, TILE_PX, TILE_PX);
  bitmap.close();
  return { satellite, pixels: canvas.getImageData(0, 0, TILE_PX, TILE_PX).data };
}
