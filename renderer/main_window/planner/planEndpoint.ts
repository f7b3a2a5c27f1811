import type { AirportSummary } from '@common/airports/airport';
import type { RouteEndpoint } from '@common/plan/routeResolution';

/** An airport of the list as one end of a plan. */
export function toPlanEndpoint({ icao, name, latitude, longitude }: AirportSummary): RouteEndpoint {
  return { icao, name, latitude, longitude };
}
