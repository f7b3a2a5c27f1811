import { clamp } from '@common/math/clamp';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';

type FuelFacts = Pick<ScannedAircraft, 'maxFuel' | 'tankRatios'>;

/**
 * Some files say how much fuel the aircraft takes, and not into which tanks. X-Plane gets no load for
 * such an aircraft: it would empty all tanks, and loads it by itself otherwise.
 */
export const isLoadedByXPlane = ({ maxFuel, tankRatios }: FuelFacts): boolean =>
  maxFuel > 0 && !tankRatios.some((ratio) => ratio > 0);

/** How full each tank has to be, in percent: all alike. Not in every file do their shares add up to 1. */
export function tankPercentages(
  { maxFuel, tankRatios }: FuelFacts,
  blockFuelLbs: number,
): number[] {
  const capacityLbs = tankRatios.reduce((total, ratio) => total + ratio * maxFuel, 0);
  const percent = capacityLbs > 0 ? clamp((blockFuelLbs / capacityLbs) * 100, 0, 100) : 0;
  return tankRatios.map(() => percent);
}
