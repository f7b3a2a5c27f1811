import type { NavInfo } from '@app/stores/navInfo';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';

/** Degrees within which two places of one name are the same. */
const SAME_PLACE_DEG = 0.01;

/** At what altitude the plan passes a place; null where it does not. */
export function planAltitudeAt(
  { id, latitude, longitude, routeIndex }: NavInfo,
  waypoints: EnrichedFlightPlan['waypoints'],
  altitudesFt: readonly number[],
): number | null {
  const index =
    routeIndex ??
    waypoints.findIndex(
      (waypoint) =>
        waypoint.id === id &&
        Math.abs(waypoint.latitude - latitude) <= SAME_PLACE_DEG &&
        Math.abs(waypoint.longitude - longitude) <= SAME_PLACE_DEG,
    );
  const altitudeFt = altitudesFt[index];
  return altitudeFt !== undefined && Number.isFinite(altitudeFt) ? altitudeFt : null;
}
