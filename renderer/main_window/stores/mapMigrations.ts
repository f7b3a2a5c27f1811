/*
 * Brings map settings stored by earlier versions into the present form, as a list of steps that
 * each turn one record into a new one. Two helpers build most of them: one lays stored values over
 * defaults, so that what the user had wins, and the other applies a change to a nested record and
 * skips it where that is missing. They combine where a nested record gains a field, as
 * `routingNetwork` does in `layerVisibility`.
 */
import { AIRCRAFT_CLASSES } from '@common/settings/aircraftClasses';
import { AIRPORT_SURFACE_TYPES, DEFAULT_AIRPORT_FILTERS } from './airportFilters';
import { asRecord, type MigrationStep, type StoredRecord } from './persistence';

/**
 * Equal to the `below` of the last step, so the two have to rise together.
 */
export const MAP_VERSION = 19;

type Change = MigrationStep['change'];

/** Gives the record the fields that it lacks. */
const fill =
  (fields: StoredRecord): Change =>
  (stored) => ({ ...fields, ...stored });

/** Changes a record within the stored one. A missing one is left to its defaults. */
const edit =
  (field: string, change: Change): Change =>
  (stored) =>
    field in stored ? { ...stored, [field]: change(asRecord(stored[field])) } : stored;

/** VORs, NDBs and DMEs once had a switch each. */
const joinNavaidSwitches: Change = ({ vors, ndbs, dmes, ils, airspaces, airwaysMode }) => ({
  navaids: Boolean(vors || ndbs || (dmes ?? true)),
  ils: ils ?? true,
  airspaces: airspaces ?? true,
  airwaysMode: airwaysMode ?? 'off',
});

/**
 * Naming the four old switches keeps them out of `filters`; the rest goes over the defaults.
 */
const dropOldFilters: Change = ({
  onlyWithIata: _iata,
  showPaved: _paved,
  showUnpaved: _unpaved,
  minRunways: _runways,
  ...filters
}) => ({ ...DEFAULT_AIRPORT_FILTERS, ...filters });

/**
 * Sorted by rising `below`. A new step belongs at the end, as the earlier ones describe records
 * that are already stored.
 */
export const MAP_MIGRATIONS: readonly MigrationStep[] = [
  { from: 1, below: 2, change: edit('navVisibility', joinNavaidSwitches) },
  { below: 3, change: (stored) => ({ ...stored, airportFilters: DEFAULT_AIRPORT_FILTERS }) },
  { below: 4, change: edit('airportFilters', dropOldFilters) },
  {
    below: 6,
    change: edit('airportFilters', (filters) => ({
      ...DEFAULT_AIRPORT_FILTERS,
      ...filters,
      surfaceTypes: filters.surfaceTypes ?? [...AIRPORT_SURFACE_TYPES],
      country: filters.country || 'all',
    })),
  },
  {
    below: 7,
    // The first two fields give way to stored values, whereas the duration comes after the spread,
    // so that a stored 0 or null also becomes 2.
    change: (stored) => ({
      rangeRingsEnabled: false,
      rangeRingsCategories: [...AIRCRAFT_CLASSES],
      ...stored,
      rangeRingsDuration: stored.rangeRingsDuration || 2,
    }),
  },
  { below: 8, change: fill({ flightStripPosition: null }) },
  { below: 9, change: fill({ terrainShadingEnabled: true }) },
  { below: 10, change: fill({ terrain3dEnabled: true }) },
  { below: 11, change: edit('layerVisibility', fill({ routingNetwork: false })) },
  { below: 12, change: ({ dayNightEnabled: _dropped, ...stored }) => stored },
  { below: 13, change: fill({ flightTrailEnabled: true }) },
  { below: 14, change: fill({ landingCardPosition: null }) },
  { below: 15, change: fill({ profileStripOpen: true }) },
  { below: 16, change: fill({ profileStripPosition: null }) },
  { below: 17, change: edit('navVisibility', fill({ natTracks: false })) },
  { below: 18, change: edit('airportFilters', fill({ onlyWithProcedures: false })) },
  { below: 19, change: fill({ mapTiltEnabled: true, saveGpuWhileFlying: true }) },
];
