import { useAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { greatCircleNm } from '@common/geo/greatCircle';
import { useMemo } from 'react';
import { computeFuelPlan, type FuelPlan } from '../performance/fuelPlan';
import { gradientsFromProfile } from '../performance/performanceProfile';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { profileInputPoints } from '../profile/profileInputPoints';
import { computeVerticalProfile, planCruiseAltitudeFt } from '../profile/verticalProfile';
import { tailwindFunction, useWindsAloft, windSamplePoints } from '../profile/windsAloft';
import { useFlightPlanStore } from '../useFlightPlanStore';
import { isBuilderPlanOnMap, usePlanBuilderStore } from '../usePlanBuilderStore';
import { useSteadyResolution } from '../useSteadyResolution';

export type WindState = 'off' | 'loading' | 'forecast' | 'failed';

export interface PlanFuel {
  /** Null without a resolved route, or without figures for the aircraft. */
  fuelPlan: FuelPlan | null;
  wind: WindState;
}

/** What the plan being built takes in time and fuel, with the forecast winds once they are known. */
export function usePlanFuel({ perf }: PlannerPerformance): PlanFuel {
  const airports = useAirportList();
  const isResolved = useSteadyResolution() !== null;
  const mapPlan = useFlightPlanStore((state) => state.fmsData);
  // A briefing on the map is another flight.
  const isOwnPlan = usePlanBuilderStore(isBuilderPlanOnMap);
  const plannedCruiseFt = usePlanBuilderStore((state) => state.cruiseAltitudeFt);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const alternate = usePlanBuilderStore((state) => state.alternate);
  const usesWinds = useSettingsStore((state) => state.planner.windsAloft);

  const profile = useMemo(() => {
    const cruiseFt = mapPlan && planCruiseAltitudeFt(mapPlan, plannedCruiseFt);
    if (!perf || !isResolved || !isOwnPlan || !mapPlan || !cruiseFt) return null;
    const points = profileInputPoints(mapPlan, airports);
    const computed = computeVerticalProfile(points, cruiseFt, gradientsFromProfile(perf));
    const isUsable = !computed.errors.some((error) => error !== 'cruiseNotReached');
    return isUsable ? computed : null;
  }, [perf, isResolved, isOwnPlan, mapPlan, plannedCruiseFt, airports]);

  const windPoints = useMemo(() => windSamplePoints(profile?.points ?? []), [profile]);
  const winds = useWindsAloft(windPoints, usesWinds && profile !== null);
  const forecast = usesWinds ? winds.data : undefined;

  const fuelPlan = useMemo(() => {
    if (!perf || !profile) return null;
    const alternateNm = arrival && alternate ? greatCircleNm(arrival, alternate) : null;
    return computeFuelPlan(perf, profile, alternateNm, forecast && tailwindFunction(forecast));
  }, [perf, profile, arrival, alternate, forecast]);

  const wind = windState(usesWinds, forecast !== undefined, winds.isError);
  return useMemo(() => ({ fuelPlan, wind }), [fuelPlan, wind]);
}

function windState(usesWinds: boolean, hasForecast: boolean, hasFailed: boolean): WindState {
  if (!usesWinds) return 'off';
  if (hasForecast) return 'forecast';
  return hasFailed ? 'failed' : 'loading';
}
