/*
 * Describes the stored airport filters and derives their type and defaults from the one schema.
 * Each field has its own fallback, so a damaged value doesn't cost the pilot the other filters.
 */
import type { AirportSurface } from '@common/airports/airport';
import { z } from 'zod';
import { storedRecord } from './storedValues';

export const AIRPORT_SURFACE_TYPES: readonly AirportSurface[] = [
  'paved',
  'unpaved',
  'water',
  'other',
];

/** Which airports the map shows. */
export const airportFilters = storedRecord({
  showLand: z.boolean().catch(true),
  showSeaplane: z.boolean().catch(true),
  showHeliport: z.boolean().catch(true),
  /** Only airports from Custom Scenery. */
  onlyCustom: z.boolean().catch(false),
  surfaceTypes: z.array(z.enum(AIRPORT_SURFACE_TYPES)).catch([...AIRPORT_SURFACE_TYPES]),
  /** "all", or one country. */
  country: z.string().catch('all'),
  onlyWithProcedures: z.boolean().catch(false),
});

export type AirportFilters = z.infer<typeof airportFilters>;

/**
 * An empty record makes every field fall back, so the defaults are written down only once, in the
 * schema.
 */
export const DEFAULT_AIRPORT_FILTERS: AirportFilters = airportFilters.parse({});
