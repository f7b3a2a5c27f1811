import type { TaxiDirection } from '@common/app/flightStrip';
import type { LoadedEndpoint } from '@common/plan/sharedPlan';
import type { TaxiRouteFields } from '../useTaxiRouteStore';

export interface PlanRunway {
  direction: TaxiDirection;
  runway: string;
}

/** The runway that the flight plan uses at an airport, if it has one of that name. */
export function planRunwayForAirport(
  icao: string,
  plan: { departure: LoadedEndpoint | null; arrival: LoadedEndpoint | null },
  runwayEnds: readonly string[],
): PlanRunway | null {
  for (const direction of ['departure', 'arrival'] as const) {
    const end = plan[direction];
    if (end?.icao.toUpperCase() !== icao.toUpperCase() || !end.runway) continue;
    return runwayEnds.includes(end.runway) ? { direction, runway: end.runway } : null;
  }
  return null;
}

export const isRouteDrawn = ({
  networkNodeIds,
  waypoints,
}: Pick<TaxiRouteFields, 'networkNodeIds' | 'waypoints'>): boolean =>
  networkNodeIds.length > 0 || waypoints.length > 0;

/** A route that the pilot made is never replaced. */
export const shouldAutoRoute = (
  route: TaxiRouteFields,
  { direction, runway }: PlanRunway,
): boolean =>
  !isRouteDrawn(route) ||
  (route.source === 'auto' && (route.direction !== direction || route.selectedRunway !== runway));
