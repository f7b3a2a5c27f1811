import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useEffect } from 'react';
import type { FuelPlan } from '../performance/fuelPlan';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Tells the flight that is set up what the plan is for. */
export function useOfferedLoad(
  aircraft: PlannerPerformance['aircraft'],
  fuelPlan: FuelPlan | null,
): void {
  const departureIcao = usePlanBuilderStore((state) => state.departure?.icao);
  const arrivalIcao = usePlanBuilderStore((state) => state.arrival?.icao);
  const aircraftType = aircraft?.icao;
  // Where nobody picked one, another that flies or is set up makes no other plan.
  const pickedType = aircraft?.origin === 'plan' ? aircraftType : null;
  const blockFuelLbs = fuelPlan?.blockFuelLbs ?? null;

  useEffect(() => {
    const isPlanned = departureIcao && arrivalIcao && aircraftType;
    const flight = [departureIcao, arrivalIcao, pickedType].join(' ');
    useLaunchStore.setState({
      plannedLoad: isPlanned ? { flight, aircraftType, blockFuelLbs } : null,
      // The same flight is a new one once its plan was cleared.
      ...(!departureIcao && !arrivalIcao && { equippedFlight: null }),
    });
  }, [departureIcao, arrivalIcao, aircraftType, pickedType, blockFuelLbs]);
}
