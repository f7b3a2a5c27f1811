/*
 * Pins the vertical profile to figures that can be worked out by hand. Points lie on one meridian
 * at given distances, and most cases send them through the jet gradients, which come to 400 ft per
 * NM in the climb and 320 ft per NM in the descent. The remaining cases cover the helpers for
 * constraints, safe altitudes, cruise altitude and level text.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import type { ProcedureAltitude } from '@common/nav/procedures';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import { expect, test } from 'vitest';
import { CLASS_PROFILE_DEFAULTS } from '../performance/performanceProfile';
import { planProfile } from './planProfile';
import {
  applyAltitudeConstraint,
  computeVerticalProfile,
  formatFlightLevel,
  legSafeAltitudes,
  planCruiseAltitudeFt,
} from './verticalProfile';

/**
 * For the descriptor B, altitude1 is the upper limit and altitude2 the lower one.
 */
const constraint = (
  descriptor: ProcedureAltitude['descriptor'],
  altitude1: number,
  altitude2: number | null = null,
): ProcedureAltitude => ({ descriptor, altitude1, altitude2, isFlightLevel: false });

const point = (
  distanceNm: number,
  limit: ProcedureAltitude | null = null,
  elevationFt?: number,
) => ({
  id: `P${distanceNm}`,
  ...destinationPoint({ latitude: 0, longitude: 0 }, 0, distanceNm),
  via: 'DRCT',
  constraint: limit,
  elevationFt,
});

const { jet } = CLASS_PROFILE_DEFAULTS;
const profile = (points: ReturnType<typeof point>[], cruiseFt = 30_000) =>
  computeVerticalProfile(points, cruiseFt, jet);

test('a long flight climbs, cruises and descends', () => {
  const { points, cruiseReached, errors } = profile([point(0), point(200)]);
  // The climb takes 30,000 / 400 = 75 NM, and the descent 30,000 / 320 = 93.75 NM, so it begins at
  // 200 - 93.75 = 106.25 NM.
  expect(points).toMatchObject([
    { ident: 'P0', distanceNm: 0, altitudeFt: 0, stage: 'CLB', waypointIndex: 0 },
    { ident: 'TOC', distanceNm: expect.closeTo(75), altitudeFt: 30_000, waypointIndex: null },
    { ident: 'TOD', distanceNm: expect.closeTo(106.25), isTopOfClimb: false, stage: 'CRZ' },
    { ident: 'P200', altitudeFt: 0, stage: 'DSC', waypointIndex: 1 },
  ]);
  expect(points[1]?.latitude).toBeCloseTo(1.25, 2);
  expect({ cruiseReached, errors }).toEqual({ cruiseReached: true, errors: [] });
});

test('a flight too short for its level turns down where climb and descent meet', () => {
  // The two lines meet where 400 x = 320 (100 - x), at 44.44 NM and 17,778 ft.
  const short = profile([point(0), point(100)]);
  expect(short).toMatchObject({ cruiseReached: false, errors: ['cruiseNotReached'] });
  expect(short.todDistanceNm).toBe(short.tocDistanceNm);
  expect(short.points[1]).toMatchObject({
    ident: 'TOC/TOD',
    distanceNm: expect.closeTo(44.44, 1),
    isTopOfClimb: true,
    isTopOfDescent: true,
  });
  expect(short.points[1]?.altitudeFt).toBeCloseTo(17_778, 0);
  // A SID that holds the aircraft down on its way is not the top.
  const held = profile([point(0), point(30, constraint('-', 5000)), point(130)]);
  // Climb and descent cross twice, near 20 NM at about 8100 ft and at 67.5 NM at 20,000 ft; the
  // higher crossing counts.
  expect(held.tocDistanceNm).toBeGreaterThan(60);
  const fromAbove = profile([point(0, null, 6000), point(100)], 5000);
  // The field lies above the cruise altitude, so the climb does not meet it from below.
  expect(fromAbove.errors).toEqual(['cruiseNotReached']);
  expect(Math.max(...fromAbove.points.map(({ altitudeFt }) => altitudeFt))).toBeLessThan(6001);
});

test('procedures bend the climb and the descent', () => {
  const limited = profile([
    point(0),
    point(20, constraint('-', 5000)),
    point(40),
    point(300, constraint('@', 9000)),
    point(320, null, 500),
  ]);
  // From the 5000 ft held at 20 NM, another 20 NM of climb give 5000 + 8000 = 13,000 ft.
  expect(limited.altitudesFt.map(Math.round)).toEqual([0, 5000, 13_000, 9000, 500]);
  // A floor above the climb still has the level reached at its fix, not beyond.
  const lifted = profile([point(0), point(20, constraint('+', 31_000)), point(300)]);
  // The gradient alone gives 8000 ft at the fix; without the cap on the share, the top would land
  // at 75 NM.
  expect(lifted.tocDistanceNm).toBeCloseTo(20, 0);
});

