/*
 * Checks how the planned fuel is spread over the tanks, including shares that don't add up to 1,
 * too much fuel and no capacity.
 */
import { expect, test } from 'vitest';
import { tankPercentages } from './aircraftLoad';

test('all tanks are filled alike, and hold the fuel of the plan', () => {
  const tankRatios = [0.5, 0.5];
  expect(tankPercentages({ maxFuel: 30_000, tankRatios }, 11_250)).toEqual([37.5, 37.5]);
  // The shares make 0.75 of 30,000, so 11,250 is half of 22,500.
  expect(tankPercentages({ maxFuel: 30_000, tankRatios: [0.25, 0.5] }, 11_250)).toEqual([50, 50]);
  expect(tankPercentages({ maxFuel: 30_000, tankRatios: [0.75, 0.75] }, 11_250)).toEqual([25, 25]);
  expect(tankPercentages({ maxFuel: 30_000, tankRatios }, 40_000)).toEqual([100, 100]);
  expect(tankPercentages({ maxFuel: 0, tankRatios }, 10_000)).toEqual([0, 0]);
});
