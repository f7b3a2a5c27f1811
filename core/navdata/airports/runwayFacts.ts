import { SurfaceType } from '@common/airports/aptCodes';
import { isPaved, withoutShade } from '@common/airports/surfaces';
import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';

/** What the cache keeps of an airport's runways; null where there are none. */
export interface RunwayFacts {
  /** Of land runways. */
  runwayCount: number | null;
  /** See `AirportSummary`. */
  longestRunwayM: number | null;
  /** The hardest surface, without its shade. */
  primarySurfaceType: number | null;
}

/** Takes the rows of an airport, and answers where the first runway or helipad begins, too. */
export function readRunways(rows: string[][]): RunwayFacts & { place: Position | null } {
  const land = rows.filter(([code]) => code === '100');
  const water = rows.filter(([code]) => code === '101');
  const paved = land.filter((row) => isPaved(surfaceOf(row)));
  const surfaces = [...land.map(surfaceOf), ...water.map(() => SurfaceType.WATER_RUNWAY)];
  return {
    place: rows.map((row) => endPositions(row)[0]).find((end) => end !== undefined) ?? null,
    runwayCount: land.length || null,
    longestRunwayM: longestM(paved) ?? longestM(land) ?? longestM(water),
    // Codes rise from the hardest to the softest.
    primarySurfaceType: surfaces.filter((surface) => surface > 0).sort((a, b) => a - b)[0] ?? null,
  };
}

const surfaceOf = ([, , code = '']: string[]) => withoutShade(Number.parseInt(code, 10));

/** Where the rows of runways, water runways and helipads hold a latitude; its longitude follows. */
const LATITUDE_FIELDS: Record<string, number[]> = { 100: [9, 18], 101: [4, 7], 102: [2] };

function endPositions(row: string[]): Position[] {
  return (LATITUDE_FIELDS[row[0] ?? ''] ?? [])
    .map((at) => ({
      latitude: Number.parseFloat(row[at] ?? ''),
      longitude: Number.parseFloat(row[at + 1] ?? ''),
    }))
    .filter(({ latitude, longitude }) => isPosition(latitude, longitude));
}

function longestM(runways: string[][]): number | null {
  const lengths = runways
    .map(endPositions)
    .map(([from, to]) =>
      from && to
        ? Math.round(haversineMetres(from.latitude, from.longitude, to.latitude, to.longitude))
        : 0,
    );
  return Math.max(0, ...lengths) || null;
}

export const isPosition = (latitude: number, longitude: number) =>
  latitude >= -90 && latitude <= 90 && longitude >= -180 && longitude <= 180;
