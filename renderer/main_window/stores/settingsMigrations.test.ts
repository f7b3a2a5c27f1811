/*
 * Runs stored settings of several old versions through the joined upgrades of all slices and
 * compares the outcome with today's defaults. Each case names the version under which its settings
 * were stored, which decides the upgrades that apply: those whose `below` is higher. Only the
 * slices that a case needs are given, so most checks look at one slice or at a few of its fields.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from './appSettings';
import { migrateRecord } from './persistence';
import { SETTINGS_MIGRATIONS } from './settingsMigrations';

const migrate = (version: number, stored: object) =>
  migrateRecord(SETTINGS_MIGRATIONS, { ...stored }, version);

// Neither the stored units nor the stored theme may survive, so the defaults spread underneath
// must come out unchanged.
test('what the oldest versions stored gives way to the defaults', () => {
  const migrated = migrate(5, { map: { units: 'metric' }, appearance: { theme: 'pink' } });

  // Slices that no step touches are missing here and filled when the store is restored.
  expect({ ...DEFAULT_SETTINGS, ...migrated }).toEqual(DEFAULT_SETTINGS);
});

test('units lose the choices that have changed, and keep the weight', () => {
  const units = {
    distance: 'km',
    altitude: 'm',
    length: 'm',
    speed: 'kmh',
    verticalSpeed: 'ms',
    weight: 'kg',
    coordinates: 'dms',
    course: 'true',
  };

  // The same units are reset when stored by version 28, all but the weight, and are kept whole
  // when stored by version 44.
  expect(migrate(28, { map: { units } })).toMatchObject({
    map: { units: { ...DEFAULT_SETTINGS.map.units, weight: 'kg' } },
  });
  expect(migrate(44, { map: { units } })).toMatchObject({ map: { units } });
});

test("the strip's settings move out of the appearance, within their limits", () => {
  const migrated = migrate(36, {
    appearance: { fontSize: 'large', flightStripScale: 3, flightStripOpacity: 0.1 },
  });

  // Compared as a whole, so a strip field left behind in the appearance would fail here.
  expect(migrated.appearance).toEqual({ fontSize: 'large' });
  // The scale of 3 is cut to 2 and the opacity of 0.1 raised to 0.3. The taxi map's opacity was
  // not stored and comes out with the strip's value.
  expect(migrated.flightStrip).toEqual({
    ...DEFAULT_SETTINGS.flightStrip,
    scale: 2,
    opacity: 0.3,
    taxiMapOpacity: 0.3,
  });
});

// Orange has a near colour to go to, white is still offered, and green falls back to the default
// magenta.
test.each([
  [38, 'orange', 'red'],
  [38, 'white', 'white'],
  [38, 'green', 'magenta'],
  [41, 'white', 'white'],
])('an own aircraft stored by version %i in %s is %s', (version, stored, shown) => {
  expect(migrate(version, { graphics: { ownshipColor: stored } })).toMatchObject({
    graphics: { ownshipColor: shown },
  });
});

// The last address is none of the program's former ones and has to stay as the pilot typed it.
test.each([
  [
    18,
    'https://tiles.openfreemap.org/styles/bright',
    'https://tiles.openfreemap.org/styles/positron',
  ],
  [
    31,
    'https://basemaps.cartocdn.com/gl/dark-matter-gl-style/style.json',
    'https://tiles.openfreemap.org/styles/dark',
  ],
  [18, 'https://maps.example/style.json', 'https://maps.example/style.json'],
])('a base map stored by version %i is replaced where it is gone: %s', (version, url, replaced) => {
  expect(migrate(version, { map: { mapStyleUrl: url } })).toMatchObject({
    map: { mapStyleUrl: replaced },
  });
});

// A former name counts only for its own format: the label that is replaced for `tfd` is kept for
// `xpe`.
test.each([
  ['xpn', 'Default X-Plane 12 (.fms)', 'X-Plane 11/12 without SID and STAR'],
  ['tfd', 'ToLiss A319/A321/A340', 'TFDi Design 717'],
  ['xpe', 'ToLiss A319/A321/A340', 'ToLiss A319/A321/A340'],
  ['psx', 'My cockpit', 'My cockpit'],
  ['zbo', 'Telvar 737', 'Telvar 737'],
])('a target for SimBrief’s %s that was called %s is called %s', (formatKey, label, name) => {
  // Builds the slice before and after alike, so the label is the only thing that may differ.
  const simbrief = (called: string) => ({
    pilotId: 'ann.b',
    fmsExportTargets: [{ id: '1', formatKey, label: called, folderPath: '/fms' }],
  });
  expect(migrate(52, { simbrief: simbrief(label) })).toMatchObject({ simbrief: simbrief(name) });
});

test('fields that came later are filled in, and those that went are dropped', () => {
  const migrated = migrate(23, {
    graphics: { cityLights: false, taxiwayLightGlow: true, surfaceDetail: 'high' },
    planner: { directLegs: false, defaultAircraftClass: 'jet' },
    launcher: { closeOnLaunch: true },
  });

  expect(migrated.graphics).toEqual({ ...DEFAULT_SETTINGS.graphics, cityLights: false });
  // The step below 51 drops `defaultAircraftClass`, and the one below 52 fills in what is missing
  // around the stored `directLegs`.
  expect(migrated.planner).toEqual({ ...DEFAULT_SETTINGS.planner, directLegs: false });
  expect(migrated.launcher).toEqual({ ...DEFAULT_SETTINGS.launcher, closeOnLaunch: true });
});
