import type { FmsPlan, FmsPlanWaypoint } from '@common/plan/fmsPlan';
import { canLoadArrival } from '@common/plan/writeFms';
import type { ResolvedProcedures } from '../planBuilderState';
import {
  firstProcedureFix,
  lastProcedureFix,
  planWithProcedureNames,
  splitPlan,
} from '../procedures/procedureFixes';

/**
 * For X-Plane, which loads the procedures by name and with them the fixes where they join. The last
 * fix stays where there is no other: files have no other place for the airway and the level.
 */
export function planForXPlaneExport(plan: FmsPlan, procedures: ResolvedProcedures): FmsPlan {
  const { sid, star, approach } = procedures;
  const { departure, enroute, arrival } = splitPlan(plan, procedures);
  const exitId = lastProcedureFix(sid)?.id;
  const entryId = lacksRunwayForStar(plan, procedures)
    ? undefined
    : firstProcedureFix(star ?? approach)?.id;
  const afterExit = enroute[0]?.id === exitId ? enroute.slice(1) : enroute;
  const between = afterExit.at(-1)?.id === entryId ? afterExit.slice(0, -1) : afterExit;
  const route = between.length > 0 ? between : enroute.slice(-1);
  return withWaypoints(plan, procedures, [departure, ...route, arrival]);
}

/** X-Plane can't load the STAR then: only the fix where it begins is in the file. */
export function lacksRunwayForStar(plan: FmsPlan, procedures: ResolvedProcedures): boolean {
  const { arrival } = planWithProcedureNames(plan, procedures);
  return arrival.star !== undefined && !canLoadArrival(arrival);
}

/** For route strings and aircraft that want the whole route. */
export function planForRouteExport(plan: FmsPlan, procedures: ResolvedProcedures): FmsPlan {
  const { departure, enroute, arrival } = splitPlan(plan, procedures);
  return withWaypoints(plan, procedures, [departure, ...enroute, arrival]);
}

const withWaypoints = (
  plan: FmsPlan,
  procedures: ResolvedProcedures,
  waypoints: (FmsPlanWaypoint | undefined)[],
): FmsPlan => ({
  ...plan,
  ...planWithProcedureNames(plan, procedures),
  waypoints: waypoints.filter((waypoint) => waypoint !== undefined),
});
