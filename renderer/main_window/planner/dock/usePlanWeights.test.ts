// @vitest-environment happy-dom
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import type { FuelPlan } from '../performance/fuelPlan';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { usePlanWeights } from './usePlanWeights';

afterEach(cleanup);

const performance = { aircraft: { icao: 'B738' }, builtin: null } as PlannerPerformance;
/**
 * Block fuel is what the tanks are filled with; the taxi part of it is burnt before takeoff.
 */
const fuelPlan = { blockFuelLbs: 20_000, taxiFuelLbs: 500, tripFuelLbs: 12_000 } as FuelPlan;

function weighed(icao: string) {
  const setup = {
    icao,
    name: 'My 737',
    emptyWeight: 90_000,
    maxFuel: 40_000,
    tankRatios: [0.3, 0.7],
  };
  // The store outlives each test, so the tanks are emptied here and the percentages found later
  // must come from loadFuel.
  useLaunchStore.setState({
    selectedAircraft: setup as ScannedAircraft,
    payloadWeights: [10_000, 20_000],
    tankPercentages: [],
  });
  return renderHook(() => usePlanWeights(performance, fuelPlan)).result.current;
}

// The code is given in lower case with spaces around it, and still has to match B738.
test('the aircraft that is set up is weighed and fuelled when it is of the planned type', () => {
  const { weights, loadFuel } = weighed(' b738 ');
  // 90,000 empty, 30,000 payload and 20,000 block fuel, less 500 for taxi.
  expect(weights?.takeoff.lbs).toBe(139_500);
  loadFuel?.();
  // 20,000 of 40,000 lbs fills both tanks to half, whatever their ratios.
  expect(useLaunchStore.getState().tankPercentages).toEqual([50, 50]);
});

test('another aircraft is only named', () => {
  expect(weighed('A320')).toEqual({ weights: null, loadFuel: null, otherSetupAircraft: 'My 737' });
});
