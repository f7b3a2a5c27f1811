import { MAP_SERVICES } from '@common/settings/mapStyles';

export const TERRAIN_TILE_URL = `${MAP_SERVICES.terrain}/{z}/{x}/{y}.webp`;
export const TERRAIN_MAX_ZOOM = 10;

/** Elevations in metres, row by row from the north. */
export interface ElevationTile {
  width: number;
  height: number;
  data: Float32Array;
}

/** The picture whose colours are a tile's elevations. */
export async function fetchElevationPicture(address: string, signal: AbortSignal): Promise<Blob> {
  const response = await fetch(address, { signal });
  if (response.ok) return response.blob();
  await response.body?.cancel();
  throw new Error(`tile ${response.status}`);
}

/** The service has no tiles of the open sea. */
export const isMissingTile = ({ message }: Error): boolean => /\b404\b/.test(message);

/** One for all pictures: what each of them holds stays until the next garbage collection. */
let canvas: OffscreenCanvas | undefined;

export async function readElevations(picture: Blob): Promise<ElevationTile> {
  // The colours are figures: nothing may touch them up.
  const image = await createImageBitmap(picture, {
    colorSpaceConversion: 'none',
    premultiplyAlpha: 'none',
  });
  const { width, height } = image;
  canvas ??= new OffscreenCanvas(width, height);
  // Drawn without the graphics card, which takes seconds to hand pixels back.
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('no 2d context');
  // A new size also wipes the picture before.
  Object.assign(canvas, { width, height });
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
