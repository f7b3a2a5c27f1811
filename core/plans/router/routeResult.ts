import type { AutoRouteResult, ProcedureJoin } from '@common/plan/autoRoute';
import type { ProcedureChoice } from '@common/plan/routeResolution';
import type { RoutePath, RouteStep } from './findRoutePath';
import type { RouteEnds } from './procedureJoins';
import type { RouteGraph } from './routeGraph';
import { simplifyRoute } from './simplifyRoute';

interface RouteFix {
  fixId: string;
  /** The airway or ocean track by which the route leaves; null when it goes on direct. */
  airway: string | null;
}

/** Writes a path from the one end to the other as pilots file it, and names its procedures. */
export function routeResultFromPath(
  { chain, distanceNm }: RoutePath,
  graph: RouteGraph,
  { exits, entries }: RouteEnds,
): AutoRouteResult {
  const joins = new Set([...exits.keys(), ...entries.keys()]);
  const steps = simplifyRoute(graph, chain.slice(0, -1), joins);
  const fixes = steps
    .map(({ node }, index): RouteFix => {
      return { fixId: graph.idents[node] ?? '', airway: steps[index + 1]?.arrivedBy ?? null };
    })
    // The fix of a procedure stands beside that of the airways: the route leaves by the last one.
    .filter(({ fixId }, index, all) => fixId !== all[index + 1]?.fixId);
  const sid = procedureAmong(steps, exits);
  const star = procedureAmong(steps, entries);
  return {
    routeText: formatRouteText(fixes),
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
function formatRouteText(fixes: readonly RouteFix[]): string {
  return fixes
    .flatMap(({ fixId, airway }, index) => {
      const before = fixes[index - 1];
      const isLast = index === fixes.length - 1;
      if (before?.airway && before.airway === airway && !isLast) return [];
      return isLast ? [fixId] : [fixId, airway ?? 'DCT'];
    })
    .join(' ');
}
