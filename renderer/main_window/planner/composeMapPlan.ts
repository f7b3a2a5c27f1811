/*
 * Copies the builder's resolved plan into the shape that the map takes. Each waypoint counts as
 * found and both cycles are the plan's own, so nothing is reported missing or out of date. The
 * chosen runway ends are added, and the alternate if there is one.
 */
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { PlanBuilderState } from './planBuilderState';

/** The builder's plan as the map shows it; null while the route is not resolved. */
export function composeMapPlan({
  result,
  departure,
  arrival,
  alternate,
}: PlanBuilderState): EnrichedFlightPlan | null {
  if (!result) return null;
  const { plan } = result;
  const waypointCount = plan.waypoints.length;
  return {
    ...plan,
    waypoints: plan.waypoints.map((waypoint) => ({
      ...waypoint,
      found: true,
      constraintLabel: waypoint.constraintLabel ?? '',
    })),
    resolution: {
      total: waypointCount,
      found: waypointCount,
      notFound: 0,
      ourCycle: plan.cycle,
      fmsCycle: plan.cycle,
      cycleMatch: true,
    },
    runwayEnds: { departure: departure?.runwayEnd, arrival: arrival?.runwayEnd },
    ...(alternate && {
      alternate: {
        icao: alternate.icao,
        latitude: alternate.latitude,
        longitude: alternate.longitude,
      },
    }),
  };
}
