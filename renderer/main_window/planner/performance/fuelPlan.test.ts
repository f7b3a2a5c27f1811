/*
 * Checks the fuel policy and the fuel plan together, from built-in figures through a vertical
 * profile to the fuel of stages and legs. Most tests share one A320 flight of ten degrees along
 * the equator, computed once when the module loads. Two tables compare trip fuel with known
 * consumption of airliners, so they guard the built-in figures as well as the arithmetic. The
 * remaining tests cover wind, tanks that are too small and a profile without points.
 */
import { NM_PER_DEGREE } from '@common/geo/lengths';
import { unitConstants } from '@common/units/unitConstants';
import { expect, test } from 'vitest';
import { computeVerticalProfile, type VerticalProfile } from '../profile/verticalProfile';
import { computeFuelPlan } from './fuelPlan';
import { applyFuelPolicy, plannerProfile } from './fuelPolicy';
import { builtinPerformance, gradientsFromProfile } from './performanceProfile';

/**
 * With the A320's cruise flow of 5571 lb/h, 45 minutes give a reserve of 5571 × 45 / 60 = 4178.25
 * lb.
 */
const POLICY = { reserveMinutes: 45, contingencyPercent: 5, taxiMinutes: 10 };
const a320 = builtinPerformance('A320');
// Stops the whole module with a clear message, and lets the compiler treat the entry as present in
// the tests below.
if (!a320) throw new Error('There are no figures to test with');
/**
 * The null for the tanks keeps the profile's own 42,699 lb.
 */
const performance = applyFuelPolicy(a320.profile, a320.idleFuelFlowLbsPerHour, POLICY, null);

/**
 * On the equator a distance is simply the difference in longitude, at about 60 nm for a degree.
 */
const onEquator = (longitude: number) => ({
  id: `${longitude}`,
  latitude: 0,
  longitude,
  via: 'DRCT',
  constraint: null,
});
/**
 * The way is about 600 nm long. At 253.3 ft per nm the climb to 35,000 ft takes about 138 nm, so
 * the top of climb falls before the middle point and the top of descent after it.
 */
const profile = computeVerticalProfile(
  [0, 5, 10].map(onEquator),
  35_000,
  gradientsFromProfile(performance),
);

test('the fuel policy gives reserve, contingency and the fuel for taxiing', () => {
  expect(performance).toMatchObject({
    reserveFuelLbs: 4178.25,
    taxiFuelLbs: expect.closeTo(229.17, 2),
    contingencyPercent: 5,
    usableFuelLbs: 42_699,
  });
});

test("the pilot's own taxi and extra fuel count, and the tanks of the aircraft where it names none", () => {
  // The contingency of 10 must lose to the policy's 5, while the taxi and extra fuel must survive.
  const own = { ...a320.profile, taxiFuelLbs: 300, extraFuelLbs: 500, contingencyPercent: 10 };
  const planned = (usableFuelLbs: number) =>
    plannerProfile(
      { usableFuelLbs: 40_000 },
      { profile: { ...own, usableFuelLbs }, updatedAt: 0 },
      a320,
      POLICY,
    );
  // A pilot's profile has no idle flow, so the 300 lb for taxiing stays as entered. Usable fuel of
  // 0 means unknown, which lets the aircraft's 40,000 lb in.
  expect(planned(0)).toMatchObject({
    taxiFuelLbs: 300,
    extraFuelLbs: 500,
    contingencyPercent: 5,
    reserveFuelLbs: 4178.25,
    usableFuelLbs: 40_000,
  });
  expect(planned(41_000)?.usableFuelLbs).toBe(41_000);
  // Without a pilot's profile or built-in figures there is nothing to plan with.
  expect(plannerProfile({ usableFuelLbs: null }, null, null, POLICY)).toBeNull();
});

/** Among the longest flights that airlines fly daily with it, and the tonnes an hour that it burns there. */
test.each([
  ['A319', 2900, 2.3],
  ['A320', 2300, 2.5],
  ['A321', 2400, 2.9],
  ['A332', 6000, 5.6],
  ['A333', 5300, 5.8],
  ['A343', 6300, 6.8],
  ['A388', 7668, 11.9],
  ['B737', 2800, 2.3],
  ['B738', 2800, 2.5],
  ['B739', 2600, 2.6],
  ['B744', 6883, 10.7],
  ['B752', 3450, 3.6],
  ['B77W', 7250, 7.8],
  ['B788', 6300, 4.9],
  ['B789', 7829, 5.4],
  ['E190', 2000, 1.9],
])('a %s flies %d nm with the fuel that airlines know of', (type, distanceNm, tonnesPerHour) => {
  const builtin = builtinPerformance(type);
  const figures = plannerProfile({ usableFuelLbs: null }, null, builtin, POLICY);
  if (!figures) throw new Error('It has no figures');
  // The distance is turned into degrees of longitude, so two points on the equator lie that far
  // apart.
  const way = computeVerticalProfile(
    [0, distanceNm / NM_PER_DEGREE].map(onEquator),
    36_000,
    gradientsFromProfile(figures),
  );
  const { tripFuelLbs, tripMinutes, exceedsUsableFuel } = computeFuelPlan(figures, way, 100);
  // Pounds become tonnes and minutes become hours, which gives the average flow over climb, cruise
  // and descent.
  const burnt = (tripFuelLbs * unitConstants.kgPerLb) / 1000 / (tripMinutes / 60);
  // The ratio may be off by 7% either way, so 2.5 t/h accepts about 2.33 to 2.67.
  expect(Math.abs(burnt / tonnesPerHour - 1)).toBeLessThan(0.07);
  expect(exceedsUsableFuel).toBe(false);
});

