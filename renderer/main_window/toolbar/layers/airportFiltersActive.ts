import { AIRPORT_SURFACE_TYPES, type AirportFilters } from '@app/stores/airportFilters';

/** True when the map leaves out some of the airports. */
export function airportFiltersActive(filters: AirportFilters): boolean {
  const allKinds = filters.showLand && filters.showSeaplane && filters.showHeliport;
  const allSurfaces = filters.surfaceTypes.length === AIRPORT_SURFACE_TYPES.length;
  return (
    !allKinds ||
    !allSurfaces ||
    filters.onlyCustom ||
    filters.onlyWithProcedures ||
    filters.country !== 'all'
  );
}
