import type { IWind } from 'metar-taf-parser';
import { expect, test } from 'vitest';
import { pickRunway } from './pickRunway';

const runway = (name: string, headingDeg: number, lengthM: number) => ({
  name,
  headingDeg,
  lengthNm: lengthM / 1852,
  latitude: 0,
  longitude: 0,
  elevationFt: null,
});
const AYPY = [
  runway('14L', 142, 2758),
  runway('32R', 322, 2758),
  runway('14R', 140, 2083),
  runway('32L', 320, 2083),
];
const YSSY = [
  runway('16R', 168, 3968),
  runway('34L', 348, 3968),
  runway('07', 75, 2496),
  runway('25', 255, 2496),
];

const YSHL = [
  runway('16', 166, 1817),
  runway('34', 346, 1817),
  runway('08', 86, 1287),
  runway('26', 266, 1287),
];

test.each([
  ['without wind, the way of the flight', AYPY, undefined, 320, '', '32R'],
  ['without wind, no runway much shorter than the longest', YSSY, undefined, 80, '', '16R'],
  ['with wind, the shorter one too', YSSY, 80, 350, '', '07'],
  ['one with procedures before the longest', AYPY, 320, 140, '14L 32R', '32L'],
  ['any, where none has procedures', AYPY, 320, 140, '14L 14R 32L 32R', '32R'],
])('a flight uses %s', (_, ends, windDeg, courseDeg, unequipped, name) => {
  const wind = { degrees: windDeg, speed: 12 } as IWind;
  const hasProcedures = (runway: string) => !unequipped.includes(runway);
  expect(pickRunway(ends, { wind, courseDeg, hasProcedures })?.name).toBe(name);
});

test.each([
  ['prop', '08'],
  ['jet', '16'],
] as const)('the runway that the wind favours is long enough for a %s', (aircraftClass, name) => {
  const wind = { degrees: 80, speed: 12 } as IWind;
  const wishes = { wind, courseDeg: 0, hasProcedures: () => true, aircraftClass };
  expect(pickRunway(YSHL, wishes)?.name).toBe(name);
});
