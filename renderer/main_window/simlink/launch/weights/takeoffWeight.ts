import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/** Pounds, as everything here. */
export interface TakeoffWeight {
  empty: number;
  fuel: number;
  payload: number;
  total: number;
  max: number;
  /** How far above the maximum; 0 at the maximum and where none is known. */
  excess: number;
  spare: number;
}

const tankCapacity = ({ tankRatios, maxFuel }: ScannedAircraft, tank: number): number =>
  (tankRatios[tank] ?? 0) * maxFuel;

export const tankFuel = (
  aircraft: ScannedAircraft,
  tankPercentages: readonly number[],
  tank: number,
): number => (tankCapacity(aircraft, tank) * (tankPercentages[tank] ?? 0)) / 100;

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

export function takeoffWeight(
  aircraft: ScannedAircraft,
  tankPercentages: readonly number[],
  payloadWeights: readonly number[],
): TakeoffWeight {
  const { emptyWeight: empty, maxWeight: max, tankRatios } = aircraft;
  const fuel = sum(tankRatios.map((_, tank) => tankFuel(aircraft, tankPercentages, tank)));
  const payload = sum(payloadWeights);
  const total = empty + payload + fuel;
  const excess = max > 0 ? Math.max(0, total - max) : 0;
  return { empty, fuel, payload, total, max, excess, spare: Math.max(0, max - total) };
}

/** How full the tanks are on average, large and small ones alike. */
export const averageFill = (tankPercentages: readonly number[]): number =>
  Math.round(sum(tankPercentages) / Math.max(1, tankPercentages.length));
