/*
 * Merges an aircraft's weight limits from two sources and measures a loaded flight against them.
 * The merged limits feed the check, where each weight builds on the one before: zero fuel, then
 * takeoff, then landing. A limit that neither source knows stays null all the way into the result,
 * and its weight is then not reported as over.
 */
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { FuelPlan } from './fuelPlan';

/** Pounds; null where the aircraft's data lack a limit. */
export interface WeightLimits {
  emptyLbs: number | null;
  maxTakeoffLbs: number | null;
  maxLandingLbs: number | null;
  maxZeroFuelLbs: number | null;
}

export interface WeightFigure {
  lbs: number;
  limitLbs: number | null;
  /** Heavier than a limit that is known. */
  over: boolean;
}

export interface WeightCheck {
  payloadLbs: number;
  zeroFuel: WeightFigure;
  takeoff: WeightFigure;
  landing: WeightFigure;
}

export function weightLimitsFor(
  aircraft: Pick<ScannedAircraft, 'emptyWeight' | 'maxWeight'> | null,
  builtin: WeightLimits | null,
): WeightLimits {
  // The aircraft's own figures win one by one, so its takeoff limit can stand beside a built-in
  // landing limit.
  return {
    emptyLbs: positive(aircraft?.emptyWeight) ?? builtin?.emptyLbs ?? null,
    maxTakeoffLbs: positive(aircraft?.maxWeight) ?? builtin?.maxTakeoffLbs ?? null,
    maxLandingLbs: builtin?.maxLandingLbs ?? null,
    maxZeroFuelLbs: builtin?.maxZeroFuelLbs ?? null,
  };
}

/** Aircraft files say 0 for what they don't know. */
const positive = (weight = 0): number | null => (weight > 0 ? weight : null);

/** Null when the empty weight isn't known. */
export function weightCheck(
  { emptyLbs, maxZeroFuelLbs, maxTakeoffLbs, maxLandingLbs }: WeightLimits,
  payloadLbs: number,
  { blockFuelLbs, taxiFuelLbs, tripFuelLbs }: FuelPlan,
): WeightCheck | null {
  if (emptyLbs === null) return null;
  const zeroFuelLbs = emptyLbs + payloadLbs;
  // Taxi fuel is part of the block fuel but is burnt before takeoff.
  const takeoffLbs = zeroFuelLbs + blockFuelLbs - taxiFuelLbs;
  return {
    payloadLbs,
    zeroFuel: figure(zeroFuelLbs, maxZeroFuelLbs),
    takeoff: figure(takeoffLbs, maxTakeoffLbs),
    landing: figure(takeoffLbs - tripFuelLbs, maxLandingLbs),
  };
}

const figure = (lbs: number, limitLbs: number | null): WeightFigure => ({
  lbs,
  limitLbs,
  over: limitLbs !== null && lbs > limitLbs,
});
