/*
 * Feeds hand-made `apt.dat` rows to `readRunwayEnds` and checks which ends come out, and with what
 * position, heading, length and surface.
 */
import { expect, test } from 'vitest';
import { readRunwayEnds } from './readRunwayEnds';

/**
 * The reader slices at fields 8 and 17, so each end must be exactly three words: designator,
 * latitude, longitude.
 */
const runway = (first: string, second: string, surface = 1) =>
  `100 45.7 ${surface} 0 0.25 1 3 0 ${first} 0 0 3 0 1 1 ${second} 0 0 3 0 1 1`;

test('both ends of every land runway are read, with the airport elevation', () => {
  // One bad end drops its whole row: 37 is above 36 and "west" is not a number, so the valid 19
  // and 34R go too.
  const ends = readRunwayEnds(
    [
      '1 433 0 0 KSEA Seattle',
      '101 49 1 08 47.4 -122.3 26 47.5 -122.4',
      `  ${runway('22 47 -122', '4 46 -122')}`,
      runway('37 47 -122', '19 46 -122'),
      runway('16L 47 west', '34R 46 -122'),
      '1000 a traffic flow',
    ].join('\r\n'),
  );
  expect(ends.map(({ name }) => name)).toEqual(['04', '22']);
  const [north, south] = ends;
  expect(north).toMatchObject({ latitude: 46, headingDeg: 0, elevationFt: 433 });
  expect(south).toMatchObject({ latitude: 47, headingDeg: 180 });
  // One degree along a meridian, from 46 to 47.
  expect(north?.lengthNm).toBeCloseTo(60.04, 1);
});

test.each([
  ['asphalt', 1, false],
  ['light concrete', 50, false],
  ['grass', 3, true],
  ['gravel', 5, true],
  ['what a scenery draws itself', 15, false],
])('a runway of %s is known as such', (_, surface, isSoft) => {
  const [end] = readRunwayEnds(runway('09 47 -122', '27 47 -121', surface));
  expect(end?.isSoft).toBe(isSoft);
});
