/*
 * Finds the tile that covers a place and reads the height there. placeOnTile turns a position into
 * tile numbers and shares of that tile; elevationFtAt takes the same shares to pick one sample
 * from the tile's grid, whatever its size.
 */
import { degToRad } from '@common/geo/greatCircle';
import { metresToFeet } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { ElevationTile } from './elevationTile';

/** A tile, and how far to the east and to the south a place lies on it, from 0 to 1. */
export interface TilePlace {
  x: number;
  y: number;
  east: number;
  south: number;
}

/** Where the map's projection ends. */
const MAX_LATITUDE = 85.05112878;

export function placeOnTile({ latitude, longitude }: Position, zoom: number): TilePlace {
  const phi = degToRad(clamp(latitude, -MAX_LATITUDE, MAX_LATITUDE));
  // Mercator's northing as a share: 0 at the equator, 1 and -1 at the two latitude limits.
  const north = Math.log(Math.tan(phi) + 1 / Math.cos(phi)) / Math.PI;
  const tilesAcross = 2 ** zoom;
  const column = ((longitude + 180) / 360) * tilesAcross;
  const row = ((1 - north) / 2) * tilesAcross;
  // Longitude 180 at zoom 1 gives column 2, one past the last tile; held at 1, it leaves east at
  // 1.
  const x = clamp(Math.floor(column), 0, tilesAcross - 1);
  const y = clamp(Math.floor(row), 0, tilesAcross - 1);
  return { x, y, east: column - x, south: row - y };
}

export function elevationFtAt(
  { width, height, data }: ElevationTile,
  { east, south }: Pick<TilePlace, 'east' | 'south'>,
): number {
  // An east of 1 would point past the row's end, into the next row of samples.
  const column = clamp(Math.floor(east * width), 0, width - 1);
  const row = clamp(Math.floor(south * height), 0, height - 1);
  const metres = data[row * width + column];
  return metres === undefined || Number.isNaN(metres) ? 0 : metresToFeet(metres);
}
