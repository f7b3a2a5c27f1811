import type { EnrichedWaypoint } from '@common/plan/enrichedPlan';

interface FlightPlanBarProps {
  onWaypointClick: (waypoint: EnrichedWaypoint, index: number) => void;
}

/** The waypoints of the plan on the map, in a row. */
export function FlightPlanBar(_props: FlightPlanBarProps) {
  return null;
}
