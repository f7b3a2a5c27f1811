/*
 * Runs small handmade files through `buildVatsimSectors` and compares the complete lists, so an
 * entry that should have been dropped fails the test as surely as a missing one.
 */
import { expect, test } from 'vitest';
import { buildVatsimSectors } from './buildVatsimSectors';

/**
 * Enough for the geometry check, which accepts an empty list of rings.
 */
const geometry = { type: 'Polygon', coordinates: [] };
const geoJson = (...features: object[]) =>
  JSON.stringify({ features: features.map((properties) => ({ properties, geometry })) });

/**
 * Most lines carry one special case. EISN names no boundary and falls back on its own code, EGPX
 * names one that doesn't exist, and "Nobody" has no code. The blank line before `[UIRs]` holds two
 * spaces and still ends the section. EDGG-S comes twice among the boundaries, and the first must
 * win.
 */
const files = {
  vatspyVersion: 'abc',
  vatspyText: [
    '[Countries]\r\nGermany|ED|Radar\r\n\r\n[FIRs]',
    ';ICAO|NAME|CALLSIGN PREFIX|FIR BOUNDARY',
    'EDGG|Langen|EDGG|EDGG-S ; the south',
    'EDWW|Bremen||EDWW-N',
    'EISN|Shannon|EISN|',
    'EGPX|Scottish|EGPX|NOWHERE',
    '|Nobody|X|EISN',
    '  \r\n[UIRs]\r\nEURM|Maastricht|EDGG, EDWW ; above FL245',
  ].join('\r\n'),
  boundaries: geoJson(
    { id: 'EDGG-S', oceanic: '0', label_lon: '8.5', label_lat: '50' },
    { id: 'EDWW-N', oceanic: '0' },
    { id: 'EISN', oceanic: '1', label_lon: '-10', label_lat: '53' },
    { id: 'EDGG-S', oceanic: '1', label_lon: '-30', label_lat: '40' },
  ),
  simawareVersion: 'v1',
  tracons: geoJson(
    { id: 'NY', name: 'New York', prefix: ['NY', 'KNY'], label_lon: -73, label_lat: 40 },
    { id: 'XX', name: 'Nobody', prefix: [] },
    { id: 'JFK', name: 'Kennedy Final', prefix: ['JFK'], suffix: 'F_APP' },
  ),
};

test('every region finds its boundary, by its own name where the line names none', () => {
  const { firs, uirs, tracons, version } = buildVatsimSectors(files, '2026-01-01T00:00:00.000Z');
  expect(firs).toEqual([
    {
      ...{ id: 'EDGG-S', icao: 'EDGG', name: 'Langen', callsign: 'EDGG', boundaryId: 'EDGG-S' },
      ...{ geometry, label: [8.5, 50], oceanic: false },
    },
    { id: 'EDWW-N', icao: 'EDWW', name: 'Bremen', boundaryId: 'EDWW-N', geometry, oceanic: false },
    {
      ...{ id: 'EISN', icao: 'EISN', name: 'Shannon', callsign: 'EISN', boundaryId: 'EISN' },
      ...{ geometry, label: [-10, 53], oceanic: true },
    },
  ]);
  expect(uirs).toEqual([{ icao: 'EURM', name: 'Maastricht', firs: ['EDGG', 'EDWW'] }]);
  // The area with a suffix moves to the front, and XX is dropped for its empty prefix list.
  expect(tracons).toEqual([
    { id: 'JFK', name: 'Kennedy Final', prefixes: ['JFK'], suffix: 'F_APP', geometry },
    { id: 'NY', name: 'New York', prefixes: ['NY', 'KNY'], geometry, label: [-73, 40] },
  ]);
  expect(version).toEqual({ vatspy: 'abc', simaware: 'v1', builtAt: '2026-01-01T00:00:00.000Z' });
});

test('files without any sector are a failure, not an empty map', () => {
  // A web page in place of the data has no `[FIRs]` heading, so no region is read, and the valid
  // approach areas alone aren't enough.
  const page = '<!doctype html><title>Sign in</title>';
  expect(() => buildVatsimSectors({ ...files, vatspyText: page }, '')).toThrow('name no sectors');
});
