/*
 * Reshapes the waypoints of a plan into the input of the vertical profile, keeping their order.
 * Each one is matched to a procedure through its `via`, and the departure and arrival airports
 * also receive a field elevation.
 */
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import type { EnrichedFlightPlan, EnrichedWaypoint } from '@common/plan/enrichedPlan';
import { waypointName } from '../map/waypointName';
import type { ProfileInputPoint } from './verticalProfile';

/** The plan's waypoints as the vertical profile reads them. */
export function profileInputPoints(
  plan: EnrichedFlightPlan,
  airports: readonly AirportSummary[],
): ProfileInputPoint[] {
  // A plan without procedure paths gives an empty map, and if two paths share a `via`, the later
  // one wins.
  const procedures = new Map(plan.procedurePaths?.map(({ via, kind }) => [via, kind]));
  return plan.waypoints.map((waypoint) => {
    const { via, latitude, longitude, constraint = null } = waypoint;
    const procedure = procedures.get(via);
    const elevationFt = fieldElevationFt(waypoint, plan, airports);
    return {
      id: waypointName(waypoint),
      latitude,
      longitude,
      via,
      constraint,
      ...(procedure && { procedure }),
      ...(elevationFt !== undefined && { elevationFt }),
    };
  });
}

/** Of the chosen runway, else of the airport. */
function fieldElevationFt(
  { id, via }: EnrichedWaypoint,
  { runwayEnds }: EnrichedFlightPlan,
  airports: readonly AirportSummary[],
): number | undefined {
  if (via !== 'ADEP' && via !== 'ADES') return undefined;
  const runwayEnd = via === 'ADEP' ? runwayEnds?.departure : runwayEnds?.arrival;
  // `??` lets a runway elevation of 0 stand instead of falling back to the airport.
  return runwayEnd?.elevationFt ?? findAirport(airports, id)?.elevation;
}
