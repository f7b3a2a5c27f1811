import type { AirportSummary } from '@common/airports/airport';
import type { EnrichedFlightPlan, EnrichedWaypoint } from '@common/plan/enrichedPlan';
import type { ClassGradients } from '../performance/performanceProfile';
import { profileInputPoints } from './profileInputPoints';
import {
  computeVerticalProfile,
  cumulativeDistancesNm,
  type FlightStage,
  type VerticalProfile,
} from './verticalProfile';

interface ProfileBasis {
  airports: readonly AirportSummary[];
  cruiseFt: number;
  gradients: ClassGradients;
}

/** A plan from the side: as it was briefed, else as the planner works it out. */
export function planProfile(
  plan: EnrichedFlightPlan,
  { airports, cruiseFt, gradients }: ProfileBasis,
): VerticalProfile {
  return plan.waypoints.some(({ stage }) => stage)
    ? briefedProfile(plan.waypoints)
    : computeVerticalProfile(profileInputPoints(plan, airports), cruiseFt, gradients);
}

const isAirport = ({ via }: EnrichedWaypoint) => via === 'ADEP' || via === 'ADES';

/** The altitudes that a briefing gives for its fixes, with the steps of a long cruise. */
export function briefedProfile(waypoints: readonly EnrichedWaypoint[]): VerticalProfile {
  const distancesNm = cumulativeDistancesNm(waypoints);
  // The climb ends at the last fix that belongs to it, and so does the cruise.
  const lastOf = (stage: FlightStage, next: FlightStage) =>
    waypoints.findLastIndex(
      (waypoint, index) => waypoint.stage === stage && waypoints[index + 1]?.stage === next,
    );
  const topOfClimb = lastOf('CLB', 'CRZ');
  const topOfDescent = lastOf('CRZ', 'DSC');
  // Some fixes may have none.
  const altitudesFt = waypoints.map((waypoint) =>
    waypoint.altitude > 0 || isAirport(waypoint) ? waypoint.altitude : Number.NaN,
  );
  const points = waypoints.map(({ id, latitude, longitude, stage = 'CRZ' }, index) => ({
    latitude,
    longitude,
    distanceNm: distancesNm[index] ?? 0,
    altitudeFt: altitudesFt[index] ?? 0,
    ident: id,
    stage,
    isTopOfClimb: index === topOfClimb,
    isTopOfDescent: index === topOfDescent,
    waypointIndex: index,
  }));
  return {
    points: points.filter(({ altitudeFt }) => !Number.isNaN(altitudeFt)),
    altitudesFt,
    distancesNm,
    tocDistanceNm: distancesNm[topOfClimb] ?? null,
    todDistanceNm: distancesNm[topOfDescent] ?? null,
    totalDistanceNm: distancesNm.at(-1) ?? 0,
    cruiseReached: true,
    errors: [],
  };
}
