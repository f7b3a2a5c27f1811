import type { AirportSurface } from '@common/airports/airport';

export const AIRPORT_SURFACE_TYPES: readonly AirportSurface[] = [
  'paved',
  'unpaved',
  'water',
  'other',
];

/** Which airports the map shows. */
export interface AirportFilters {
  showLand: boolean;
  showSeaplane: boolean;
  showHeliport: boolean;
  /** Only airports from Custom Scenery. */
  onlyCustom: boolean;
  surfaceTypes: AirportSurface[];
  /** "all", or one country. */
  country: string;
  onlyWithProcedures: boolean;
}

export const DEFAULT_AIRPORT_FILTERS: AirportFilters = {
  showLand: true,
  showSeaplane: true,
  showHeliport: true,
  onlyCustom: false,
  surfaceTypes: [...AIRPORT_SURFACE_TYPES],
  country: 'all',
  onlyWithProcedures: false,
};