test.each([
  ['A320', 125, 18_000, 1.33],
  ['A320', 250, 27_000, 2.19],
  ['B738', 250, 27_000, 2],
])(
  'a short flight of a %s over %d nm at %d ft burns %d t',
  (type, distanceNm, cruiseFt, tonnes) => {
    // These rows compare the whole trip fuel in tonnes, not an hourly flow. Climb weighs far more
    // on such short ways.
    const figures = plannerProfile({ usableFuelLbs: null }, null, builtinPerformance(type), POLICY);
    if (!figures) throw new Error('It has no figures');
    const ends = [0, distanceNm / NM_PER_DEGREE].map(onEquator);
    const way = computeVerticalProfile(ends, cruiseFt, gradientsFromProfile(figures));
    const burnt = (computeFuelPlan(figures, way).tripFuelLbs * unitConstants.kgPerLb) / 1000;
    // The tolerance is 10%, so 1.33 t accepts about 1.20 to 1.46.
    expect(Math.abs(burnt / tonnes - 1)).toBeLessThan(0.1);
  },
);

test('a flight takes the fuel of its stages, and lands with what was not for the trip', () => {
  const plan = computeFuelPlan(performance, profile, 100);
  const { climb, cruise, descent, legs } = plan;
  expect(climb.distanceNm + cruise.distanceNm + descent.distanceNm).toBeCloseTo(
    profile.totalDistanceNm,
  );
  expect(cruise.fuelLbs).toBeCloseTo((cruise.distanceNm / 448) * 5571);
  // The built-in profile has zeros for the alternate, so cruise figures apply: 100 nm at 448 kt
  // take 13.4 minutes, and at 5571 lb/h burn 1243.5 lb.
  expect(plan.alternate).toMatchObject({
    minutes: expect.closeTo(13.4, 1),
    fuelLbs: expect.closeTo(1243.5, 1),
  });
  // A row carries the stage of the leg that ends at its point, so TOC still belongs to the climb
  // and TOD to the cruise.
  expect(legs.map(({ ident, stage }) => [ident, stage])).toEqual([
    ['0', 'CLB'],
    ['TOC', 'CLB'],
    ['5', 'CRZ'],
    ['TOD', 'CRZ'],
    ['10', 'DSC'],
  ]);
  // The first row stands at takeoff: the taxi fuel is gone and no leg has burnt anything yet.
  expect(legs[0]?.fuelRemainingLbs).toBeCloseTo(plan.blockFuelLbs - plan.taxiFuelLbs);
  expect(legs.at(-1)?.elapsedMinutes).toBeCloseTo(plan.tripMinutes);
  // Extra fuel is missing from this sum because it is 0 in a built-in profile. A precision of 0
  // allows a difference of just under half a pound.
  expect(legs.at(-1)?.fuelRemainingLbs).toBeCloseTo(
    plan.contingencyFuelLbs + 1243.5 + plan.reserveFuelLbs,
    0,
  );
  // No wind function was given, so the average is null. A calm forecast gives 0 instead, as the
  // next test shows.
  expect(plan).toMatchObject({ averageTailwindKt: null, exceedsUsableFuel: false });
  expect(computeFuelPlan(performance, profile).alternate).toBeNull();
  const smallTanks = { ...performance, usableFuelLbs: 5000 };
  expect(computeFuelPlan(smallTanks, profile).exceedsUsableFuel).toBe(true);
});

test('wind changes the time, but a headwind never stops the aircraft', () => {
  const calm = computeFuelPlan(performance, profile, null, () => 0);
  expect(calm.averageTailwindKt).toBe(0);
  const tailwind = computeFuelPlan(performance, profile, null, () => 100);
  expect(tailwind.averageTailwindKt).toBeCloseTo(100);
  expect(tailwind.tripFuelLbs).toBeLessThan(calm.tripFuelLbs);
  const storm = computeFuelPlan(performance, profile, null, () => -400);
  // A headwind of 400 kt would leave 48 kt, so the floor of 30% of the true airspeed holds, which
  // is 134.4 kt. Index 2 is the cruise leg that ends at the middle point.
  expect(storm.legs[2]?.groundSpeedKt).toBeCloseTo(0.3 * 448);
});

test('a profile without points is estimated by its distances', () => {
  // Without a top of descent, the descent is taken to begin at the top of climb. That leaves no
  // cruise and 300 − 100 = 200 nm of descent.
  const distances: VerticalProfile = {
    ...profile,
    points: [],
    tocDistanceNm: 100,
    todDistanceNm: null,
    totalDistanceNm: 300,
  };
  const { legs, climb, cruise, descent } = computeFuelPlan(performance, distances);
  expect(legs).toEqual([]);
  expect([climb, cruise, descent].map(({ distanceNm }) => distanceNm)).toEqual([100, 0, 200]);
});
