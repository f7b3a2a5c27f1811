import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useMemo } from 'react';
import type { PlanAircraft } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { plannerProfile } from './fuelPolicy';
import {
  type AircraftPerformanceProfile,
  type BuiltinPerformanceEntry,
  builtinPerformance,
  CLASS_PROFILE_DEFAULTS,
  type ClassGradients,
  gradientsFromProfile,
  typeDesignator,
} from './performanceProfile';
import { classForPlan, resolvePlanAircraft } from './plannerAircraft';
import {
  type StoredPerformanceProfile,
  useAircraftPerformanceStore,
} from './useAircraftPerformanceStore';

/** The aircraft of the plan and how it flies. */
export interface PlannerPerformance {
  aircraft: PlanAircraft | null;
  builtin: BuiltinPerformanceEntry | null;
  /** The pilot's own, which wins over the built-in one. */
  pilotProfile: StoredPerformanceProfile | null;
  /** With the pilot's fuel policy; null for a type without figures. */
  perf: AircraftPerformanceProfile | null;
  /** Of the class where the type has no figures. */
  profilePerf: ClassGradients;
  cls: AircraftClass;
}

export function usePlannerPerformance(): PlannerPerformance {
  const planAircraft = usePlanBuilderStore((state) => state.planAircraft);
  const aircraftClass = usePlanBuilderStore((state) => state.aircraftClass);
  const simulatorType = useXPlaneStateStore(({ state }) => state?.icaoType);
  const category = useXPlaneStateStore(({ state }) => state?.aircraftCategory);
  const setupAircraft = useLaunchStore((state) => state.selectedAircraft);
  const ownProfiles = useAircraftPerformanceStore((state) => state.profiles);
  const reserveMinutes = useSettingsStore((state) => state.planner.reserveMinutes);
  const contingencyPercent = useSettingsStore((state) => state.planner.contingencyPercent);
  const taxiMinutes = useSettingsStore((state) => state.planner.taxiMinutes);

  const aircraft = useMemo(
    () => resolvePlanAircraft(planAircraft, simulatorType, setupAircraft),
    [planAircraft, simulatorType, setupAircraft],
  );
  const pilotProfile = (aircraft && ownProfiles[typeDesignator(aircraft.icao)]) ?? null;
  const cls = aircraftClass ?? classForPlan(aircraft, setupAircraft, category);

  return useMemo(() => {
    const builtin = aircraft && builtinPerformance(aircraft.icao);
    const policy = { reserveMinutes, contingencyPercent, taxiMinutes };
    const perf = aircraft && plannerProfile(aircraft, pilotProfile, builtin, policy);
    const profilePerf = perf ? gradientsFromProfile(perf) : CLASS_PROFILE_DEFAULTS[cls];
    return { aircraft, builtin, pilotProfile, perf, profilePerf, cls };
  }, [aircraft, pilotProfile, cls, reserveMinutes, contingencyPercent, taxiMinutes]);
}
