/*
 * Checks how a type designator leads to built-in figures, an aircraft class, a list to pick from
 * and the aircraft of a plan. Records of scanned aircraft are built from defaults plus the few
 * fields that a case needs. The lookups run against the real built-in table, so expected names,
 * figures and counts change with that table. Designators are often given in lower case or with
 * spaces, because the code under test has to normalise them first.
 */
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { expect, test } from 'vitest';
import { builtinPerformance, gradientsFromProfile } from './performanceProfile';
import {
  aircraftClassOf,
  classForPlan,
  listPlannerAircraft,
  resolvePlanAircraft,
  searchPlannerAircraft,
} from './plannerAircraft';

/**
 * A full record with one engine, no type and empty tanks. The given fields are spread last, so
 * they win over these defaults.
 */
const aircraft = (fields: Partial<ScannedAircraft>): ScannedAircraft => ({
  path: '',
  name: 'Aircraft',
  icao: '',
  description: '',
  manufacturer: '',
  studio: '',
  author: '',
  version: '',
  tailNumber: '',
  emptyWeight: 0,
  maxWeight: 0,
  maxFuel: 0,
  tankNames: [],
  tankRatios: [],
  tankIndices: [],
  payloadStations: [],
  isHelicopter: false,
  engineCount: 1,
  engineType: '',
  propCount: 0,
  vneKts: 0,
  vnoKts: 0,
  previewImage: null,
  thumbnailImage: null,
  liveries: [],
  xplaneVersion: null,
  ...fields,
});

test('built-in figures are found by type, and give the gradients of climb and descent', () => {
  // The spaces and small letters must not matter, as the lookup normalises the type before it
  // reads the map.
  const entry = builtinPerformance(' a320 ');
  expect(entry?.profile).toMatchObject({ name: 'Airbus A320', aircraftType: 'A320' });
  // Feet per nautical mile come from the vertical speed times 60, divided by the true airspeed.
  // The guard before it satisfies the compiler, since the entry can be null.
  expect(entry && gradientsFromProfile(entry.profile).climbFtPerNm).toBeCloseTo(253.3, 1);
  // A type outside the table gives null, not the figures of a related type.
  expect(builtinPerformance('B38M')).toBeNull();
});

// The rows pin down which fact wins. A B738 is a jet even with piston engines and propellers in
// its record, and a helicopter is a prop even with a jet engine type. A turbine counts as a
// turboprop with propellers and as a jet without, and having no engine at all gives prop.
test.each([
  [{ icao: 'b738', propCount: 2, engineType: 'RCP_CRB' }, 'jet'],
  [{ isHelicopter: true, engineType: 'JET_1SP' }, 'prop'],
  [{ engineType: 'TRB_FRE', propCount: 2 }, 'turboprop'],
  [{ engineType: 'TRB_FRE', propCount: 0 }, 'jet'],
  [{ engineType: 'RCP_INJ', propCount: 0 }, 'prop'],
  [{ engineType: 'ELE', propCount: 1 }, 'prop'],
  [{ engineType: '', propCount: 0 }, 'jet'],
  [{ engineCount: 0, engineType: '', propCount: 0 }, 'prop'],
])('an aircraft with %j is a %s', (fields, expected) => {
  expect(aircraftClassOf(aircraft(fields))).toBe(expected);
});

test('the class of a plan follows the set-up of the same type, else what the simulator says', () => {
  // The trailing space and small letters check that both designators are normalised before they
  // are compared.
  const baron = aircraft({ icao: 'be58 ', engineType: 'RCP_INJ', propCount: 2 });
  expect(classForPlan({ icao: 'BE58' }, baron, 'airliner')).toBe('prop');
  // The set-up is of another type here, so its piston engines say nothing about a C750 and the
  // simulator's category decides. Without a category the answer falls back to jet.
  expect(classForPlan({ icao: 'C750' }, baron, 'ga')).toBe('prop');
  expect(classForPlan({ icao: 'C750' }, baron, null)).toBe('jet');
  // A type with built-in figures stays a jet, whatever category the simulator reports.
  expect(classForPlan({ icao: 'A320' }, baron, 'ga')).toBe('jet');
});

test('each type is offered once, installed ones first, and the best match is found first', () => {
  // Two records share B738 in different case and must become one entry, and the record without a
  // type must vanish. That leaves two installed types.
  const offered = listPlannerAircraft([
    aircraft({ name: 'Telvar', icao: 'B738' }),
    aircraft({ name: 'Boeing 737', icao: 'b738', maxFuel: 46_000 }),
    aircraft({ name: 'No type' }),
    aircraft({ name: 'A 73 by name', icao: 'C172' }),
  ]);
  // Two installed types plus 15 that are offered without being installed. B738 is not counted a
  // second time among the latter.
  expect(offered).toHaveLength(2 + 15);
  // A tank size of 0 means unknown and becomes null, while the 46,000 lb of the B738 is kept.
  expect(offered.slice(0, 2)).toMatchObject([
    { icao: 'C172', hasProfile: false, usableFuelLbs: null },
    { icao: 'B738', name: 'Boeing 737', installed: true, hasProfile: true, usableFuelLbs: 46_000 },
  ]);
  // C172 leads the offered list but has 73 just in its name, so it drops behind the types with 73
  // in their designator. Among those the installed B738 comes first.
  const found = searchPlannerAircraft(offered, ' 73 ').map(({ icao }) => icao);
  expect(found).toEqual(['B738', 'B737', 'B739', 'C172']);
  expect(searchPlannerAircraft(offered, 'b739')[0]?.icao).toBe('B739');
  // Full-width characters, as some input methods type them, have to find the same type.
  expect(searchPlannerAircraft(offered, 'Ｂ７３９')[0]?.icao).toBe('B739');
});

test('a plan is for the aircraft that was picked, else the one that flies, else the one set up', () => {
  const setup = aircraft({ name: 'Skyhawk', icao: 'C172', maxFuel: 318 });
  // The fuel of 1 lb is deliberately odd, so that a result filled in from another source would
  // show.
  const picked = { icao: 'A320', name: 'Mine', usableFuelLbs: 1, origin: 'plan' } as const;
  expect(resolvePlanAircraft(picked, 'B738', setup)).toEqual(picked);
  // The set-up is a C172, so neither its name nor its 318 lb tanks may be used for the B738 that
  // flies. The name comes from the built-in figures.
  expect(resolvePlanAircraft(null, ' b738', setup)).toEqual({
    icao: 'B738',
    name: 'Boeing 737-800',
    usableFuelLbs: null,
    origin: 'sim',
  });
  expect(resolvePlanAircraft(null, 'C172', setup)).toMatchObject({
    name: 'Skyhawk',
    origin: 'sim',
  });
  // With neither a matching set-up nor built-in figures, the designator itself serves as the name.
  expect(resolvePlanAircraft(null, 'C172', null)).toMatchObject({ name: 'C172', origin: 'sim' });
  // An empty type from the simulator counts as no aircraft, so the set-up is next in line.
  expect(resolvePlanAircraft(null, '', setup)).toMatchObject({ icao: 'C172', origin: 'setup' });
  expect(resolvePlanAircraft(null, undefined, null)).toBeNull();
});
