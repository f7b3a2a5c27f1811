/*
 * Checks which ATC facilities are picked for an airport and in what order, with controllers built
 * from just the fields the choice depends on.
 */
import type { LonLat } from '@common/geo/position';
import type { AtcController, AtcRole } from '@common/nav/atc';
import { expect, test } from 'vitest';
import { selectAtcForAirport } from './selectAtcForAirport';

/**
 * Without a polygon the facility has no airspaces, which leaves it to be matched by identifier, by
 * listed airport or, for a centre, by region.
 */
function facility(
  facilityId: string,
  role: AtcRole,
  { icaos = [], polygon }: { icaos?: string[]; polygon?: LonLat[] } = {},
): AtcController {
  const airspaces = polygon ? [{ minAlt: 0, maxAlt: 99_999, polygon }] : [];
  return { name: `${facilityId} ${role}`, facilityId, role, frequencies: [], icaos, airspaces };
}

const square = (longitude: number, latitude: number): LonLat[] => [
  [longitude - 1, latitude - 1],
  [longitude + 1, latitude - 1],
  [longitude + 1, latitude + 1],
  [longitude - 1, latitude + 1],
];

const names = (controllers: AtcController[], icao: string, latitude = 47, longitude = -122) =>
  selectAtcForAirport(controllers, icao, latitude, longitude).map(({ name }) => name);

test('an airport is served by its own facilities, those above it and its centre, ground first', () => {
  // P80 lies seven degrees too far south and KPDX has no tie to the airport, so both drop out. The
  // repeated KSEA ground is listed once.
  const controllers = [
    facility('KZSE', 'ctr'),
    facility('S46', 'app', { polygon: square(-122, 47) }),
    facility('P80', 'app', { polygon: square(-122, 40) }),
    facility('ksea', 'twr'),
    facility('KSEA', 'gnd'),
    facility('KSEA', 'gnd'),
    facility('RAMP', 'del', { icaos: ['KSEA'] }),
    facility('KPDX', 'twr'),
  ];
  expect(names(controllers, ' ksea ')).toEqual([
    'RAMP del',
    'KSEA gnd',
    'ksea twr',
    'S46 app',
    'KZSE ctr',
  ]);
});

test('a centre without an airspace serves its region', () => {
  // EGTT shares only its E with EDDF, which is too little where two letters name the country. For
  // KSEA the K alone is enough.
  const centres = [facility('EDGG', 'ctr'), facility('EGTT', 'ctr'), facility('KZLA', 'ctr')];
  expect(names(centres, 'EDDF')).toEqual(['EDGG ctr']);
  expect(names(centres, 'KSEA')).toEqual(['KZLA ctr']);
});
