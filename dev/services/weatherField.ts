import { noise } from '../mapService/noise';

export interface Weather {
  /** How much of the sky's height the clouds fill, from 0 to 1. */
  cloud: number;
  /** How strongly it rains, as radars measure it. */
  rainDbz: number;
}

/** Lows turn the clouds around them into a front; a small one without fronts is a storm. */
const LOWS: [longitude: number, latitude: number, radiusDeg: number, strength: number][] = [
  [-9, 53, 15, 1],
  [-38, 47, 17, 0.9],
  [34, 59, 13, 0.75],
  [-88, 45, 14, 1],
  [-152, 49, 18, 0.95],
  [163, 44, 15, 0.9],
  [118, 33, 10, 0.8],
  [129, 17, 6, 1],
  [-22, -49, 17, 1],
  [62, -47, 18, 0.95],
  [128, -46, 16, 0.9],
  [-118, -50, 18, 0.95],
];
/** All of it wanders east, some degrees of longitude an hour. */
const DRIFT_DEG = 0.6;
const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

/** The weather of a place at a time: fronts, storms along the equator, and fair weather between. */
export function weatherAt(longitude: number, latitude: number, timeMs: number): Weather {
  const drifted = longitude - ((timeMs % DAY_MS) / HOUR_MS) * DRIFT_DEG;
  const shrink = Math.cos((latitude * Math.PI) / 180);
  let front = 0;
  let [x, y] = [drifted / 6, latitude / 6];
  for (const [lowLongitude, lowLatitude, radius, strength] of LOWS) {
    const east = ((((drifted - lowLongitude) % 360) + 540) % 360) - 180;
    const [right, up] = [east * shrink, latitude - lowLatitude];
    const distance = Math.hypot(right, up) / radius;
    if (distance > 2) continue;
    // To the equator's side a front trails behind, and is wound up around the middle.
    const spin = Math.sign(lowLatitude);
    const angle = Math.atan2(spin * up, right) + 2.1 * Math.log(distance + 0.12) + 1.1;
    const aside = Math.abs(Math.atan2(Math.sin(angle), Math.cos(angle)));
    const width = 0.42 + 0.5 * Math.exp(-distance * 3);
    const reach = Math.exp(-((distance / 1.15) ** 4));
    front = Math.max(front, strength * reach * Math.exp(-((aside / width) ** 2)));
    const turn = (spin * 1.4 * reach) / (distance + 0.4);
    x += (turn * up) / radius;
    y -= (turn * right) / radius;
  }
  const grain = layered(x, y, 5);
  const tropics = Math.exp(-(((latitude - 6) / 7) ** 2)) * Math.max(0, layered(x / 2, y / 2, 3));
  const westerlies = 0.22 * Math.exp(-(((Math.abs(latitude) - 56) / 14) ** 2));
  const cloud = Math.min(
    1,
    Math.max(
      0,
      front * (1 + 0.9 * grain) + 2.2 * tropics * (1 + 2 * grain) + westerlies * (0.6 + 3 * grain),
    ),
  );
  const shower = Math.max(0, layered(3 * x + 9, 3 * y, 4));
  return { cloud, rainDbz: cloud < 0.45 ? 0 : 62 * (cloud - 0.3) * (0.55 + 1.3 * shower) };
}

function layered(x: number, y: number, layers: number): number {
  let [sum, weight] = [0, 0.6];
  for (let layer = 0; layer < layers; layer += 1) {
    sum += weight * noise(x * 2 ** layer + 17 * layer, y * 2 ** layer);
    weight *= 0.55;
  }
  return sum;
}
