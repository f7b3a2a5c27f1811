import type { StartPosition } from '@app/stores/startPosition';
import type { GuidanceRoute } from '@common/app/flightStrip';
import { isSamePoint } from './buildGuidanceRoute';

/** Names the stand of a route, and tells it from others of that name. */
export const routeGate = (
  start: StartPosition | null,
): Pick<GuidanceRoute, 'gateName' | 'gatePlace'> =>
  start
    ? {
        gateName: start.name,
        gatePlace: { latitude: start.latitude, longitude: start.longitude },
      }
    : { gateName: null };

export const isRouteGate = (
  { icao, gateName, gatePlace }: GuidanceRoute,
  start: StartPosition,
): boolean =>
  start.airport.toUpperCase() === icao.toUpperCase() &&
  start.name === gateName &&
  (gatePlace === undefined || isSamePoint(gatePlace, start));
