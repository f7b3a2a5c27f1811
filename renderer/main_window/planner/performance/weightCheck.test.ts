/*
 * Runs the choice of limits and the weight sums together, on one fuel plan whose figures sit right
 * at the edges.
 */
import { expect, test } from 'vitest';
import type { FuelPlan } from './fuelPlan';
import { weightCheck, weightLimitsFor } from './weightCheck';

const STAGE = { distanceNm: 0, minutes: 0, fuelLbs: 0 };
const fuel: FuelPlan = {
  climb: STAGE,
  cruise: STAGE,
  descent: STAGE,
  tripMinutes: 0,
  tripFuelLbs: 12_000,
  contingencyFuelLbs: 0,
  alternate: null,
  reserveFuelLbs: 0,
  extraFuelLbs: 0,
  taxiFuelLbs: 500,
  blockFuelLbs: 20_000,
  exceedsUsableFuel: false,
  legs: [],
  averageTailwindKt: null,
};
const builtin = {
  emptyLbs: 91_271,
  maxTakeoffLbs: 174_165,
  maxLandingLbs: 127_499,
  maxZeroFuelLbs: null,
};

test("weights add up, against the aircraft's own limits where it has them", () => {
  const limits = weightLimitsFor({ emptyWeight: 90_000, maxWeight: 139_500 }, builtin);
  // Takeoff is 120,000 + 20,000 - 500 = 139,500, which equals its limit and so is not over.
  // Landing takes off 12,000 of trip fuel: 127,500, one pound above the built-in limit.
  expect(weightCheck(limits, 30_000, fuel)).toEqual({
    payloadLbs: 30_000,
    zeroFuel: { lbs: 120_000, limitLbs: null, over: false },
    takeoff: { lbs: 139_500, limitLbs: 139_500, over: false },
    landing: { lbs: 127_500, limitLbs: 127_499, over: true },
  });
  // Zeros count as unknown, so the built-in figures come through.
  expect(weightLimitsFor({ emptyWeight: 0, maxWeight: 0 }, builtin)).toEqual(builtin);
  expect(weightCheck(weightLimitsFor(null, null), 0, fuel)).toBeNull();
});
