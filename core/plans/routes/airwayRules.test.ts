/*
 * Checks the level and direction rules for airway segments, and how bands widen across parallel
 * segments but narrow along a route.
 */
import type { AirwayDirection } from '@common/nav/airway';
import { expect, test } from 'vitest';
import {
  intersectLevelBands,
  isDirectionAllowed,
  isLevelAllowed,
  levelBandOfSegments,
} from './airwayRules';

const levels = (baseFl: number, topFl: number) => ({ baseFl, topFl });
const band = (minFt: number | null, maxFt: number | null) => ({ minFt, maxFt });

// A top of 0 means no ceiling, so 245 to 0 still refuses 240 but allows 600. With both at 0
// nothing is refused.
test.each([
  [levels(180, 450), [180, 450], [170, 460]],
  [levels(245, 0), [245, 600], [240]],
  [levels(0, 0), [0, 600], []],
])('%o allows %j and not %j', (segment, allowed, refused) => {
  expect(allowed.every((level) => isLevelAllowed(segment, level))).toBe(true);
  expect(refused.some((level) => isLevelAllowed(segment, level))).toBe(false);
});

// Direction 0 is open both ways, 1 runs from A to B, and 2 from B to A.
test.each<[AirwayDirection, boolean, boolean]>([
  [0, true, true],
  [1, true, false],
  [2, false, true],
])('direction %d', (direction, forward, back) => {
  const segment = { fromFix: 'A', toFix: 'B', direction };
  expect(isDirectionAllowed(segment, 'A', 'B')).toBe(forward);
  expect(isDirectionAllowed(segment, 'B', 'A')).toBe(back);
});

// Levels count hundreds of feet and bands count feet: 100 to 200 beside 150 to 300 gives 10,000 to
// 30,000. One segment without limits opens the whole band.
test('several segments allow what one of them does, several bands what all do', () => {
  expect(levelBandOfSegments([levels(100, 200), levels(150, 300)])).toEqual(band(10_000, 30_000));
  expect(levelBandOfSegments([levels(100, 200), levels(150, 0)])).toEqual(band(10_000, null));
  expect(levelBandOfSegments([levels(100, 200), levels(0, 0)])).toEqual(band(null, null));
  expect(levelBandOfSegments([])).toEqual(band(null, null));

  expect(intersectLevelBands(band(10_000, null), band(5000, 24_000))).toEqual(band(10_000, 24_000));
  expect(intersectLevelBands(band(null, 20_000), band(null, 30_000))).toEqual(band(null, 20_000));
});
