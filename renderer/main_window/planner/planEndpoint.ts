import type { AirportSummary } from '@common/airports/airport';
import type { RouteEndpoint } from '@common/plan/routeResolution';

/** An airport of the list as one end of a plan. */
export function toPlanEndpoint({ icao, name, lat, lon }: AirportSummary): RouteEndpoint {
  return { icao, name, latitude: lat, longitude: lon };
}
