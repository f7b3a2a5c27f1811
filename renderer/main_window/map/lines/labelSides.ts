import { setGeoJsonSource } from '@app/map/layers/sources';
import { isStyleReady } from '@app/map/layers/styleReady';
import { normalizeDegrees } from '@common/geo/angles';
import { degToRad, greatCircleNm, initialBearingDeg, radToDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { Feature, Point } from 'geojson';
import type { ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';

/** Where a name stands beside its place: eighths of a turn, clockwise from above. */
type Side = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7;

const ANCHORS = [
  'bottom',
  'bottom-left',
  'left',
  'top-left',
  'top',
  'top-right',
  'right',
  'bottom-right',
];
/** From the best side on: its opposite, and the neighbours of both. The others lie on the line. */
const ORDER = [0, 4, 1, 7, 3, 5];
const GAP_EM = 1.1;
const SAME_PLACE_NM = 0.05;
/** A line that turns less than this has no outer side. */
const MIN_BEND = 0.35;

/** The side on which a name covers least of the line through its place. */
export function sideOffLine(
  before: Position | undefined,
  place: Position,
  after: Position | undefined,
): Side {
  const inward = before && direction(before, place);
  const outward = after && direction(place, after);
  const [x1, y1] = inward ?? outward ?? [1, 0];
  const [x2, y2] = outward ?? inward ?? [1, 0];
  const bend = [x1 - x2, y1 - y2] as const;
  if (Math.hypot(...bend) > MIN_BEND) return sideToward(...bend);
  // Across the line, and above it rather than below, where altitudes stand.
  const [x, y] = [-(y1 + y2), x1 + x2];
  return y < 0 ? sideToward(-x, -y) : sideToward(x, y);
}

function direction(from: Position, to: Position): [east: number, north: number] | undefined {
  if (greatCircleNm(from, to) < SAME_PLACE_NM) return undefined;
  const bearing = degToRad(initialBearingDeg(from, to));
  return [Math.sin(bearing), Math.cos(bearing)];
}

const sideToward = (east: number, north: number): Side =>
  (Math.round(normalizeDegrees(radToDeg(Math.atan2(east, north))) / 45) % 8) as Side;

function anchorsFrom(best: number): (string | [number, number])[] {
  return ORDER.flatMap((step) => {
    const side = (best + step) % 8;
    const angle = degToRad(45 * side);
    const offset: [number, number] = [GAP_EM * Math.sin(angle), -GAP_EM * Math.cos(angle)];
    return [ANCHORS[side] ?? 'center', offset];
  });
}

/**
 * Shows places whose names stand beside the plan's line, and keeps them there when the pilot turns
 * the map. Answers how to stop.
 */
export function showBesideLine(
  map: MapLibreMap,
  sourceId: string,
  features: readonly Feature<Point, { side: Side }>[],
): () => void {
  let shown: number | null = null;
  function turn(): void {
    const eighths = Math.round(normalizeDegrees(-map.getBearing()) / 45) % 8;
    if (eighths === shown || !isStyleReady(map)) return;
    shown = eighths;
    setGeoJsonSource(map, sourceId, {
      type: 'FeatureCollection',
      features: features.map(({ properties, ...feature }) => ({
        ...feature,
        properties: { ...properties, side: (properties.side + eighths) % 8 },
      })),
    });
  }
  turn();
  map.on('rotate', turn);
  return () => map.off('rotate', turn);
}

const anchorsAt = (side: ExpressionSpecification) =>
  [
    'match',
    side,
    ...[1, 2, 3, 4, 5, 6, 7].flatMap((number) => [number, ['literal', anchorsFrom(number)]]),
    ['literal', anchorsFrom(0)],
  ] as unknown as ExpressionSpecification; // The library's types want a list whose length they can count.

/** The places for a name whose feature has a `side`. */
export const NAME_ANCHORS = anchorsAt(['get', 'side']);
/** The places for a note, across the line from the name. */
export const NOTE_ANCHORS = anchorsAt(['%', ['+', ['get', 'side'], 4], 8]);
