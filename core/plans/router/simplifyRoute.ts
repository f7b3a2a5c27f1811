import {
  degToRad,
  EARTH_RADIUS_NM,
  greatCircleNm,
  initialBearingDeg,
} from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { RouteStep } from './findRoutePath';
import { LONGEST_LEG_NM } from './oceanPoints';
import { nmBetween, positionOf, type RouteGraph, type RouteNode } from './routeGraph';

/** A fix this close to the straight way past it adds nothing. */
const TOLERANCE_NM = 8;

/** Drops the fixes between direct legs that lie on the way anyhow, save for those of `joins`. */
export function simplifyRoute(
  graph: RouteGraph,
  chain: readonly RouteStep[],
  joins: ReadonlySet<RouteNode>,
): RouteStep[] {
  const simplified: RouteStep[] = [];
  let skipped: RouteStep[] = [];
  for (const [index, step] of chain.entries()) {
    const next = chain[index + 1];
    const isNeeded =
      index === 0 || !next || step.arrivedBy || next.arrivedBy || joins.has(step.node);
    if (!isNeeded) {
      skipped.push(step);
      continue;
    }
    const previous = simplified.at(-1);
    if (previous) simplified.push(...stepsOffTheWay(graph, previous, skipped, step));
    simplified.push(step);
    skipped = [];
  }
  return simplified;
}

/** Those of the steps without which the way would lead past them at a distance. */
function stepsOffTheWay(
  graph: RouteGraph,
  from: RouteStep,
  steps: readonly RouteStep[],
  to: RouteStep,
): RouteStep[] {
  const distances = steps.map((step) =>
    crossTrackNm(
      positionOf(graph, from.node),
      positionOf(graph, to.node),
      positionOf(graph, step.node),
    ),
  );
  const farthest = distances.indexOf(Math.max(...distances));
  const corner = steps[farthest];
  const isStraight = (distances[farthest] ?? 0) <= TOLERANCE_NM;
  if (!corner || (isStraight && nmBetween(graph, from.node, to.node) <= LONGEST_LEG_NM)) return [];
  return [
    ...stepsOffTheWay(graph, from, steps.slice(0, farthest), corner),
    corner,
    ...stepsOffTheWay(graph, corner, steps.slice(farthest + 1), to),
  ];
}

/** How far a place lies from the great circle through two others. */
export function crossTrackNm(a: Position, b: Position, place: Position): number {
  const angle = greatCircleNm(a, place) / EARTH_RADIUS_NM;
  const turn = degToRad(initialBearingDeg(a, place) - initialBearingDeg(a, b));
  return Math.abs(Math.asin(Math.sin(angle) * Math.sin(turn))) * EARTH_RADIUS_NM;
}
