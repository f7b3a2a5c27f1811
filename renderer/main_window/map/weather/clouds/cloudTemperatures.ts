import { CLOUD_COLORS, type Reading } from './cloudColors';
import type { CloudSource } from './cloudSatellites';

/**
 * The coldest clouds have greys that mild ground has too. These are read as ground, or the edge of
 * each cloud, which is as warm, would be taken for its coldest top.
 */
const isAmbiguous = (celsius: number) => celsius > -78 && celsius < -70;

/** Colours that differ by less than this share a temperature. */
const STEP_BITS = 3;
const CHANNEL_BITS = 8 - STEP_BITS;

/** The place of a colour in a table of temperatures. */
export const colorKey = (red: number, green: number, blue: number): number =>
  ((red >> STEP_BITS) << (2 * CHANNEL_BITS)) |
  ((green >> STEP_BITS) << CHANNEL_BITS) |
  (blue >> STEP_BITS);

/** Of each colour, the temperature of the reading that comes nearest. */
function temperatureTable(readings: readonly Reading[]): Float32Array {
  const mask = 2 ** CHANNEL_BITS - 1;
  const middle = 2 ** (STEP_BITS - 1);
  const channel = (key: number, place: number) =>
    (((key >> (place * CHANNEL_BITS)) & mask) << STEP_BITS) + middle;
  return Float32Array.from({ length: 2 ** (3 * CHANNEL_BITS) }, (_, key) => {
    const [red, green, blue] = [channel(key, 2), channel(key, 1), channel(key, 0)];
    let nearest = Number.POSITIVE_INFINITY;
    let found = 0;
    for (const [[r, g, b], celsius] of readings) {
      const distance = (r - red) ** 2 + (g - green) ** 2 + (b - blue) ** 2;
      if (distance >= nearest) continue;
      nearest = distance;
      found = celsius;
    }
    return found;
  });
}

/** How warm the tops of the clouds are, or the ground, by the colour of the picture. */
export const CELSIUS_BY_COLOR: Record<CloudSource, Float32Array> = {
  gibs: temperatureTable(CLOUD_COLORS.gibs.filter(([, celsius]) => !isAmbiguous(celsius))),
  eumetview: temperatureTable(CLOUD_COLORS.eumetview),
};
