/*
 * Checks how aircraft are filtered, ranked, labelled and found by name, and where the page keys
 * lead. Most tests share one small hangar, whose entries differ just enough to trip one rule each.
 * The filters start from the store's initial state, so a test names only what it changes.
 */
import { testAircraft } from '@app/stores/launch/testAircraft';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { expect, test } from 'vitest';
import {
  type AircraftFilters,
  arrangeAircraft,
  disambiguateAircraftNames,
} from './arrangeAircraft';
import { rowAfterKey } from './rowAfterKey';
import { findByName } from './useAircraftSelection';

/**
 * Type and manufacturer are blank unless given, so a search cannot match by a default. The facts
 * come last and therefore win.
 */
const at = (path: string, name: string, facts = {}) =>
  testAircraft({ path: `Aircraft/${path}.acf`, name, icao: '', manufacturer: '', ...facts });

/**
 * It holds two pairs of one name: the Ospreys share a folder and differ in file, the Terns the
 * other way round. The Swift has no engine and must pass neither engine filter.
 */
const hangar = [
  at('Jets/Osprey/Osprey', 'Osprey 7', { icao: 'OS7', propCount: 0, engineType: 'JET_2SPL' }),
  at('Jets/Osprey/Osprey_F', 'Osprey 7', { icao: 'OS7F', propCount: 2, engineType: 'JET_2SPL' }),
  at('Props/Tern/Tern', 'Tern', { manufacturer: 'Nordfly' }),
  at('Props/Tern old/Tern', 'Tern'),
  at('Heli/Heron/Heron', 'Heron', { isHelicopter: true }),
  at('Gliders/Swift/Swift', 'Swift', { engineCount: 0, engineType: '', propCount: 0 }),
];
const find = (filters: Partial<AircraftFilters>) =>
  arrangeAircraft(hangar, { ...useLaunchStore.getInitialState(), ...filters }).map(({ path }) =>
    path.replace(/^Aircraft\/|\.acf$/g, ''),
  );

test('favourites come first, and then the names', () => {
  // The favourite that is not installed adds no row. The two Ospreys tie in rank and name and keep
  // the order of the hangar.
  expect(find({ favorites: ['Aircraft/Props/Tern/Tern.acf', 'Aircraft/Gone.acf'] })).toEqual([
    'Props/Tern/Tern',
    'Heli/Heron/Heron',
    'Jets/Osprey/Osprey',
    'Jets/Osprey/Osprey_F',
    'Gliders/Swift/Swift',
    'Props/Tern old/Tern',
  ]);
});

test.each<[Partial<AircraftFilters>, string[]]>([
  [{ searchQuery: 'os7f' }, ['Jets/Osprey/Osprey_F']],
  [{ searchQuery: 'ｏｓ７ｆ' }, ['Jets/Osprey/Osprey_F']],
  [{ searchQuery: 'TERN OLD' }, ['Props/Tern old/Tern']],
  [{ searchQuery: 'aircraft/' }, []],
  [{ filterEngineType: 'jet' }, ['Jets/Osprey/Osprey', 'Jets/Osprey/Osprey_F']],
  [{ filterEngineType: 'prop' }, ['Heli/Heron/Heron', 'Props/Tern/Tern', 'Props/Tern old/Tern']],
  [{ filterEngineType: 'jet', searchQuery: '_f' }, ['Jets/Osprey/Osprey_F']],
  [{ filterAircraftType: 'helicopter' }, ['Heli/Heron/Heron']],
  [{ filterCategory: 'Props', filterManufacturer: 'Nordfly' }, ['Props/Tern/Tern']],
  [{ showFavoritesOnly: true }, []],
])('%o leaves %o', (filters, found) => expect(find(filters)).toEqual(found));

test('an exact type or name is found first, then beginnings, and then the favourites', () => {
  const robin = at('R22', 'Robinson R22 Beta', { icao: 'R22' });
  const cirrus = at('SR22', 'Cirrus SR22', { icao: 'SR22' });
  const untyped = at('R22 old', 'Robinson R22');
  const filters = { ...useLaunchStore.getInitialState(), favorites: [cirrus.path] };
  const search = (searchQuery: string) =>
    arrangeAircraft([cirrus, untyped, robin], { ...filters, searchQuery });
  // The type of robin is exact, a word of untyped begins with the query, and cirrus merely
  // contains it, so being a favourite does not help. For '22' all three merely contain it, and the
  // favourite leads.
  expect(search(' r22 ')).toEqual([robin, untyped, cirrus]);
  expect(search('22')).toEqual([cirrus, untyped, robin]);
  expect(findByName([cirrus, robin], 'R22')).toBe(robin);
});

test('keys lead through a long list', () => {
  const from = (key: string) => rowAfterKey(key, 40, 100, 8);
  // A page of 8 moves by 7, from 40 to 33 or 47, so one row stays in sight. Arrow keys are not
  // handled here and give null.
  expect(['Home', 'End', 'PageUp', 'PageDown', 'ArrowDown'].map(from)).toEqual([
    0,
    99,
    33,
    47,
    null,
  ]);
  // 96 + 7 would be 103 and is held at the last row, 99.
  expect(rowAfterKey('PageDown', 96, 100, 8)).toBe(99);
});

test('aircraft of one name are told apart by the first thing that differs', () => {
  // Heron and Swift have names of their own and get no label.
  expect([...disambiguateAircraftNames(hangar).values()]).toEqual([
    'Osprey',
    'Osprey_F',
    'Tern',
    'Tern old',
  ]);
  // Folder and file are the same here, so the path below the first folder has to tell them apart.
  const copies = [at('A/Tern/Tern', 'Tern'), at('B/Tern/Tern', 'Tern')];
  expect([...disambiguateAircraftNames(copies).values()]).toEqual([
    'A/Tern/Tern.acf',
    'B/Tern/Tern.acf',
  ]);
});

test('a link finds a whole name before a part of one', () => {
  const aircraft = [at('a', 'Osprey 7 Max'), at('b', 'Osprey 7')];
  // The other aircraft comes first in the list and contains the query too, so taking the first
  // partial match would fail here.
  expect(findByName(aircraft, 'osprey 7')?.path).toBe('Aircraft/b.acf');
  expect(findByName(aircraft, 'max')?.path).toBe('Aircraft/a.acf');
  expect(findByName(aircraft, 'Tern')).toBeUndefined();
});
