import { MAP_SERVICES } from '@common/settings/mapStyles';
import {
  clampStripOpacity,
  clampStripScale,
  normalizeStripOrder,
} from '../settings/flightStripReadouts';
import { isOwnshipColor } from '../settings/ownshipStyle';
import { type AppSettings, DEFAULT_SETTINGS, DEFAULT_UNITS } from './appSettings';
import { asRecord, type MigrationStep, type StoredRecord } from './persistence';

export const SETTINGS_VERSION = 52;

type Slice = keyof AppSettings;
type Change = MigrationStep['change'];

const OPEN_FREE_MAP = `${MAP_SERVICES.openFreeMap}/styles`;
const CARTO = `${MAP_SERVICES.carto}/gl`;
const CARTO_DARK_MATTER = `${CARTO}/dark-matter-gl-style/style.json`;
const CARTO_POSITRON = `${CARTO}/positron-gl-style/style.json`;
const CARTO_VOYAGER = `${CARTO}/voyager-gl-style/style.json`;

/** The base maps that are no longer offered, and what stands in for them. */
const REPLACED_BY_CARTO_POSITRON = {
  [`${OPEN_FREE_MAP}/bright`]: CARTO_POSITRON,
  [`${OPEN_FREE_MAP}/positron`]: CARTO_POSITRON,
  [CARTO_VOYAGER]: CARTO_POSITRON,
};
const REPLACED_BY_OPEN_FREE_MAP = {
  [CARTO_DARK_MATTER]: `${OPEN_FREE_MAP}/dark`,
  [CARTO_POSITRON]: `${OPEN_FREE_MAP}/positron`,
};

/** Changes one slice of the stored record. */
const edit =
  (slice: Slice, change: (stored: StoredRecord) => StoredRecord): Change =>
  (stored) => ({ ...stored, [slice]: change(asRecord(stored[slice])) });

/** Sets some fields of a slice, whatever is stored. */
const set = (slice: Slice, fields: StoredRecord) =>
  edit(slice, (stored) => ({ ...stored, ...fields }));

const reset = (slice: Slice) => edit(slice, () => ({ ...DEFAULT_SETTINGS[slice] }));

const filled = (slice: Slice, stored: StoredRecord): StoredRecord => ({
  ...DEFAULT_SETTINGS[slice],
  ...stored,
});

/** Gives a slice the fields that it lacks, and then changes what `change` says. */
const fill = (slice: Slice, change: (stored: StoredRecord) => StoredRecord = (stored) => stored) =>
  edit(slice, (stored) => change(filled(slice, stored)));

const without = (stored: StoredRecord, ...fields: string[]): StoredRecord =>
  Object.fromEntries(Object.entries(stored).filter(([field]) => !fields.includes(field)));

const replaceMapStyle = (replacements: Record<string, string>) =>
  edit('map', (map) => ({
    ...map,
    mapStyleUrl: replacements[String(map.mapStyleUrl)] ?? map.mapStyleUrl,
  }));

/** The strip's settings once stood among those of the appearance. */
const moveStripSettings: Change = (stored) => {
  const appearance = asRecord(stored.appearance);
  return {
    ...stored,
    appearance: without(appearance, 'flightStripScale', 'flightStripOpacity'),
    flightStrip: {
      ...DEFAULT_SETTINGS.flightStrip,
      scale: clampStripScale(appearance.flightStripScale),
      opacity: clampStripOpacity(appearance.flightStripOpacity),
    },
  };
};

/** The units that the pilot has chosen stay only where the choices have not changed. */
const resetUnits = (map: StoredRecord): StoredRecord => {
  const { weight, course, length } = { ...DEFAULT_UNITS, ...asRecord(map.units) };
  return { ...map, units: { ...DEFAULT_UNITS, weight, course, length } };
};

const editUnits = (change: (units: StoredRecord) => StoredRecord) =>
  edit('map', (map) => ('units' in map ? { ...map, units: change(asRecord(map.units)) } : map));