test('a long leg is flown at the cruise altitude, however low the waypoints around it are kept', () => {
  const sid = { ...point(60, constraint('@', 14_000)), procedure: 'sid' as const };
  const direct = profile([point(0), sid, point(1000, constraint('-', 24_000)), point(1100)]);
  // Over the whole route the climb meets 30,000 ft last at 1015 NM and the descent, read
  // backwards, at 10 NM, which leaves no cruise between them. It is found inside the leg from 60
  // to 1000 NM instead.
  expect(direct).toMatchObject({ cruiseReached: true, errors: [] });
  expect(direct.tocDistanceNm).toBeCloseTo(60 + 16_000 / 400);
  expect(direct.todDistanceNm).toBeCloseTo(1000 - 6000 / 320);
  // A SID's own limit is not climbed over.
  expect(profile([point(0), sid, point(80)], 15_000).cruiseReached).toBe(false);
});

test('nobody climbs again during the descent', () => {
  const early = profile([point(0), point(200, constraint('@', 10_000)), point(250), point(300)]);
  // The descent path would allow 50 x 320 = 16,000 ft at 250 NM. That point lies past the top of
  // descent at 137.5 NM, so the 10,000 ft before it are kept.
  expect(early.altitudesFt.map(Math.round)).toEqual([0, 10_000, 10_000, 0]);
});

test('what is no flight has no profile', () => {
  expect(profile([point(0)]).errors).toEqual(['tooShort']);
  const nothing = profile([point(0), point(0.4)], 50);
  expect(nothing).toMatchObject({ errors: ['tooShort', 'cruiseTooLow'], points: [] });
  // Distances are given even without a profile, one for each waypoint.
  expect(nothing.distancesNm).toHaveLength(2);
});

test.each([
  [5000, constraint('B', 9000, 7000), 7000],
  [8000, constraint('B', 9000, 7000), 8000],
  [12_000, constraint('B', 9000, 7000), 9000],
  [12_000, constraint('@', 9000), 9000],
  [12_000, constraint('+', 9000), 12_000],
  [12_000, null, 12_000],
])('%i ft under %j is %i ft', (altitudeFt, limit, expected) => {
  expect(applyAltitudeConstraint(altitudeFt, limit)).toBe(expected);
});

test('safe altitudes clear the ground, and are none where it is not known', () => {
  // 1234 + 1000 = 2234 ft is rounded up to the next 500, while 5500 is already a multiple and
  // stays.
  expect(legSafeAltitudes([0, 1234, 4500])).toEqual({
    perLegFt: [1000, 2500, 5500],
    routeFt: 5500,
  });
  // One unknown leg leaves the whole route without a figure, since its ground might be the
  // highest.
  expect(legSafeAltitudes([0, null])).toEqual({ perLegFt: [1000, null], routeFt: null });
  expect(legSafeAltitudes([]).routeFt).toBeNull();
});

test('the cruise altitude is the stored one, else the highest on the way', () => {
  const waypoint = (via: string, altitude: number) => ({
    type: 11,
    id: via,
    via,
    altitude,
    latitude: 0,
    longitude: 0,
  });
  const plan = { waypoints: [waypoint('ADEP', 40_000), waypoint('UN1', 31_000)] };
  expect(planCruiseAltitudeFt(plan, 35_000)).toBe(35_000);
  // The 40,000 ft of the departure airport do not count.
  expect(planCruiseAltitudeFt(plan, null)).toBe(31_000);
  // A stored 0 is taken as no altitude at all.
  expect(planCruiseAltitudeFt({ waypoints: [] }, 0)).toBeNull();
});

test.each([
  [null, '—'],
  [900, '900 ft'],
  [17_999, '17,999 ft'],
  [18_049, 'FL180'],
  [18_050, 'FL181'],
])('%s ft reads %s', (altitudeFt, text) => {
  expect(formatFlightLevel(altitudeFt)).toBe(text);
});

test('a place over the ocean has the name that it has on the map', () => {
  const place = { id: '+57.000_-020.000', latitude: 57, longitude: -20 };
  const waypoints = [point(0), place, point(200)];
  const plan = { waypoints } as unknown as EnrichedFlightPlan;
  const { points } = planProfile(plan, { airports: [], cruiseFt: 30_000, gradients: jet });
  expect(points.map(({ ident }) => ident)).toContain('57.0/-20.0');
});
