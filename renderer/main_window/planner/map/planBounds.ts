import { lineBounds } from '@app/map/lines/lineBounds';
import { routeLine } from '@app/map/lines/routeLine';
import type { LonLat } from '@common/geo/position';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';

/** The corners of the box around a plan and its alternate. */
export function planBounds({
  waypoints,
  alternate,
}: Pick<EnrichedFlightPlan, 'waypoints' | 'alternate'>): [LonLat, LonLat] | null {
  const places = [...waypoints, ...(alternate ? [alternate] : [])].filter(
    ({ latitude, longitude }) => Math.abs(latitude) <= 90 && Number.isFinite(longitude),
  );
  // Great circles bulge toward the poles, out of the box around their ends.
  return lineBounds(routeLine(places));
}