export const SETTINGS_MIGRATIONS: readonly MigrationStep[] = [
  {
    below: 6,
    change: () => ({
      map: DEFAULT_SETTINGS.map,
      simbrief: DEFAULT_SETTINGS.simbrief,
      appearance: DEFAULT_SETTINGS.appearance,
    }),
  },
  { below: 7, change: set('map', { units: DEFAULT_UNITS }) },
  { below: 8, change: reset('simbrief') },
  { below: 9, change: reset('appearance') },
  { below: 11, change: reset('launcher') },
  { below: 12, change: set('map', { idleOrbitEnabled: false }) },
  { below: 13, change: set('appearance', { zoomLevel: 1 }) },
  { below: 14, change: set('launcher', { customLaunchArgs: [] }) },
  { below: 15, change: set('appearance', { debugOverlay: false }) },
  { below: 16, change: reset('graphics') },
  { below: 17, change: fill('graphics') },
  { below: 18, change: reset('support') },
  { below: 19, change: replaceMapStyle(REPLACED_BY_CARTO_POSITRON) },
  { below: 20, change: edit('map', (map) => ({ userMapStyles: [], ...map })) },
  { below: 21, change: set('simbrief', { fmsExportTargets: [] }) },
  { below: 22, change: reset('airports') },
  { below: 24, change: edit('graphics', (graphics) => without(graphics, 'taxiwayLightGlow')) },
  { below: 25, change: fill('graphics') },
  { below: 26, change: fill('flights') },
  { below: 27, change: fill('graphics') },
  { below: 28, change: fill('appearance') },
  { below: 29, change: edit('map', resetUnits) },
  { below: 30, change: editUnits((units) => ({ ...units, course: 'magnetic' })) },
  { below: 31, change: set('appearance', { flightStripScale: 1 }) },
  { below: 32, change: replaceMapStyle(REPLACED_BY_OPEN_FREE_MAP) },
  { below: 33, change: set('appearance', { flightStripOpacity: 1 }) },
  { below: 34, change: reset('desktop') },
  { below: 35, change: fill('graphics', (graphics) => without(graphics, 'surfaceDetail')) },
  { below: 36, change: set('map', { referenceLabels: DEFAULT_SETTINGS.map.referenceLabels }) },
  { below: 37, change: moveStripSettings },
  { below: 38, change: fill('graphics') },
  {
    below: 39,
    change: fill('graphics', (graphics) => {
      const isKnown = isOwnshipColor(graphics.ownshipColor) || graphics.ownshipColor === 'orange';
      return isKnown
        ? graphics
        : { ...graphics, ownshipColor: DEFAULT_SETTINGS.graphics.ownshipColor };
    }),
  },
  {
    below: 40,
    change: fill('flightStrip', (strip) => ({ ...strip, order: normalizeStripOrder(strip.order) })),
  },
  {
    below: 41,
    change: fill('graphics', (graphics) =>
      graphics.ownshipColor === 'orange' ? { ...graphics, ownshipColor: 'red' } : graphics,
    ),
  },
  { below: 42, change: fill('launcher') },
  { below: 43, change: set('flightStrip', { wheelAdjust: true }) },
  { below: 44, change: set('launcher', { launchEnv: [] }) },
  { below: 45, change: editUnits((units) => ({ ...units, length: units.altitude ?? 'ft' })) },
  {
    below: 46,
    change: fill('graphics', (graphics) => ({ ...graphics, networkTrafficColor: 'network' })),
  },
  {
    below: 47,
    change: fill('flightStrip', (strip) => ({
      ...strip,
      taxiMapOpacity: clampStripOpacity(strip.opacity),
      flightMapOnTakeoff: false,
    })),
  },
  { below: 48, change: fill('planner') },
  { below: 49, change: fill('planner') },
  { below: 50, change: fill('planner') },
  { below: 51, change: fill('planner', (planner) => without(planner, 'defaultAircraftClass')) },
  { below: 52, change: fill('planner') },
];
