/*
 * Works out which airports belong on one map tile and at which point of it, in the form that the
 * vector tile encoder takes. Positions are kept as shares of the world map's width and height; a
 * tile scales them to its zoom and keeps those within its square that have something to draw.
 */
import type { AirportSummary } from '@common/airports/airport';
import { oncePerObject } from '@common/collections/oncePerObject';
import type { fromGeojsonVt } from '@maplibre/vt-pbf';
import { airportProperties, type MarkedAirports } from './airportProperties';
import { dotZooms, worldShare } from './dotZooms';

interface TileId {
  z: number;
  x: number;
  y: number;
}

type TileFeature = Parameters<typeof fromGeojsonVt>[0][string]['features'][number];

/** How finely places are told apart within a tile. */
export const TILE_EXTENT = 8192;

/**
 * Double precision is needed: zoom 18 with 8192 steps per tile takes 31 bits, more than the 24 of
 * a 32-bit float.
 */
const worldShares = oncePerObject((airports: readonly AirportSummary[]) => {
  const shares = airports.map(worldShare);
  return {
    x: Float64Array.from(shares, ({ x }) => x),
    y: Float64Array.from(shares, ({ y }) => y),
  };
});

/** The airports to be seen on one square of the map. */
export function airportsInTile(
  airports: readonly AirportSummary[],
  marked: MarkedAirports,
  { z, x, y }: TileId,
): TileFeature[] {
  const shares = worldShares(airports);
  const zooms = dotZooms(airports);
  const features: TileFeature[] = [];
  for (let index = 0; index < airports.length; index++) {
    const across = placeIn(shares.x[index], z, x);
    const down = placeIn(shares.y[index], z, y);
    const airport = airports[index];
    if (!airport || !isInside(across) || !isInside(down)) continue;
    const tags = airportProperties(airport, marked, zooms[index] ?? 0);
    if (isSeen(tags, z)) features.push({ type: 1, geometry: [[across, down]], tags });
  }
  return features;
}

/** From afar, more than half of them have no dot, and nothing else that is drawn. */
const isSeen = (
  { dotZoom, hasProcedures, isCustom, isFavorite }: ReturnType<typeof airportProperties>,
  zoom: number,
) => dotZoom <= zoom || hasProcedures || isCustom || isFavorite;

/**
 * At zoom 1 a share of 0.52778 lies 0.05556 into tile 1, so at 455 of 8192. A missing share counts
 * as -1, which gives a negative place and so drops the airport.
 */
const placeIn = (share = -1, zoom: number, tile: number) =>
  Math.floor((share * 2 ** zoom - tile) * TILE_EXTENT);
/**
 * The far edge belongs to the next tile, so no airport is on two tiles of one zoom.
 */
const isInside = (place: number) => place >= 0 && place < TILE_EXTENT;
