import { groundOf, latitudeAt } from './ground';
import { encodePng } from './png';
import { TILE_EXTENT, type TileAddress, type TileFeatures, type WorldTile } from './worldTiles';

export const SIZE = 256;

const EQUATOR_M = 40_075_017;

type Color = [red: number, green: number, blue: number];

const SEA: Color = [9, 26, 50];
const SAND: Color = [176, 148, 106];
const ROCK: Color = [112, 104, 94];
const SNOW: Color = [236, 240, 244];
/** What grows at which latitude, north and south alike, where there is water. */
const PLANTS: [latitude: number, color: Color][] = [
  [0, [30, 58, 28]],
  [20, [58, 78, 40]],
  [40, [66, 84, 46]],
  [55, [48, 68, 40]],
  [66, [78, 84, 66]],
  [74, [150, 154, 150]],
  [80, SNOW],
  [90, SNOW],
];
/** Where there is none: the middle of each desert, and its half width in degrees. */
const DESERTS: [longitude: number, latitude: number, width: number, height: number][] = [
  [8, 23, 24, 9],
  [46, 24, 13, 9],
  [58, 33, 9, 7],
  [62, 41, 11, 5],
  [92, 41, 19, 6],
  [71, 27, 5, 4],
  [132, -25, 15, 7],
  [-112, 35, 9, 7],
  [19, -25, 7, 7],
  [-69, -24, 3, 9],
  [-69, -45, 4, 7],
];

/** How high snow lies all year at the equator, and how much lower for each degree from there. */
const SNOWLINE_M = { equator: 5000, perDegree: 50 };
/** Trees end this far below. */
const BARE_M = 900;
/** The sun stands in the north-west, where eyes expect it. */
const SHADE = 0.55;

/** A picture of the ground as from far above, as a PNG file. */
export function drawImagery(address: TileAddress, tile: WorldTile): Buffer {
  const { zoom, x, y } = address;
  const land = fillMask(tile.land ?? []);
  const lakes = fillMask(tile.water ?? []);
  const { heightM } = groundOf(address, SIZE);
  const rows = Buffer.alloc(SIZE * (SIZE * 3 + 1));
  // From afar mountains would be lost without some help.
  const pixelM = (EQUATOR_M / SIZE / 2 ** zoom) * (zoom < 10 ? 2 ** ((zoom - 10) / 2) : 1);
  let north = Array.from({ length: SIZE + 1 }, (_, column) => heightM(column - 1, -1));
  for (let row = 0; row < SIZE; row += 1) {
    const latitude = latitudeAt((y + (row + 0.5) / SIZE) / 2 ** zoom);
    const plants = plantColor(latitude);
    const snowlineM = SNOWLINE_M.equator - SNOWLINE_M.perDegree * Math.abs(latitude);
    const heights = Array.from({ length: SIZE + 1 }, (_, column) => heightM(column - 1, row));
    for (let column = 0; column < SIZE; column += 1) {
      const pixel = row * SIZE + column;
      let color = SEA;
      if (land[pixel] && !lakes[pixel]) {
        const height = heights[column + 1] ?? 0;
        const toNorthWest = 2 * height - (heights[column] ?? 0) - (north[column + 1] ?? 0);
        const light = 1 + SHADE * Math.tanh(toNorthWest / pixelM);
        const longitude = ((x + column / SIZE) / 2 ** zoom) * 360 - 180;
        const lowland = mix(plants, SAND, drought(longitude, latitude));
        const bare = mix(lowland, ROCK, (height - snowlineM + BARE_M) / BARE_M);
        const ground = mix(bare, SNOW, (height - snowlineM) / 300);
        color = ground.map((part) => Math.min(255, part * light)) as Color;
      }
      // Each row begins with a byte that says how it is written: as it is.
      rows.set(color, row * (SIZE * 3 + 1) + 1 + column * 3);
    }
    north = heights;
  }
  return encodePng(rows);
}

function mix(from: Color, to: Color, share: number): Color {
  const part = Math.min(1, Math.max(0, share));
  return from.map((value, index) => value + ((to[index] ?? value) - value) * part) as Color;
}

function plantColor(latitude: number): Color {
  const distance = Math.abs(latitude);
  const next = Math.max(
    1,
    PLANTS.findIndex(([to]) => to >= distance),
  );
  const [from, lower] = PLANTS[next - 1] ?? [0, SEA];
  const [to, upper] = PLANTS[next] ?? [90, SEA];
  return mix(lower, upper, (distance - from) / (to - from));
}

function drought(longitude: number, latitude: number): number {
  const nearest = DESERTS.map(
    ([lon, lat, width, height]) =>
      ((longitude - lon) / width) ** 2 + ((latitude - lat) / height) ** 2,
  );
  return 1.25 * Math.exp(-(Math.min(...nearest) ** 2) / 1.4);
}

/** Marks the pixels whose middle lies within the polygons. */
export function fillMask(features: TileFeatures): Uint8Array {
  const mask = new Uint8Array(SIZE * SIZE);
  const scale = SIZE / TILE_EXTENT;
  const rings = features.flatMap(({ type, geometry }) => (type === 3 ? geometry : []));
  for (let row = 0; row < SIZE; row += 1) {
    const height = (row + 0.5) / scale;
    const crossings: number[] = [];
    for (const ring of rings) {
      for (let index = 1; index < ring.length; index += 1) {
        const [x1 = 0, y1 = 0] = ring[index - 1] ?? [];
        const [x2 = 0, y2 = 0] = ring[index] ?? [];
        if (y1 > height === y2 > height) continue;
        crossings.push((x1 + ((height - y1) / (y2 - y1)) * (x2 - x1)) * scale);
      }
    }
    crossings.sort((one, other) => one - other);
    for (let index = 0; index + 1 < crossings.length; index += 2) {
      const [from = 0, to = 0] = crossings.slice(index, index + 2);
      const start = Math.max(0, Math.round(from));
      const end = Math.min(SIZE, Math.round(to));
      if (end > start) mask.fill(1, row * SIZE + start, row * SIZE + end);
    }
  }
  return mask;
}
