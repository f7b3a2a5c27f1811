/*
 * Checks how cruise levels are suggested, snapped, fitted to a route and judged, mostly with
 * tables whose rows end in the expected answer. Directions are passed as named booleans, and a
 * band has null for a side without a limit. The later tests cover what feeds those choices: the
 * altitudes that procedures ask for and the direction of the route.
 */
import type { ProcedureAltitude, ProcedureLeg } from '@common/nav/procedures';
import type { LevelBand } from '@common/plan/levelBand';
import { describe, expect, it } from 'vitest';
import {
  cruiseLevelVerdict,
  fitSuggestion,
  highestProcedureConstraintFt,
  isEastboundRoute,
  snapCruiseLevel,
  suggestCruiseAltitude,
} from './cruiseLevels';

const EAST = true;
const WEST = false;
const band = (minFt: number | null, maxFt: number | null): LevelBand => ({ minFt, maxFt });
const OPEN = band(null, null);

describe('cruise levels', () => {
  it.each([
    ['jet', 200, EAST, null, 29_000],
    ['jet', 300, WEST, null, 40_000],
    ['jet', 200, EAST, 35_500, 29_000],
    ['jet', 2000, EAST, 9999, 9000],
    ['jet', 2000, WEST, 9999, 8000],
    ['jet', 0, EAST, null, 5000],
    ['jet', 0, WEST, null, 6000],
    ['prop', 30, WEST, null, 2000],
    ['prop', 0, EAST, null, 3000],
  ] as const)('suggests for a %s over %d nm, east %s, at most %s: %d ft', (...row) => {
    const [aircraftClass, distanceNm, eastbound, maximumFt, suggested] = row;
    // A jet over 200 nm wants 200 × 150 = 30,000 ft, and eastbound takes the odd level below,
    // 29,000. Over 300 nm it wants 45,000, is capped at 41,000 and gets 40,000 westbound. At 0 nm
    // the least of 6000 is even, so eastbound goes down to 5000.
    expect(suggestCruiseAltitude(distanceNm, aircraftClass, eastbound, maximumFt)).toBe(suggested);
  });

  it.each([
    [25_500, band(24_000, 30_000), EAST, 27_000],
    [29_000, band(24_000, 30_000), EAST, 29_000],
    [35_000, band(null, 31_000), WEST, 30_000],
    [null, band(10_000, null), EAST, 11_000],
    [null, OPEN, EAST, 1000],
    // No level of the direction fits into the band.
    [12_700, band(12_500, 12_900), WEST, 12_700],
  ])('brings %s ft into the band %j', (ft, levels, eastbound, snapped) => {
    // The search goes up first: 25,500 eastbound becomes 27,000. Where that leaves the band it
    // goes down from the ceiling: 35,000 is cut to 31,000, the next even level is 32,000, so
    // 30,000 is taken.
    expect(snapCruiseLevel(ft, levels, eastbound)).toBe(snapped);
  });

  it.each([
    { usual: 38_000, top: 40_000, fitted: 38_000 },
    { usual: 38_000, top: 34_900, needed: 15_500, fitted: 34_000 },
    { usual: 38_000, top: 20_000, needed: 24_500, fitted: 26_000 },
    { usual: 12_000, top: 10_000, needed: 13_500, fitted: 14_000 },
    // To the next island, or round the field.
    { usual: 6000, top: 4900, fitted: 4000 },
    { usual: 6000, top: 600, fitted: 2000 },
    { usual: 6000, top: 4500, needed: 4500, fitted: 5000 },
    { usual: 6000, top: 5000, needed: 5500, fitted: 5500 },
    // On the airways where there is a level that is reached, else as if there were none.
    { usual: 38_000, top: 40_000, airways: band(null, 28_500), fitted: 28_000 },
    { usual: 22_000, top: 40_000, airways: band(24_500, null), fitted: 26_000 },
    { usual: 22_000, top: 23_000, airways: band(24_500, null), fitted: 22_000 },
    { usual: 38_000, top: 40_000, airways: band(30_000, 25_000), fitted: 38_000 },
    // Higher than usual, then the other direction's level, else the highest usual one.
    { usual: 12_000, top: 40_000, needed: 41_500, fitted: 42_000 },
    { usual: 12_000, top: 40_000, needed: 42_500, fitted: 43_000 },
    { usual: 12_000, top: 40_000, needed: 43_500, fitted: 40_000 },
  ])('fits a level to its route: %j', (row) => {
    // The default need of 1200 ft makes 2000 the lowest westbound level that clears it.
    const { usual, top, needed = 1200, airways = OPEN, fitted } = row;
    const isReached = (ft: number) => ft <= top;
    // An aircraft touches 500 ft more than it can cruise at. With a top of 5000 and a need of
    // 5500, neither 6000 nor 7000 is touched, so the needed height itself is the answer.
    const route = { band: airways, isReached, isTouched: (ft: number) => ft <= top + 500 };
    const highest = { highestFt: 41_000, liftedFt: 43_000 };
    // Above the usual 41,000 the ground may lift the aircraft to 43,000. A need of 42,500 would
    // take 44,000 westbound, which is too high, so the eastbound 43,000 serves. For 43,500 neither
    // 44,000 nor 45,000 will do, and it falls back to 40,000.
    const limits = { neededFt: needed, ...highest, eastbound: WEST };
    expect(fitSuggestion(usual, 'jet', route, limits)).toBe(fitted);
  });

  it.each([
    [null, band(30_000, 25_000), null],
    [
      27_000,
      band(30_000, 25_000),
      { kind: 'conflict', low: 'L1', ceilingFt: 25_000, high: 'U2', floorFt: 30_000 },
    ],
    [23_000, band(24_500, null), { kind: 'belowFloor', airway: 'U2', floorFt: 24_500 }],
    [25_000, band(null, 24_500), { kind: 'aboveCeiling', airway: 'L1', ceilingFt: 24_500 }],
    [34_000, OPEN, { kind: 'parity', eastbound: true }],
    [33_500, OPEN, { kind: 'parity', eastbound: true }],
    [33_000, OPEN, null],
  ])('judges %s ft in the band %j', (ft, levels, verdict) => {
    const setters = { floor: 'U2', ceiling: 'L1' };
    // 33,500 fails as parity too, since it is no whole level: it would snap to 35,000. Without a
    // level there is no verdict, even where the band conflicts.
    expect(cruiseLevelVerdict(ft, levels, setters, EAST)).toEqual(verdict);
  });

  it('finds the highest altitude that a procedure asks for', () => {
    const star = procedure([
      { descriptor: '-', altitude1: 24_000, altitude2: null, isFlightLevel: true },
      { descriptor: 'B', altitude1: 12_000, altitude2: 8000, isFlightLevel: false },
    ]);
    const approach = procedure([
      { descriptor: '@', altitude1: 3000, altitude2: null, isFlightLevel: false },
      null,
    ]);
    // The "-" leg sets no floor, although its 24,000 is the largest number. The "B" leg counts
    // with its lower altitude, 8000, which beats the 3000 of the approach; the leg without an
    // altitude is skipped.
    expect(highestProcedureConstraintFt({ star, approach })).toBe(8000);
    expect(highestProcedureConstraintFt({})).toBeNull();
  });

  it('tells east from west by the course, and across the date line', () => {
    const tokyo = { latitude: 35.55, longitude: 139.78 };
    const seattle = { latitude: 47.45, longitude: -122.31 };
    // The longitude falls from 139.78 to -122.31 on the way, so comparing longitudes would give
    // the wrong direction.
    expect(isEastboundRoute(tokyo, seattle)).toBe(true);
    expect(isEastboundRoute(seattle, tokyo)).toBe(false);
    // True north, but the compass at Seattle points 15° east of it.
    const north = { ...seattle, latitude: 52 };
    // 0° true comes to about 345° magnetic, which is not below 180°.
    expect(isEastboundRoute(seattle, north)).toBe(false);
  });
});

/**
 * The legs carry nothing but an altitude, hence the cast.
 */
function procedure(altitudes: (ProcedureAltitude | null)[]) {
  const waypoints = altitudes.map((altitude) => ({ altitude }) as ProcedureLeg);
  return { type: 'STAR' as const, name: 'TEST1A', runway: null, transition: null, waypoints };
}
