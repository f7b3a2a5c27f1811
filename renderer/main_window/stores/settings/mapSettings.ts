/*
 * Keeps the base map, the pilot's own map styles, the units and the reference labels. Most of the
 * code brings old records up to date: base maps that were withdrawn are swapped by address, and
 * units are reset or derived from each other. The actions keep the list of own styles free of
 * repeated addresses and the chosen map in step with it.
 */
import { DEFAULT_UNITS, unitSettings } from '@app/units/unitSettings';
import { DEFAULT_MAP_STYLE_URL, MAP_SERVICES } from '@common/settings/mapStyles';
import { z } from 'zod';
import { asRecord, type StoredRecord } from '../persistence';
import { settingsSlice } from '../settingsSlice';
import { storedList, storedRecord } from '../storedValues';
import { validateMapStyleUrl } from './mapStyleUrl';
import { DEFAULT_REFERENCE_LABELS, referenceLabelSettings } from './referenceLabels';

const userMapStyle = z.object({ id: z.string(), name: z.string().optional(), url: z.string() });

const schema = storedRecord({
  navDataRadiusNm: z.number().catch(100),
  /** Seconds. */
  vatsimRefreshInterval: z.number().catch(15),
  mapStyleUrl: z.string().catch(DEFAULT_MAP_STYLE_URL),
  userMapStyles: storedList(userMapStyle),
  idleOrbitEnabled: z.boolean().catch(false),
  referenceLabels: referenceLabelSettings,
  units: unitSettings,
});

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
/**
 * Partly turns the table above round, so a record from below version 19 passes through both: Open
 * Free Map's bright becomes Carto's Positron, then Open Free Map's positron.
 */
const REPLACED_BY_OPEN_FREE_MAP = {
  [CARTO_DARK_MATTER]: `${OPEN_FREE_MAP}/dark`,
  [CARTO_POSITRON]: `${OPEN_FREE_MAP}/positron`,
};

/**
 * An address that is not in the table stays. A missing one is looked up as 'undefined', finds
 * nothing and stays missing, which the schema then fills.
 */
const replaceMapStyle = (replacements: Record<string, string>) => (map: StoredRecord) => ({
  ...map,
  mapStyleUrl: replacements[String(map.mapStyleUrl)] ?? map.mapStyleUrl,
});

/** The units that the pilot has chosen stay only where the choices have not changed. */
function resetUnits(map: StoredRecord): StoredRecord {
  // The defaults fill in whichever of the three the record lacks. For these records two of them
  // are overwritten later: the step below 30 sets the course to 'magnetic', and the one below 45
  // takes the length from the altitude, which was just reset.
  const { weight, course, length } = { ...DEFAULT_UNITS, ...asRecord(map.units) };
  return { ...map, units: { ...DEFAULT_UNITS, weight, course, length } };
}

/**
 * A record without units is left as it is rather than given a partial set.
 */
const editUnits = (change: (units: StoredRecord) => StoredRecord) => (map: StoredRecord) =>
  'units' in map ? { ...map, units: change(asRecord(map.units)) } : map;

/**
 * The order of the steps counts, as later ones build on the results of earlier ones. In the step
 * below 20 the empty list stands before the stored values, so it only fills a gap; the fields set
 * in other steps stand last and win.
 */
export const mapSettings = settingsSlice({
  schema,
  upgrades: [
    { below: 6, change: () => schema.parse({}) },
    { below: 7, change: (map) => ({ ...map, units: DEFAULT_UNITS }) },
    { below: 12, change: (map) => ({ ...map, idleOrbitEnabled: false }) },
    { below: 19, change: replaceMapStyle(REPLACED_BY_CARTO_POSITRON) },
    { below: 20, change: (map) => ({ userMapStyles: [], ...map }) },
    { below: 29, change: resetUnits },
    { below: 30, change: editUnits((units) => ({ ...units, course: 'magnetic' })) },
    { below: 32, change: replaceMapStyle(REPLACED_BY_OPEN_FREE_MAP) },
    { below: 36, change: (map) => ({ ...map, referenceLabels: DEFAULT_REFERENCE_LABELS }) },
    { below: 45, change: editUnits((units) => ({ ...units, length: units.altitude ?? 'ft' })) },
  ],
  actions: (change) => ({
    updateMapSettings: change,
    /** Ignores a style whose address is of no use or is there already. */
    addUserMapStyle: (style: z.infer<typeof userMapStyle>) =>
      change(({ userMapStyles }) => {
        // Compared by address, so the same style under another id or name is not added twice.
        const isKnown = userMapStyles.some(({ url }) => url === style.url);
        // The validation answers null when it has no objection; an empty change leaves the list
        // alone.
        if (isKnown || validateMapStyleUrl(style.url) !== null) return {};
        return { userMapStyles: [...userMapStyles, style] };
      }),
    removeUserMapStyle: (id: string) =>
      change(({ userMapStyles, mapStyleUrl }) => {
        // The entry itself is needed, not just its id, because the chosen map is known by its
        // address.
        const removed = userMapStyles.find((style) => style.id === id);
        if (!removed) return {};
        // Both fields change together, so a map that showed the removed style goes straight to the
        // default one. Another chosen map stays.
        return {
          userMapStyles: userMapStyles.filter((style) => style !== removed),
          mapStyleUrl: mapStyleUrl === removed.url ? DEFAULT_MAP_STYLE_URL : mapStyleUrl,
        };
      }),
  }),
});
