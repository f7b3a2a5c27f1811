import { degToRad, radToDeg } from '@common/geo/greatCircle';
import { MOUNTAINS } from './mountains';
import { noise } from './noise';
import type { TileAddress } from './worldTiles';

const KM_PER_DEGREE = 111;
/** Plains are not quite flat. */
const HILLS_M = 140;
/** Of a range's height, what its valleys have. */
const VALLEY_SHARE = 0.12;
/** Mountains stand so many to the earth's circumference, as a power of two. */
const FIRST_DETAIL = 11;
/** The finest detail is some pixels wide. */
const LAST_DETAIL_PAST_ZOOM = 7;
/** How a range rises is worked out for every so many pixels. */
const UPLIFT_STEP = 16;

export interface Ground {
  /** Metres above the sea; a row goes one past the tile on each side. */
  heightM: (column: number, row: number) => number;
  /** Where a lake would lie. */
  valleyM: (column: number, row: number) => number;
}

/** The ground of a tile of so many pixels a side, which goes on in the next. */
export function groundOf({ zoom, x, y }: TileAddress, size: number): Ground {
  const scale = 2 ** zoom;
  const worldAt = (column: number, row: number) =>
    [(x + column / size) / scale, (y + row / size) / scale] as const;
  const stride = size / UPLIFT_STEP + 3;
  const uplifts = Float64Array.from({ length: stride ** 2 }, (_, index) => {
    const column = ((index % stride) - 1) * UPLIFT_STEP;
    const row = (Math.floor(index / stride) - 1) * UPLIFT_STEP;
    return upliftM(...worldAt(column, row));
  });
  const upliftAt = (column: number, row: number): number => {
    const [right, down] = [column / UPLIFT_STEP + 1, row / UPLIFT_STEP + 1];
    const [left, top] = [Math.floor(right), Math.floor(down)];
    const at = (dx: number, dy: number) => uplifts[(top + dy) * stride + left + dx] ?? 0;
    const [east, south] = [right - left, down - top];
    const north = at(0, 0) * (1 - east) + at(1, 0) * east;
    return north * (1 - south) + (at(0, 1) * (1 - east) + at(1, 1) * east) * south;
  };
  const details = zoom + LAST_DETAIL_PAST_ZOOM - FIRST_DETAIL;
  const valleyM = (column: number, row: number) => upliftAt(column, row) * VALLEY_SHARE;
  return {
    valleyM,
    heightM(column, row) {
      const [worldX, worldY] = worldAt(column, row);
      const ridges = relief(worldX, worldY, details);
      const peaks = upliftAt(column, row) * (1 - VALLEY_SHARE);
      return valleyM(column, row) + (HILLS_M + peaks) * ridges;
    },
  };
}

/** The latitude at a share of the flat world's height, from the north. */
export const latitudeAt = (worldY: number) =>
  radToDeg(Math.atan(Math.sinh(Math.PI * (1 - 2 * worldY))));

/** How high the ranges rise as a whole at a place, which is a share of the flat world. */
function upliftM(worldX: number, worldY: number): number {
  const longitude = worldX * 360 - 180;
  const latitude = latitudeAt(worldY);
  const shrink = Math.cos(degToRad(latitude));
  let highest = 0;
  for (const [height, reachKm, ...line] of MOUNTAINS) {
    let nearest = Number.POSITIVE_INFINITY;
    for (const [index, [lon, lat]] of line.entries()) {
      const [toLon, toLat] = line[index + 1] ?? [lon, lat];
      const [alongX, alongY] = [(toLon - lon) * shrink, toLat - lat];
      const [offX, offY] = [(longitude - lon) * shrink, latitude - lat];
      const length = alongX ** 2 + alongY ** 2;
      const share = length ? Math.min(1, Math.max(0, (offX * alongX + offY * alongY) / length)) : 0;
      nearest = Math.min(nearest, Math.hypot(offX - share * alongX, offY - share * alongY));
    }
    highest = Math.max(highest, height * Math.exp(-(((nearest * KM_PER_DEGREE) / reachKm) ** 2)));
  }
  return highest;
}

/** Ridges and the valleys between them, from 0 to 1. What lies low has gone smooth. */
function relief(worldX: number, worldY: number, details: number): number {
  // Turned, or the grid behind the noise would show.
  let [x, y] = turned(worldX * 2 ** FIRST_DETAIL, worldY * 2 ** FIRST_DETAIL);
  x += 0.6 * noise(x / 2, y / 2);
  y += 0.6 * noise(y / 2, x / 2 + 40);
  // Wide valleys part the mountains, with the ridges between them.
  const bend = 0.25 * noise(2 * x, 2 * y + 20) + 0.1 * noise(6 * x, 6 * y);
  const valleys = Math.min(1, 3.4 * Math.abs(noise(x / 2.2 + 70, y / 2.2 + bend)));
  let [height, weight, roughness] = [0, 0.55, 1];
  for (let detail = 0; detail < Math.max(1, details); detail += 1) {
    const ridge = (1 - Math.min(1, Math.abs(noise(x, y)) * 1.5)) ** 2 * roughness;
    height += ridge * weight;
    roughness = Math.min(1, ridge * 2);
    weight *= 0.47;
    [x, y] = turned(2 * x, 2 * y);
  }
  return valleys ** 0.8 * (0.3 + 0.85 * height);
}

const turned = (x: number, y: number): [number, number] => [0.8 * x - 0.6 * y, 0.6 * x + 0.8 * y];
