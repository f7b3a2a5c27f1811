import { getDemSource, TERRAIN_TILE_URL } from '@app/map/basemap/demSource';
import { withTimeout } from '@common/async/withTimeout';
import type { DemTile } from './sampleRouteTerrain';

const WORKER_TIMEOUT_MS = 2500;

/** One tile of elevations from the map's own source, or straight from the service if that is slow. */
export async function loadDemTile(zoom: number, x: number, y: number): Promise<DemTile> {
  try {
    const tile = getDemSource().getDemTile(zoom, x, y);
    return await withTimeout(tile, WORKER_TIMEOUT_MS, 'Terrain worker');
  } catch {
    return fetchTerrainTile(zoom, x, y);
  }
}

export async function fetchTerrainTile(zoom: number, x: number, y: number): Promise<DemTile> {
  const address = TERRAIN_TILE_URL.replace('{z}', String(zoom))
    .replace('{x}', String(x))
    .replace('{y}', String(y));
  const response = await fetch(address);
  if (!response.ok) throw new Error(`tile ${response.status}`);
  // The colours are figures: nothing may touch them up.
  const image = await createImageBitmap(await response.blob(), {
    colorSpaceConversion: 'none',
    premultiplyAlpha: 'none',
  });
  const { width, height } = image;
  // Drawn without the graphics card, which takes seconds to hand pixels back.
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('no 2d context');
  context.drawImage(image, 0, 0);
  image.close();
  return { width, height, data: decodeTerrarium(context.getImageData(0, 0, width, height).data) };
}

/** Elevations in metres from red, green, blue and opacity. */
function decodeTerrarium(pixels: ArrayLike<number>): Float32Array {
  const elevations = new Float32Array(pixels.length / 4);
  for (let index = 0; index < elevations.length; index++) {
    const red = pixels[index * 4] ?? 0;
    const green = pixels[index * 4 + 1] ?? 0;
    const blue = pixels[index * 4 + 2] ?? 0;
    elevations[index] = red * 256 + green + blue / 256 - 32_768;
  }
  return elevations;
}
