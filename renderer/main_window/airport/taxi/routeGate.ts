import type { StartPosition } from '@app/stores/startPosition';
import type { StandCode } from '@common/airports/airport';
import { normalizeStandSize } from '@common/airports/standCodes';
import type { GuidanceRoute } from '@common/app/flightStrip';
import { isSamePoint } from './buildGuidanceRoute';
import type { StandPlace } from './snapToNetwork';
import type { TaxiField } from './taxiField';

type RouteGate = Pick<GuidanceRoute, 'gateName' | 'gatePlace'>;

/** Names the stand of a route, and tells it from others of that name. */
export const routeGate = (start: StartPosition | null): RouteGate =>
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

/**
 * Where a route's stand lies, and the largest aircraft that it takes: taxiways have to be wide enough
 * for that one.
 */
export function routeStand(
  { startupLocations }: Pick<TaxiField, 'startupLocations'>,
  { gateName, gatePlace }: RouteGate,
): { place: StandPlace | null; sizeCode: StandCode | null } {
  const stand = startupLocations.find((stand) =>
    gatePlace ? isSamePoint(gatePlace, stand) : stand.name === gateName,
  );
  return {
    place: stand ?? gatePlace ?? null,
    sizeCode: normalizeStandSize(stand?.icaoWidthCode) ?? null,
  };
}
