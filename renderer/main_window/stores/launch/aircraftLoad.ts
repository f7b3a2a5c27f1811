import { clamp } from '@common/math/clamp';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';

type FuelFacts = Pick<ScannedAircraft, 'maxFuel' | 'tankRatios'>;

/**
 * Some files say how much fuel the aircraft takes, and not into which tanks. X-Plane gets no load for
 * such an aircraft: it would empty all tanks, and loads it by itself otherwise.
 */
export const isLoadedByXPlane = ({ maxFuel, tankRatios }: FuelFacts): boolean =>
  maxFuel > 0 && !tankRatios.some((ratio) => ratio > 0);

/** How full each tank has to be, in percent: all alike. */
export function tankPercentages(
  { maxFuel, tankRatios }: FuelFacts,
  blockFuelLbs: number,
): number[] {
  const percent = maxFuel > 0 ? clamp((blockFuelLbs / maxFuel) * 100, 0, 100) : 0;
  return tankRatios.map(() => Math.round(percent * 10) / 10);
}
