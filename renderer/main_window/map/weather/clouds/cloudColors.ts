import type { CloudSource } from './cloudSatellites';

type Rgb = readonly [red: number, green: number, blue: number];
/** A colour of a satellite's pictures, and the temperature that it stands for. */
export type Reading = readonly [color: Rgb, celsius: number];

const rgb = (color: number): Rgb => [color >> 16, (color >> 8) & 255, color & 255];

/** So many colours from one to another, and the temperatures of the first and the last. */
const NASA_SEGMENTS: readonly [
  count: number,
  first: number,
  last: number,
  coldest: number,
  warmest: number,
][] = [
  [1, 0xffffff, 0xffffff, -91.6, -91.6],
  [11, 0x7f007f, 0xff7fcb, -90.6, -80.6],
  [10, 0xe6e6e6, 0x050505, -79.6, -70.6],
  [10, 0x1a0000, 0xff0000, -69.6, -60.6],
  [10, 0xff1a00, 0xffff00, -59.6, -50.6],
  [10, 0xe6ff00, 0x00ff00, -49.6, -40.6],
  [9, 0x00ea0a, 0x004056, -39.6, -31.6],
  [24, 0x002a60, 0x00ffff, -30.85, -19.35],
  [152, 0xc5c5c5, 0x020202, -18.85, 56.65],
];

const nasaReadings = NASA_SEGMENTS.flatMap(([count, first, last, coldest, warmest]) =>
  ramp(rgb(first), rgb(last), coldest, warmest, count),
);

/** From which of its 255 colours on the style of the European pictures goes toward the next. */
const EUMETSAT_STOPS: readonly [index: number, color: number][] = [
  [1, 0x90b28e],
  [29, 0xf7f9a8],
  [56, 0xd94b8d],
  [84, 0x4134a8],
  [110, 0x7b70dd],
  [135, 0xf7f7fd],
  [255, 0x010101],
];
const celsiusOfIndex = (index: number) => -80 + ((index - 1) * 110) / 254;

const eumetsatReadings = EUMETSAT_STOPS.flatMap(([index, color], place) => {
  const [nextIndex, nextColor] = EUMETSAT_STOPS[place + 1] ?? [index, color];
  const [coldest, warmest] = [celsiusOfIndex(index), celsiusOfIndex(nextIndex)];
  const readings = ramp(rgb(color), rgb(nextColor), coldest, warmest, nextIndex - index + 1);
  // The last of each ramp is the first of the next.
  return nextIndex > index ? readings.slice(0, -1) : readings;
});

function ramp(first: Rgb, last: Rgb, coldest: number, warmest: number, count: number): Reading[] {
  return Array.from({ length: count }, (_, step) => {
    const share = step / Math.max(1, count - 1);
    const part = (index: 0 | 1 | 2) =>
      Math.round(first[index] + (last[index] - first[index]) * share);
    return [[part(0), part(1), part(2)], coldest + (warmest - coldest) * share];
  });
}

/** How each service paints temperatures, the coldest first. */
export const CLOUD_COLORS: Record<CloudSource, readonly Reading[]> = {
  gibs: nasaReadings,
  eumetview: eumetsatReadings,
};
