import { isLoadedByXPlane, tankPercentages } from '@app/stores/launch/aircraftLoad';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useMemo } from 'react';
import type { FuelPlan } from '../performance/fuelPlan';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { type WeightCheck, weightCheck, weightLimitsFor } from '../performance/weightCheck';

export interface PlanWeights {
  /** Null unless the flight is set up with the aircraft that the plan is for. */
  weights: WeightCheck | null;
  /** Fills the tanks of the flight that is set up. */
  loadFuel: (() => void) | null;
  /** Another aircraft than the plan's, with which the flight is set up. */
  otherSetupAircraft: string | null;
}

const NOTHING: PlanWeights = { weights: null, loadFuel: null, otherSetupAircraft: null };

/** Weighs the aircraft of the flight that is set up, with the fuel of the plan. */
export function usePlanWeights(
  { aircraft, builtin }: PlannerPerformance,
  fuelPlan: FuelPlan | null,
): PlanWeights {
  const setup = useLaunchStore((state) => state.selectedAircraft);
  const payloadWeights = useLaunchStore((state) => state.payloadWeights);

  return useMemo(() => {
    if (!aircraft || !setup) return NOTHING;
    if (setup.icao.trim().toUpperCase() !== aircraft.icao) {
      return { ...NOTHING, otherSetupAircraft: setup.name };
    }
    if (!fuelPlan) return NOTHING;
    const payloadLbs = payloadWeights.reduce((sum, weight) => sum + weight, 0);
    return {
      weights: weightCheck(weightLimitsFor(setup, builtin?.limits ?? null), payloadLbs, fuelPlan),
      loadFuel: isLoadedByXPlane(setup)
        ? null
        : () =>
            useLaunchStore.setState({
              tankPercentages: tankPercentages(setup, fuelPlan.blockFuelLbs),
            }),
      otherSetupAircraft: null,
    };
  }, [aircraft, builtin, setup, payloadWeights, fuelPlan]);
}
