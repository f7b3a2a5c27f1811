/*
 * Checks which runway end a flight is given, and when the wind speaks against one that is already
 * chosen. Table rows combine a set of runway ends with a wind, and approaches() turns the same
 * ends into procedures, leaving out the ends that are to have none. The first two tables go
 * through pickRunway; the third goes through findBetterRunway, which calls pickRunway with the
 * wind direction in place of the course. Results are compared by name.
 */
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { IWind } from 'metar-taf-parser';
import { expect, test } from 'vitest';
import { findBetterRunway, pickRunway } from './pickRunway';
import { procedure } from './testProcedures';

/**
 * Lengths are written in metres and stored in nautical miles, as RunwayEnd holds them. A null
 * elevation counts as 0 ft when the needed length is worked out.
 */
const runway = (name: string, headingDeg: number, lengthM: number) => ({
  name,
  headingDeg,
  lengthNm: lengthM / 1852,
  latitude: 0,
  longitude: 0,
  elevationFt: null,
});
/**
 * The shorter pair has 2083 / 2758 = 0.76 of the longer one's length, below the 0.8 that counts
 * without wind.
 */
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
/**
 * 1600 m is 0.88 of 1817 m, so the crossing runway is too short a substitute (below 0.95) when no
 * runway is long enough.
 */
const AIRFIELD = [...YSHL.slice(0, 2), runway('08', 86, 1600), runway('26', 266, 1600)];
/** Aircraft come in from the sea, and circle to land when it blows from the land. */
const LGKR = [runway('17', 169, 2373), runway('35', 349, 2373)];

/** Luderitz: the second one is of gravel. */
const FYLZ = [
  runway('04', 17, 1848),
  runway('22', 197, 1848),
  { ...runway('12', 99, 1207), isSoft: true },
  { ...runway('30', 279, 1207), isSoft: true },
];
/** Santa Barbara, with approaches from east and west only. */
const KSBA = [
  runway('07', 89, 1743),
  runway('25', 269, 1743),
  runway('15', 167, 1221),
  runway('33', 347, 1221),
];
/** New Orleans Lakefront: the second one is short beside the first. */
const KNEW = [
  runway('18', 179, 2102),
  runway('36', 359, 2102),
  runway('09', 89, 944),
  runway('27', 269, 944),
];

/**
 * The class sets the crosswind limit and whether gravel will do; the two jets differ only in the
 * length their type needs.
 */
const CLASSES = { C172: 'prop', DH8D: 'turboprop', A320: 'jet', B77W: 'jet' } as const;
const aircraft = (type: keyof typeof CLASSES) => ({ type, aircraftClass: CLASSES[type] });

/** For all runways but those. */
const approaches = (ends: readonly RunwayEnd[], unequipped = '') =>
  ends
    .filter(({ name }) => !unequipped.includes(name))
    .map(({ name }) => procedure(`APPROACH I${name}`));

// In the last two rows only 35 has a procedure. Wind from 160 puts nearly all 12 kt behind it, so
// 17 wins without one; wind from 250 puts about 2 kt behind it, which is accepted.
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
  const procedures = approaches(ends, unequipped);
  const wishes = { wind, courseDeg, aircraft: aircraft('C172'), isDeparture: false, procedures };
  expect(pickRunway(ends, wishes)?.name).toBe(name);
});

// Crosswind decides the later rows. At Santa Barbara 330 degrees and 25 kt give runway 25 about 22
// kt from the side: within the turboprop's 25, beyond the prop's 15.
test.each([
  ['B77W', 'lands', 'into the wind', YSSY, 80, 12, '07'],
  ['B77W', 'takes off', 'where it is long', YSSY, 80, 12, '16R'],
  ['A320', 'takes off', 'into the wind', YSSY, 80, 12, '07'],
  ['B77W', 'lands', 'on the longest where all are short', AIRFIELD, 80, 12, '16'],
  ['C172', 'lands', 'on any that is long enough', YSHL, 80, 12, '08'],
  ['C172', 'lands', 'on gravel rather than in much wind from the side', FYLZ, 100, 20, '12'],
  ['DH8D', 'lands', 'on no gravel', FYLZ, 100, 30, '04'],
  ['DH8D', 'lands', 'with an approach, and some wind from the side', KSBA, 330, 25, '25'],
  ['C172', 'lands', 'without one rather than in such a wind', KSBA, 330, 25, '33'],
  ['C172', 'lands', 'on the long one in some wind from the side', KNEW, 100, 12, '18'],
  ['C172', 'lands', 'on the short one rather than in much of it', KNEW, 100, 25, '09'],
] as const)('a %s %s %s', (type, manoeuvre, _, ends, degrees, speed, name) => {
  const wind = { degrees, speed } as IWind;
  const isDeparture = manoeuvre === 'takes off';
  // Of the fields in this table, only KSBA and KNEW have ends with these names, so the others keep
  // all their approaches.
  const procedures = approaches(ends, '15 33 09 27');
  const wishes = { wind, courseDeg: 0, aircraft: aircraft(type), isDeparture, procedures };
  expect(pickRunway(ends, wishes)?.name).toBe(name);
});

// In the fourth row pickRunway favours 35 for its procedure, but 35 is less into the wind than the
// chosen 17, so the answer is null.
test.each([
  ['the one into the wind', LGKR, '35', 160, 12, '17'],
  ['any, where none is chosen', LGKR, undefined, 160, 12, '17'],
  ['no parallel one', AYPY, '32L', 320, 12, undefined],
  ['none with more wind from behind', LGKR, '17', 250, 12, undefined],
  ['none in light wind', LGKR, '35', 160, 3, undefined],
  ['none that is too short', YSSY, '16R', 80, 12, undefined],
])('over the chosen runway the wind favours %s', (_, ends, chosen, degrees, speed, name) => {
  const wind = { degrees, speed } as IWind;
  const wishes = {
    wind,
    aircraft: aircraft('B77W'),
    isDeparture: true,
    procedures: approaches(ends, '17'),
  };
  expect(findBetterRunway(ends, chosen, wishes)?.name).toBe(name);
});
