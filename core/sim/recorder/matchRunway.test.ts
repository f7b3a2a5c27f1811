/*
 * Checks which runway end a touchdown is matched to, on a made-up airport. Touchdowns are given as
 * metres ahead of and to the right of one threshold, so each expected distance can be read from
 * the inputs.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
import { expect, test } from 'vitest';
import { matchRunway, type RunwayGeometry } from './matchRunway';

const THRESHOLD = { latitude: 56, longitude: 9 };
/**
 * Goes along course 2° first and then at right angles to it on 92°, so a negative rightM lies to
 * the left.
 */
const at = (aheadM: number, rightM: number) =>
  destinationPoint(destinationPoint(THRESHOLD, 2, metresToNm(aheadM)), 92, metresToNm(rightM));
const runway = (name: string, rightM: number, widthM: number): RunwayGeometry => ({
  widthM,
  ends: [
    { name, ...at(0, rightM), displacedM: 0 },
    { name: `${name} back`, ...at(2000, rightM), displacedM: 500 },
  ],
});
const airport = { icao: 'EKZZ', name: 'Field' };

const match = (aheadM: number, rightM: number, headingDeg: number, runways: RunwayGeometry[]) =>
  matchRunway({ ...at(aheadM, rightM), headingDeg }, [{ ...airport, runways }]);

test('tells the runway end and where it was landed on', () => {
  expect(match(350, -12, 359, [runway('36', 0, 45)])).toEqual({
    icao: 'EKZZ',
    airportName: 'Field',
    runway: '36',
    runwayLengthM: 2000,
    distancePastThresholdM: 350,
    centerlineOffsetM: expect.closeTo(-12, 0),
  });
  // Seen from the other end, 350 m ahead is 2000 - 350 = 1650 m in, less the 500 m by which that
  // threshold is displaced: 1150.
  expect(match(350, 0, 180, [runway('36', 0, 45)])).toMatchObject({
    runway: '36 back',
    distancePastThresholdM: 1150,
  });
  // Where the runway has begun, but not what may be landed on.
  expect(match(1600, 0, 180, [runway('36', 0, 45)])?.distancePastThresholdM).toBe(-100);
});

// Each pair sits just inside and just outside one limit. With 45 m of width the room beside is 90
// m; with 20 m twice the width is only 40, so the least room of 60 m counts.
test.each([
  ['41° off its direction', 100, 0, 43, 45, false],
  ['39° off its direction', 100, 0, 41, 45, true],
  ['nearly twice the width beside it', 100, 89, 2, 45, true],
  ['more than that beside it', 100, 91, 2, 45, false],
  ['59 m beside a narrow one', 100, 59, 2, 20, true],
  ['399 m short of it', -399, 0, 2, 45, true],
  ['401 m short of it', -401, 0, 2, 45, false],
  ['401 m past its end', 2401, 0, 2, 45, false],
])('a touchdown %s', (_where, aheadM, rightM, headingDeg, widthM, fits) => {
  expect(match(aheadM, rightM, headingDeg, [runway('36', 0, widthM)]) !== null).toBe(fits);
});

test('of parallel runways, the nearer one counts', () => {
  const runways = [runway('36L', 0, 45), runway('36R', 80, 45)];
  expect(match(300, 30, 2, runways)?.runway).toBe('36L');
  expect(match(300, 50, 2, runways)?.runway).toBe('36R');
});
