import { type ElevationTile, isMissingTile } from '@app/map/basemap/elevationTile';
import { elevationFtAt, placeOnTile, type TilePlace } from '@app/map/basemap/tilePlace';
import { withTimeout } from '@common/async/withTimeout';
import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { toError } from '@common/text/errors';

export interface RouteLeg {
  start: Position;
  end: Position;
}

/** The ground under one place of the route. */
export interface TerrainSample extends Position {
  distanceNm: number;
  elevationFt: number;
  /** Its tile could not be had, and the elevation of 0 ft says nothing. */
  isUnknown?: true;
}

export interface RouteTerrain {
  /** In order of distance. */
  track: TerrainSample[];
  /** The highest ground of each leg, on the track and to both sides of it. */
  maxElevationPerLegFt: number[];
  /** The legs of which some ground could not be looked up: it counts as 0 ft above. */
  incompleteLegs: boolean[];
}

export type LoadTile = (zoom: number, x: number, y: number) => Promise<ElevationTile>;

interface SamplingOptions {
  zoom?: number;
  /** How far to the sides the ground counts for a leg. */
  corridorNm?: number;
  maxSamples?: number;
  stepNm?: number;
  tileTimeoutMs?: number;
  onProgress?: (done: number, total: number) => void;
  onTileError?: (zoom: number, x: number, y: number, error: Error) => void;
}

interface Sample extends Position {
  leg: number;
  /** Null beside the track. */
  distanceNm: number | null;
  elevationFt: number;
  isUnknown?: true;
}

/** A tile with the samples that lie on it. */
interface TileSamples {
  x: number;
  y: number;
  places: { sample: Sample; place: TilePlace }[];
}

const SAME_DISTANCE_NM = 1e-6;

/** Looks up the ground along a route. A tile that can't be had leaves 0 ft, and its legs incomplete. */
export async function sampleRouteTerrain(
  legs: readonly RouteLeg[],
  loadTile: LoadTile,
  {
    zoom = 9,
    corridorNm = 5,
    maxSamples = 1500,
    stepNm = 1,
    tileTimeoutMs = 10_000,
    onProgress,
    onTileError,
  }: SamplingOptions = {},
): Promise<RouteTerrain> {
  const routeNm = legs.reduce((sum, { start, end }) => sum + greatCircleNm(start, end), 0);
  const samples = placeSamples(legs, Math.max(stepNm, routeNm / maxSamples), corridorNm);
  const tiles = samplesByTile(samples, zoom);
  const incompleteLegs = legs.map(() => false);

  let done = 0;
  onProgress?.(done, tiles.length);
  const readTile = async ({ x, y, places }: TileSamples): Promise<void> => {
    try {
      const tile = await withTimeout(loadTile(zoom, x, y), tileTimeoutMs, 'Terrain tile');
      for (const { sample, place } of places) {
        sample.elevationFt = elevationFtAt(tile, place);
      }
    } catch (reason) {
      const error = toError(reason);
      onTileError?.(zoom, x, y, error);
      if (!isMissingTile(error)) {
        for (const { sample } of places) {
          sample.isUnknown = true;
          incompleteLegs[sample.leg] = true;
        }
      }
    }
    done += 1;
    onProgress?.(done, tiles.length);
  };
  await Promise.all(tiles.map(readTile));

  return { ...collect(samples, legs.length), incompleteLegs };
}

/** Samples along every leg, and as far to its left and right as the corridor reaches. */
function placeSamples(legs: readonly RouteLeg[], spacingNm: number, corridorNm: number): Sample[] {
  const samples: Sample[] = [];
  let legStartNm = 0;
  for (const [leg, { start, end }] of legs.entries()) {
    const lengthNm = greatCircleNm(start, end);
    const course = initialBearingDeg(start, end);
    for (const alongNm of stepsAlong(lengthNm, spacingNm)) {
      const position = destinationPoint(start, course, alongNm);
      const add = (place: Position, distanceNm: number | null) =>
        samples.push({ ...place, leg, distanceNm, elevationFt: 0 });
      if (corridorNm > 0) add(destinationPoint(position, course - 90, corridorNm), null);
      add(position, legStartNm + alongNm);
      if (corridorNm > 0) add(destinationPoint(position, course + 90, corridorNm), null);
    }
    legStartNm += lengthNm;
  }
  return samples;
}

function stepsAlong(lengthNm: number, spacingNm: number): number[] {
  if (lengthNm < SAME_DISTANCE_NM) return [0];
  const steps = Math.ceil(lengthNm / spacingNm);
  return [...Array.from({ length: steps }, (_, step) => step * spacingNm), lengthNm];
}

function samplesByTile(samples: readonly Sample[], zoom: number): TileSamples[] {
  const tiles = new Map<string, TileSamples>();
  for (const sample of samples) {
    const place = placeOnTile(sample, zoom);
    const { x, y } = place;
    const key = `${x}/${y}`;
    const tile = tiles.get(key) ?? { x, y, places: [] };
    tiles.set(key, tile);
    tile.places.push({ sample, place });
  }
  return [...tiles.values()];
}

function collect(
  samples: readonly Sample[],
  legCount: number,
): Omit<RouteTerrain, 'incompleteLegs'> {
  const maxElevationPerLegFt: number[] = Array(legCount).fill(0);
  const track: TerrainSample[] = [];
  for (const { leg, distanceNm, elevationFt, latitude, longitude, isUnknown } of samples) {
    maxElevationPerLegFt[leg] = Math.max(maxElevationPerLegFt[leg] ?? 0, elevationFt);
    if (distanceNm === null) continue;
    // Two legs share the fix where they meet.
    const last = track.at(-1);
    if (last && Math.abs(last.distanceNm - distanceNm) < SAME_DISTANCE_NM) continue;
    track.push({ latitude, longitude, distanceNm, elevationFt, ...(isUnknown && { isUnknown }) });
  }
  return { track, maxElevationPerLegFt };
}
