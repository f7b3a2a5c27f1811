import type { ProcedureAltitude, ProcedureLeg } from '@common/nav/procedures';
import type { LevelBand } from '@common/plan/levelBand';
import { describe, expect, it } from 'vitest';
import {
  cruiseLevelVerdict,
  fitSuggestion,
  isEastboundRoute,
  raiseLevelFloor,
  snapCruiseLevel,
  snapUnlessConflict,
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
    expect(snapCruiseLevel(ft, levels, eastbound)).toBe(snapped);
  });

  it.each([
    { suggested: 38_000, top: 40_000, fitted: 38_000 },
    { suggested: 38_000, top: 34_900, fitted: 34_000 },
    { suggested: 38_000, top: 34_900, safeFt: 15_500, fitted: 34_000 },
    { suggested: 38_000, top: 20_000, floorFt: 24_500, fitted: 38_000 },
    { suggested: 12_000, top: 10_000, safeFt: 13_500, fitted: 14_000 },
    { suggested: 12_000, top: 30_000, safeFt: 41_500, fitted: 12_000 },
    { suggested: 6000, top: 1000, fitted: 6000 },
  ])('fits a suggestion to its route: %j', (row) => {
    const { suggested, top, safeFt = null, floorFt = null, fitted } = row;
    const route = { safeFt, floorFt, isReached: (ft: number) => ft <= top };
    const limits = { lowestFt: 5000, highestFt: 41_000, eastbound: WEST };
    expect(fitSuggestion(suggested, route, limits)).toBe(fitted);
  });

  it('leaves a level alone where the limits shut out every level', () => {
    expect(snapUnlessConflict(28_000, band(30_000, 25_000), EAST)).toBe(28_000);
    expect(snapUnlessConflict(28_000, OPEN, EAST)).toBe(29_000);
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
    expect(cruiseLevelVerdict(ft, levels, setters, EAST)).toEqual(verdict);
  });

  it('raises the floor to the highest altitude that a procedure asks for', () => {
    const star = procedure([
      { descriptor: '-', altitude1: 24_000, altitude2: null, isFlightLevel: true },
      { descriptor: 'B', altitude1: 12_000, altitude2: 8000, isFlightLevel: false },
    ]);
    const approach = procedure([
      { descriptor: '@', altitude1: 3000, altitude2: null, isFlightLevel: false },
      null,
    ]);
    const procedures = { star, approach };
    expect(raiseLevelFloor(band(5000, 9000), procedures)).toEqual(band(8000, 9000));
    expect(raiseLevelFloor(OPEN, procedures)).toEqual(band(8000, null));
    expect(raiseLevelFloor(OPEN, {})).toEqual(OPEN);
  });

  it('tells east from west by the course, and across the date line', () => {
    const tokyo = { latitude: 35.55, longitude: 139.78 };
    const seattle = { latitude: 47.45, longitude: -122.31 };
    expect(isEastboundRoute(tokyo, seattle)).toBe(true);
    expect(isEastboundRoute(seattle, tokyo)).toBe(false);
    // True north, but the compass at Seattle points 15° east of it.
    const north = { ...seattle, latitude: 52 };
    expect(isEastboundRoute(seattle, north)).toBe(false);
  });
});

function procedure(altitudes: (ProcedureAltitude | null)[]) {
  const waypoints = altitudes.map((altitude) => ({ altitude }) as ProcedureLeg);
  return { type: 'STAR' as const, name: 'TEST1A', runway: null, transition: null, waypoints };
}
