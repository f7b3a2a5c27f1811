import type { Position } from '@common/geo/position';
import type { RouteResolution } from '@common/plan/routeResolution';

/** The way from airport to airport over every point that is known; empty without both airports. */
export function routePoints(
  departure: Position | null,
  arrival: Position | null,
  { enriched }: Pick<RouteResolution, 'enriched'>,
): Position[] {
  if (!departure || !arrival) return [];
  const found = enriched.waypoints.filter(
    (waypoint) =>
      waypoint.found && Number.isFinite(waypoint.latitude) && Number.isFinite(waypoint.longitude),
  );
  return [departure, ...found, arrival].map(({ latitude, longitude }) => ({ latitude, longitude }));
}
