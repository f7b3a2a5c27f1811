import type { AirportStartupLocation } from '@common/airports/airportData';

/** The same for every pilot, whatever the system's language. */
const nameOrder = new Intl.Collator('en');

/** X-Plane numbers the stands of an airport by name, equal names from south to north. */
export function startLocationXPlaneIndexes(
  locations: readonly Pick<AirportStartupLocation, 'name' | 'latitude'>[],
): number[] {
  const indexes = new Array<number>(locations.length);
  [...locations.entries()]
    .sort(([, a], [, b]) => nameOrder.compare(a.name, b.name) || a.latitude - b.latitude)
    .forEach(([place], xplaneIndex) => {
      indexes[place] = xplaneIndex;
    });
  return indexes;
}

/** X-Plane's name for a start on a runway or a helipad, which has but one end. */
export const runwayXPlaneIndex = (startRow: number, endIndex = 0): string =>
  `${startRow}_${endIndex}`;
