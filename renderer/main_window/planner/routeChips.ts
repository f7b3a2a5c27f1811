import type { EnrichedFlightPlan, EnrichedWaypoint } from '@common/plan/enrichedPlan';
import { isFixName, WAYPOINT_TYPES } from '@common/plan/fmsPlan';

/** One element of a plan, as the plan bar shows it. */
export interface RouteChip {
  type: 'departure' | 'sid' | 'fix' | 'vor' | 'ndb' | 'latlon' | 'star' | 'arrival';
  id: string;
  /** Null where the chip stands for no single waypoint of the route. */
  waypoint: EnrichedWaypoint | null;
  /** Null where there is no waypoint. */
  waypointIndex: number | null;
}

const WAYPOINT_CHIPS: Partial<Record<number, RouteChip['type']>> = {
  [WAYPOINT_TYPES.vor]: 'vor',
  [WAYPOINT_TYPES.ndb]: 'ndb',
  [WAYPOINT_TYPES.latLon]: 'latlon',
};

export function routeChips({ departure, arrival, waypoints }: EnrichedFlightPlan): RouteChip[] {
  const plain = (type: RouteChip['type'], id: string | undefined): RouteChip[] =>
    id ? [{ type, id, waypoint: null, waypointIndex: null }] : [];
  return [
    ...plain('departure', departure.icao),
    ...plain('sid', departure.sid),
    ...waypoints.flatMap((waypoint, waypointIndex): RouteChip[] => {
      const { type, id, via } = waypoint;
      if (via === 'ADEP' || via === 'ADES') return [];
      const kind = isFixName(id) && type === WAYPOINT_TYPES.latLon ? 'fix' : WAYPOINT_CHIPS[type];
      return [{ type: kind ?? 'fix', id, waypoint, waypointIndex }];
    }),
    ...plain('star', arrival.star),
    ...plain('arrival', arrival.icao),
  ];
}
