/*
 * Condenses the planner store into one record: the two ends, the chosen procedures, the distance
 * and the parts of the route that did not resolve cleanly. plannerSummary takes one reading of the
 * store, and describeProblem turns the tokens that are not ok into English text with a severity.
 * Names that are not chosen yet are null.
 */
import { en } from '@app/locales/en';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { pathLengthNm } from '@common/geo/greatCircle';
import type { RouteIssue, RouteToken } from '@common/plan/routeResolution';

/** As in the planner, but in English, and for somebody who has no pickers. */
const ROUTE_PROBLEM_TEXTS: Record<RouteIssue, string> = {
  ...en.planBuilder.issues,
  airwayLevel: 'The cruise level is outside the levels this airway is published for',
  procedureName: 'A SID or STAR name; choose those with set_procedures',
};

/** The plan in the planner, with what is wrong with its route. */
export function plannerSummary() {
  const plan = usePlanBuilderStore.getState();
  const { departure, arrival, result } = plan;
  // The distance is measured along the composed plan; while there is none, distance_nm is null and
  // not 0.
  const waypoints = plan.composed()?.enriched.waypoints;
  return {
    planner_open: plan.isOpen,
    from: departure?.icao ?? null,
    to: arrival?.icao ?? null,
    route: plan.routeText,
    cruise_altitude_ft: plan.cruiseAltitudeFt,
    departure_runway: departure?.runway ?? null,
    arrival_runway: arrival?.runway ?? null,
    sid: departure?.sid?.name ?? null,
    star: arrival?.star?.name ?? null,
    approach: arrival?.approach?.name ?? null,
    status: plan.status,
    distance_nm: waypoints ? Math.round(pathLengthNm(waypoints)) : null,
    route_problems: (result?.tokens ?? [])
      .filter(({ status }) => status !== 'ok')
      .map(describeProblem),
  };
}

/**
 * Tokens that are ok have been filtered out before, so whatever is not a warning counts as 'not
 * used'.
 */
const describeProblem = ({ text, status, issue, levels }: RouteToken) => ({
  text,
  severity: status === 'warning' ? 'warning' : 'not used',
  problem: issue ? ROUTE_PROBLEM_TEXTS[issue] : 'Not understood',
  ...(levels && { airway_levels_ft: levels }),
});
