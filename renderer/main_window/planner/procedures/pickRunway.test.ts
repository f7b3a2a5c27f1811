import type { IWind } from 'metar-taf-parser';
import { expect, test } from 'vitest';
import { findBetterRunway, pickRunway } from './pickRunway';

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
/** Aircraft come in from the sea, and circle to land when it blows from the land. */
const LGKR = [runway('17', 169, 2373), runway('35', 349, 2373)];

test.each([
  ['without wind, the way of the flight', AYPY, undefined, 320, '', '32R'],
  ['without wind, no runway much shorter than the longest', YSSY, undefined, 80, '', '16R'],
  ['with wind, the shorter one too', YSSY, 80, 350, '', '07'],
  ['one with procedures before the longest', AYPY, 320, 140, '14L 32R', '32L'],
  ['any, where none has procedures', AYPY, 320, 140, '14L 14R 32L 32R', '32R'],
  ['no runway with procedures and the wind from behind', LGKR, 160, 340, '17', '17'],
  ['one with procedures and the wind from the side', LGKR, 250, 170, '17', '35'],
])('a flight uses %s', (_, ends, windDeg, courseDeg, unequipped, name) => {
  const wind = { degrees: windDeg, speed: 12 } as IWind;
  const hasProcedures = (runway: string) => !unequipped.includes(runway);
  expect(pickRunway(ends, { wind, courseDeg, hasProcedures })?.name).toBe(name);
});

test.each([
  [500, '08'],
  [1500, '16'],
  [2400, '16'],
])(
  'the wind favours no runway shorter than the %s m that an aircraft needs, where one is longer',
  (neededM, name) => {
    const wind = { degrees: 80, speed: 12 } as IWind;
    const wishes = { wind, courseDeg: 0, hasProcedures: () => true, neededM };
    expect(pickRunway(YSHL, wishes)?.name).toBe(name);
  },
);

test.each([
  ['the one into the wind', LGKR, '35', 160, 12, '17'],
  ['any, where none is chosen', LGKR, undefined, 160, 12, '17'],
  ['no parallel one', AYPY, '32L', 320, 12, undefined],
  ['none with more wind from behind', LGKR, '17', 250, 12, undefined],
  ['none in light wind', LGKR, '35', 160, 3, undefined],
])('over the chosen runway the wind favours %s', (_, ends, chosen, degrees, speed, name) => {
  const wind = { degrees, speed } as IWind;
  const hasProcedures = (runway: string) => runway !== '17';
  expect(findBetterRunway(ends, chosen, { wind, hasProcedures })?.name).toBe(name);
});
