/*
 * Picks the ATC facilities that matter to one airport. Each controller is tested by `serves`,
 * duplicates are dropped, and what remains is sorted by role and cut to a maximum. The input list
 * is left as it was.
 */
import { pointInPolygon } from '@common/geo/polygon';
import type { Position } from '@common/geo/position';
import type { AtcController, AtcRole } from '@common/nav/atc';

const MAX_CONTROLLERS = 12;
/**
 * Equal numbers mix app and tracon, which are then ordered by name.
 */
const ROLE_ORDER: Record<AtcRole, number> = { del: 0, gnd: 1, twr: 2, app: 3, tracon: 3, ctr: 4 };
/** In these regions one letter names the whole country. */
const ONE_LETTER_REGIONS = ['K', 'C', 'Y'];

/** The facilities that serve an airport, from the ground up. */
export function selectAtcForAirport(
  controllers: readonly AtcController[],
  icao: string,
  latitude: number,
  longitude: number,
): AtcController[] {
  const airport = icao.trim().toUpperCase();
  const serving = new Map<string, AtcController>();
  for (const controller of controllers) {
    const key = [controller.facilityId, controller.role, controller.name].join('/');
    if (!serving.has(key) && serves(controller, airport, { latitude, longitude })) {
      serving.set(key, controller);
    }
  }
  // Sorting comes before the cut, so a long list loses its centres first.
  return [...serving.values()]
    .sort((a, b) => ROLE_ORDER[a.role] - ROLE_ORDER[b.role] || a.name.localeCompare(b.name))
    .slice(0, MAX_CONTROLLERS);
}

function serves(controller: AtcController, airport: string, position: Position): boolean {
  const facility = controller.facilityId.toUpperCase();
  if (facility === airport || controller.icaos.includes(airport)) return true;
  // Known airspaces decide alone: a centre whose polygons miss the airport doesn't fall back on
  // its region. Altitude limits play no part.
  if (controller.airspaces.length > 0) {
    return controller.airspaces.some(({ polygon }) =>
      pointInPolygon([position.longitude, position.latitude], polygon),
    );
  }
  return controller.role === 'ctr' && sharesRegion(facility, airport);
}

function sharesRegion(facility: string, airport: string): boolean {
  const [letter = ''] = airport;
  const length = ONE_LETTER_REGIONS.includes(letter) ? 1 : 2;
  return facility.slice(0, length) === airport.slice(0, length);
}
