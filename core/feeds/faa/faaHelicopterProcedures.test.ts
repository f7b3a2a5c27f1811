/*
 * Checks how FAA procedure records become the simulator's lines and a table of fixes. The records
 * are built by column number, so each test shows which column decides what. The second test sends
 * the result through the simulator's own parser, which ties the two formats together.
 */
import { parseCifpFile } from '@core/navdata/procedures/parseCifpFile';
import { expect, test } from 'vitest';
import { arincPosition, arincRecord } from '../../../dev/services/faa/cifpFile';
import { extractFaaCopterProcedures } from './faaHelicopterProcedures';

const at = (latitude: number, longitude: number) => arincPosition({ latitude, longitude });
/**
 * Later fields replace the defaults, as 7 does for the heliport WA12 below.
 */
const leg = (section: 'P' | 'H', procedure: string, fields: Record<number, string>) =>
  arincRecord({ 5: section, 7: 'KSEA', 13: 'F', 14: procedure, 20: 'R', 39: '1', ...fields });

test('of all procedures, those for helicopters stay, with the places of their fixes', async () => {
  const fix = { 30: 'AIRFX', 35: 'K1' };
  // SEA has a place in column 56 alone, and AIRFX exists both en route and at KSEA. One H in
  // column 120 makes all of R215 a helicopter procedure, while its record with 2 in column 39
  // continues a leg and is dropped. I16L has no H and goes; R100 stays because its section is H.
  const records = [
    'HDR01FAACIFP18      001P013203974202601  15-JAN-202610:00:00',
    arincRecord({ 5: 'D', 14: 'SEA', 20: 'K1', 56: at(47.4, -122.3) }),
    arincRecord({ 5: 'EA', 14: 'AIRFX', 20: 'K1', 33: at(10, -20) }),
    arincRecord({
      5: 'P',
      7: 'KSEA',
      13: 'C',
      14: 'AIRFX',
      20: 'K1',
      33: at(-47.123456789, 122.5),
    }),
    arincRecord({ 5: 'P', 7: 'KSEA', 13: 'N', 14: 'BF', 20: 'K1', 33: at(47.5, -122.2) }),
    leg('P', 'R215', { 27: '010', 120: 'H', ...fix, 51: 'SEA', 55: 'K1' }),
    leg('P', 'R215', { 27: '020', 30: 'GONE', 35: 'K1' }),
    leg('P', 'R215', { 27: '020', 39: '2', 120: 'H' }),
    leg('P', 'I16L', { 27: '010', ...fix }),
    leg('H', 'R100', { 7: 'WA12', 27: '010', ...fix }),
  ];
  const { cycle, airports, fixes } = await extractFaaCopterProcedures(records.join('\r\n'));

  expect(cycle).toBe('2601');
  // Waypoints alone, so SEA and BF are missing. The fraction .123456789 is 7 minutes 24.44 seconds
  // in hundredths, or .1234556, rounded to .123456.
  expect(fixes).toEqual([
    ['AIRFX', 10, -20],
    ['AIRFX', -47.123456, 122.5],
  ]);
  expect(Object.keys(airports)).toEqual(['KSEA', 'WA12']);
  expect(airports.KSEA?.lines.map((line) => line.split(',')[2])).toEqual(['R215', 'R215']);
  // KSEA's own AIRFX goes before the one en route. GONE has no known place and is left out.
  expect(airports.KSEA?.fixes).toEqual([
    ['AIRFX', 'K1', expect.closeTo(-47.123456, 5), 122.5],
    ['SEA', 'K1', 47.4, expect.closeTo(-122.3)],
  ]);
  // WA12 has no AIRFX of its own and takes the one en route.
  expect(airports.WA12?.fixes).toEqual([['AIRFX', 'K1', 10, -20]]);
});

test("every field of a record stands where the simulator's files have it", async () => {
  // The AH from column 119 puts the H into column 120, without which the procedure would not be
  // kept. Some values carry implied decimals: 002500 is a radius of 2.5, 031 an RNP of 0.3.
  const record = leg('P', 'R215', {
    ...{ 21: 'INITL', 27: '010', 30: 'AIRFX', 35: 'K1', 37: 'PC0', 40: 'E  A', 44: 'L', 45: '031' },
    ...{ 48: 'RF', 50: 'Y', 51: 'SEA', 55: 'K2', 57: '002500', 63: '1230', 67: '0071', 71: '2151' },
    ...{ 75: '0065', 83: 'B', 85: '03000', 90: 'FL080', 95: '18000', 100: '090', 103: '-350' },
    ...{ 107: 'ARCEN', 113: 'K3', 118: '-', 119: 'AH' },
  });
  const { airports } = await extractFaaCopterProcedures(record);
  const [line = ''] = airports.KSEA?.lines ?? [];
  expect(line.split(',')).toHaveLength(38);

  const [procedure] = parseCifpFile(line, 'KSEA').approaches;
  expect(procedure).toMatchObject({ name: 'R215', transition: null, approachType: 'R' });
  expect(procedure?.waypoints).toMatchObject([
    {
      ...{ fixId: 'AIRFX', fixRegion: 'K1', fixType: 'P', pathTerminator: 'RF' },
      ...{ turnDirection: 'L', turnDirectionValid: true, rnp: 0.3, isInitialApproachFix: true },
      ...{ recNavaid: 'SEA', recNavaidRegion: 'K2', arcRadius: 2.5, theta: 123, rho: 7.1 },
      ...{ course: 215.1, distance: 6.5, speed: 90, speedDescriptor: '-', verticalAngle: -3.5 },
      ...{ centerFix: 'ARCEN', centerFixRegion: 'K3' },
      altitude: { descriptor: 'B', altitude1: 3000, altitude2: 8000 },
    },
  ]);
});
