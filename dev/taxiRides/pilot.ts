import {
  angleBetween,
  flatBearing,
  metresBetween,
  projectOntoSegment,
} from '@app/airport/taxi/taxiGeometry';
import { placedLinks, type TaxiGraph } from '@app/airport/taxi/taxiGraph';
import type { GuidancePoint } from '@common/app/flightStrip';
import { headingDelta, normalizeDegrees } from '@common/geo/angles';
import { destinationPoint } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
import { clamp } from '@common/math/clamp';
import type { Random } from './random';

export interface Aircraft extends GuidancePoint {
  /** True degrees. */
  heading: number;
  /** Metres a second. */
  speed: number;
}

/** How far ahead the pilot looks, and among how much of the way. */
const LOOK_AHEAD_M = 12;
const LOOK_ALONG_M = 60;
const TURN_DEG_PER_M = 4;
/** The pilot sees no taxiway that is farther off. */
const SIGHT_M = 60;

export const pointFrom = (from: GuidancePoint, heading: number, metres: number): GuidancePoint =>
  destinationPoint(from, heading, metresToNm(metres));

/** Steers toward the line a little ahead, as tightly as the nose wheel allows. */
export function steerAlong(
  aircraft: Aircraft,
  line: readonly GuidancePoint[],
  metres: number,
): Aircraft {
  const target = pointAhead(aircraft, line);
  const turn = target ? headingDelta(aircraft.heading, flatBearing(aircraft, target)) : 0;
  const most = TURN_DEG_PER_M * metres;
  const heading = normalizeDegrees(aircraft.heading + clamp(turn, -most, most));
  return { ...aircraft, ...pointFrom(aircraft, heading, metres), heading };
}

function pointAhead(
  aircraft: GuidancePoint,
  line: readonly GuidancePoint[],
): GuidancePoint | undefined {
  const stretches = line.slice(1).map((to, index) => ({ from: line[index] ?? to, to }));
  let nearest = { index: 0, t: 0, distance: Number.POSITIVE_INFINITY };
  let along = 0;
  for (const [index, { from, to }] of stretches.entries()) {
    if (along > LOOK_ALONG_M) break;
    const found = projectOntoSegment(from, to, aircraft);
    // Where the way comes back beside itself, its first part counts.
    if (found.distance < nearest.distance - 1) nearest = { index, ...found };
    along += metresBetween(from, to);
  }
  let left = LOOK_AHEAD_M;
  for (const [index, { from, to }] of stretches.slice(nearest.index).entries()) {
    const length = metresBetween(from, to);
    const start = index === 0 ? nearest.t * length : 0;
    if (start + left <= length) return pointFrom(from, flatBearing(from, to), start + left);
    left -= length - start;
  }
  return line.at(-1);
}

/** Where a pilot may go on from here for so many metres who follows nobody, but keeps off runways. */
export function ownWay(
  graph: TaxiGraph,
  aircraft: Aircraft,
  metres: number,
  random: Random,
): GuidancePoint[] {
  const turnFrom = (heading: number | null, bearing: number | null) =>
    heading === null || bearing === null ? 180 : angleBetween(heading, bearing);
  const [nearest] = placedLinks(graph)
    .filter(({ link }) => turnFrom(aircraft.heading, link.bearing) <= 60)
    .map(({ from, to, link }) => ({ to, link, ...projectOntoSegment(from, to, aircraft) }))
    .sort((one, other) => one.distance - other.distance);
  if (!nearest || nearest.distance > SIGHT_M) return [];
  const points: GuidancePoint[] = [nearest.to];
  let { link } = nearest;
  for (let length = 0; length < metres; length += link.distance) {
    const onward = (graph.adjacency.get(link.toNodeId) ?? []).filter(
      ({ edge, bearing }) => edge.widthClass !== 'runway' && turnFrom(link.bearing, bearing) < 100,
    );
    const next = random.pick(onward);
    const to = next && graph.nodes.get(next.toNodeId);
    if (!to) break;
    points.push(to);
    link = next;
  }
  return points;
}
