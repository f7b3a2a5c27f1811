import { clamp } from '@common/math/clamp';
import {
  type CloudSatellite,
  latitudeAt,
  meridianAt,
  offsetFrom,
  type TileAddress,
  VIEW_LIMIT_DEG,
} from './cloudSatellites';
import { CELSIUS_BY_COLOR, colorKey } from './cloudTemperatures';

export const TILE_PX = 256;

/** What one satellite sees of a tile: red, green, blue and opacity of each pixel. */
export interface CloudImage {
  satellite: CloudSatellite;
  pixels: Uint8ClampedArray;
}

/** From here on a picture fades, until it ends at the limit of the view. */
const FADE_DEG = 15;
/** Toward the poles the same happens, but no other satellite takes over there. */
const LAST_LATITUDE = 80;
/** A pixel that is less opaque shows nothing. */
const MIN_ALPHA = 128;
/** What is warmer is ground, and the coldest clouds hide all that is under them. */
const CLEAR_CELSIUS = 8;
const OPAQUE_RANGE = 43;

const COLD_CELSIUS = -60;
/** How far the dark greys of the coldest tops lie from the colours of cold cloud. */
const COLD_REACH_PX = 3;
const COLD_TOP_CELSIUS = -73;
const DARKEST_WARM_GREY = 135;
const GREY_TOLERANCE = 12;

const smoothstep = (share: number): number => {
  const part = clamp(share, 0, 1);
  return part * part * (3 - 2 * part);
};

/** Joins the pictures of the satellites to white clouds on nothing. */
export function composeClouds(
  tile: TileAddress,
  images: readonly CloudImage[],
): Uint8ClampedArray<ArrayBuffer> {
  const { celsius, opacity, isCold, isDarkGrey } = readTemperatures(tile, images);
  const isNearCold = dilateColdMask(isCold);
  const clouds = new Uint8ClampedArray(TILE_PX * TILE_PX * 4);
  for (let pixel = 0; pixel < celsius.length; pixel += 1) {
    const share = opacity[pixel] ?? 0;
    if (share === 0) continue;
    const isColdTop = isDarkGrey[pixel] && isNearCold[pixel];
    const temperature = isColdTop ? COLD_TOP_CELSIUS : (celsius[pixel] ?? 0);
    const cover = smoothstep((CLEAR_CELSIUS - temperature) / OPAQUE_RANGE);
    clouds.set([255, 255, 255, 255 * cover * share], pixel * 4);
  }
  return clouds;
}

/** Of each column the satellite that looks down most steeply decides, or the next that sees anything. */
export function readTemperatures(tile: TileAddress, images: readonly CloudImage[]) {
  const count = TILE_PX * TILE_PX;
  const celsius = new Float32Array(count);
  const opacity = new Float32Array(count);
  const isCold = new Uint8Array(count);
  const isDarkGrey = new Uint8Array(count);

  const rowOpacity = Float32Array.from({ length: TILE_PX }, (_, row) =>
    smoothstep((LAST_LATITUDE - Math.abs(latitudeAt(tile, (row + 0.5) / TILE_PX))) / FADE_DEG),
  );
  for (let column = 0; column < TILE_PX; column += 1) {
    const meridian = meridianAt(tile, (column + 0.5) / TILE_PX);
    const inSight = images
      .map((image) => ({ ...image, offset: offsetFrom(image.satellite, meridian) }))
      .filter(({ offset }) => offset <= VIEW_LIMIT_DEG)
      .sort((one, other) => one.offset - other.offset);
    for (let pixel = column; pixel < count; pixel += TILE_PX) {
      const at = pixel * 4;
      const seen = inSight.find(({ pixels }) => (pixels[at + 3] ?? 0) >= MIN_ALPHA);
      if (!seen) continue;
      const { pixels, offset, satellite } = seen;
      const [red = 0, green = 0, blue = 0, alpha = 0] = [
        pixels[at],
        pixels[at + 1],
        pixels[at + 2],
        pixels[at + 3],
      ];
      const temperature = CELSIUS_BY_COLOR[satellite.source][colorKey(red, green, blue)] ?? 0;
      celsius[pixel] = temperature;
      opacity[pixel] =
        (alpha / 255) *
        smoothstep((VIEW_LIMIT_DEG - offset) / FADE_DEG) *
        (rowOpacity[Math.floor(pixel / TILE_PX)] ?? 0);
      const isGrey =
        satellite.source === 'gibs' &&
        Math.max(red, green, blue) - Math.min(red, green, blue) <= GREY_TOLERANCE;
      isCold[pixel] = Number(!isGrey && temperature <= COLD_CELSIUS);
      isDarkGrey[pixel] = Number(isGrey && red <= DARKEST_WARM_GREY);
    }
  }
  return { celsius, opacity, isCold, isDarkGrey };
}

/** Marks every pixel that has a cold one near it. */
export function dilateColdMask(mask: Uint8Array): Uint8Array {
  return spread(spread(mask, 1), TILE_PX);
}

/** Along the rows (step 1) or the columns (step = width). */
function spread(mask: Uint8Array, step: number): Uint8Array {
  const wide = new Uint8Array(mask.length);
  for (let pixel = 0; pixel < mask.length; pixel += 1) {
    if (!mask[pixel]) continue;
    const along = step === 1 ? pixel % TILE_PX : Math.floor(pixel / TILE_PX);
    const from = Math.max(-COLD_REACH_PX, -along);
    const to = Math.min(COLD_REACH_PX, TILE_PX - 1 - along);
    for (let offset = from; offset <= to; offset += 1) wide[pixel + offset * step] = 1;
  }
  return wide;
}
