import { greatCircleNm } from '@common/geo/greatCircle';
import type { AutoRouteResult, ProcedureJoin } from '@common/plan/autoRoute';
import type { ProcedureChoice } from '@common/plan/routeResolution';
import type { RouteStep } from './findRoutePath';
import { wholeCoordinatesBetween } from './oceanPoints';
import type { RouteEnds } from './procedureJoins';
import { type RoutePoint, withReadableNames } from './readableWords';
import type { RouteDataSource } from './routeDataSource';
import { positionOf, type RouteGraph, type RouteNode } from './routeGraph';
import { simplifyRoute } from './simplifyRoute';

const DIRECT = 'DCT';

/** Writes a path from the one end to the other as pilots file it, and names its procedures. */
export function routeResultFromPath(
  chain: readonly RouteStep[],
  graph: RouteGraph,
  { start, exits, entries }: RouteEnds,
  source: RouteDataSource,
): AutoRouteResult {
  const joins = new Set([...exits.keys(), ...entries.keys()]);
  // The last step leads to the airport.
  const steps = [...simplifyRoute(graph, chain.slice(0, -1), joins), ...chain.slice(-1)];
  const points: RoutePoint[] = [];
  let distanceNm = 0;
  let previous = positionOf(graph, start);
  const flyTo = (point: RoutePoint, flownNm = greatCircleNm(previous, point.position)) => {
    distanceNm += flownNm;
    previous = point.position;
    points.push(point);
  };
  /** Ocean tracks and procedures bend on their way. */
  const bentNm = (from: RouteNode, { node, arrivedBy }: RouteStep): number | undefined =>
    arrivedBy === null
      ? (exits.get(node) ?? entries.get(from))?.lengthNm
      : graph.trackLengthsNm.get(arrivedBy);
  for (const [index, step] of steps.entries()) {
    const { node, arrivedBy } = step;
    const position = positionOf(graph, node);
    if (arrivedBy === null) {
      for (const point of wholeCoordinatesBetween(previous, position)) flyTo(point);
    }
    const flownNm = bentNm(steps[index - 1]?.node ?? start, step);
    flyTo({ id: graph.idents[node] ?? '', position, arrivedBy }, flownNm);
  }

  const named = withReadableNames(points.slice(0, -1), positionOf(graph, start), source);
  const sid = procedureAmong(steps, exits);
  const star = procedureAmong(steps, entries);
  return {
    routeText: formatRouteText(named) || DIRECT,
    distanceNm,
    ...(sid && { sid }),
    ...(star && { star }),
  };
}

function procedureAmong(
  steps: readonly RouteStep[],
  joins: ReadonlyMap<number, ProcedureJoin>,
): ProcedureChoice | null {
  const [join] = steps.flatMap(({ node }) => joins.get(node) ?? []);
  return join ? { name: join.procedure, transition: join.transition } : null;
}

/** Names the fixes at which the route changes from one airway to another, with the airways between. */
function formatRouteText(points: readonly RoutePoint[]): string {
  return (
    points
      .map(({ id }, index) => ({ id, airway: points[index + 1]?.arrivedBy ?? null }))
      // The fix of a procedure stands beside that of the airways: the route leaves by the last one.
      .filter(({ id }, index, all) => id !== all[index + 1]?.id)
      .flatMap(({ id, airway }, index, all) => {
        const before = all[index - 1];
        const isLast = index === all.length - 1;
        if (before?.airway && before.airway === airway && !isLast) return [];
        return isLast ? [id] : [id, airway ?? DIRECT];
      })
      .join(' ')
  );
}
