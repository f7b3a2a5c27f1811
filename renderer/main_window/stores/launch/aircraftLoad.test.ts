import { expect, test } from 'vitest';
import { tankPercentages } from './aircraftLoad';

test('all tanks are filled alike', () => {
  const tankRatios = [0.5, 0.5];
  expect(tankPercentages({ maxFuel: 30_000, tankRatios }, 10_000)).toEqual([33.3, 33.3]);
  expect(tankPercentages({ maxFuel: 30_000, tankRatios }, 40_000)).toEqual([100, 100]);
  expect(tankPercentages({ maxFuel: 0, tankRatios }, 10_000)).toEqual([0, 0]);
});
