/*
 * Works out which aircraft a plan is for and how it flies, from five stores at once. One function
 * collects the inputs and recalculates only if one of them differs from the last time; the hook
 * and code outside components both read through it and so share one record. The subscription
 * covers the same stores, and the two have to stay in step: a store that is read but not listened
 * to would leave components with old figures.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { PlanAircraft } from '@common/plan/planDecisions';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { AircraftCategory } from '@common/sim/xplaneState';
import { useSyncExternalStore } from 'react';
import { shallow } from 'zustand/shallow';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { type FuelPolicy, plannerProfile } from './fuelPolicy';
import {
  type AircraftPerformanceProfile,
  type BuiltinPerformanceEntry,
  builtinPerformance,
  type ClassGradients,
  gradientsFromProfile,
  typeDesignator,
} from './performanceProfile';
import { classForPlan, resolvePlanAircraft } from './plannerAircraft';
import { usualGradients } from './typeSpeeds';
import {
  type StoredPerformanceProfile,
  useAircraftPerformanceStore,
} from './useAircraftPerformanceStore';

/** The aircraft of the plan and how it flies. */
export interface PlannerPerformance {
  /**
   * Null when no aircraft is picked, flying or set up.
   */
  aircraft: PlanAircraft | null;
  builtin: BuiltinPerformanceEntry | null;
  /** The pilot's own, which wins over the built-in one. */
  pilotProfile: StoredPerformanceProfile | null;
  /** With the pilot's fuel policy; null for a type without figures. */
  perf: AircraftPerformanceProfile | null;
  /** Of the class where the type has none. */
  profilePerf: ClassGradients;
  cls: AircraftClass;
  /** False where nothing flies and nothing is set up: the class is only assumed. */
  isKnown: boolean;
}

/**
 * Each field is compared by identity to decide whether to work things out again, so none may be an
 * object built afresh at each reading.
 */
interface PerformanceSources extends FuelPolicy {
  planAircraft: PlanAircraft | null;
  aircraftClass: AircraftClass | null;
  simulatorType: string | undefined;
  category: AircraftCategory | null | undefined;
  setupAircraft: ScannedAircraft | null;
  ownProfiles: Record<string, StoredPerformanceProfile>;
}

/**
 * Whatever is not named here falls into the policy, so a new source that is no part of it has to
 * be taken out by name.
 */
function workOut({
  planAircraft,
  aircraftClass,
  simulatorType,
  category,
  setupAircraft,
  ownProfiles,
  ...policy
}: PerformanceSources): PlannerPerformance {
  const aircraft = resolvePlanAircraft(planAircraft, simulatorType, setupAircraft);
  // The store has its profiles under designators, so the code is reduced in the same way before
  // the lookup.
  const pilotProfile = (aircraft && ownProfiles[typeDesignator(aircraft.icao)]) ?? null;
  // A class chosen in the plan wins over the one derived from the aircraft.
  const cls = aircraftClass ?? classForPlan(aircraft, setupAircraft, category);
  const builtin = aircraft && builtinPerformance(aircraft.icao);
  const perf = aircraft && plannerProfile(aircraft, pilotProfile, builtin, policy);
  // Without figures, the class and the type's usual cruise speed have to do. This also works with
  // no aircraft at all.
  const profilePerf = perf
    ? gradientsFromProfile(perf)
    : usualGradients(cls, aircraft?.icao ?? null);
  const isKnown = Boolean(aircraft ?? aircraftClass ?? category);
  return { aircraft, builtin, pilotProfile, perf, profilePerf, cls, isKnown };
}

/**
 * Shared by all callers. React compares snapshots by identity, so a new object at each reading
 * would make components render again without end.
 */
let latest: { sources: PerformanceSources; performance: PlannerPerformance } | null = null;

/** For code outside components. The same record until something in it changes. */
export function readPlannerPerformance(): PlannerPerformance {
  const { planAircraft, aircraftClass } = usePlanBuilderStore.getState();
  const { state } = useXPlaneStateStore.getState();
  // Taken out one by one, so that a change to other settings does not lead to a new record.
  const { reserveMinutes, contingencyPercent, taxiMinutes } = useSettingsStore.getState().planner;
  const sources = {
    planAircraft,
    aircraftClass,
    simulatorType: state?.icaoType,
    category: state?.aircraftCategory,
    setupAircraft: useLaunchStore.getState().selectedAircraft,
    ownProfiles: useAircraftPerformanceStore.getState().profiles,
    reserveMinutes,
    contingencyPercent,
    taxiMinutes,
  };
  // A shallow comparison is enough, as the stores' values are compared by reference and the policy
  // consists of single values.
  if (!latest || !shallow(latest.sources, sources)) {
    latest = { sources, performance: workOut(sources) };
  }
  return latest.performance;
}

export const usePlannerPerformance = (): PlannerPerformance =>
  useSyncExternalStore(onPerformanceSources, readPlannerPerformance);

/** Calls the listener whenever something may have changed. */
export function onPerformanceSources(listener: () => void): () => void {
  // Has to name each store that readPlannerPerformance reads. The listener may be called for
  // unrelated changes too, which costs little because the record then stays the same.
  const stores = [
    usePlanBuilderStore,
    useXPlaneStateStore,
    useLaunchStore,
    useAircraftPerformanceStore,
    useSettingsStore,
  ];
  const endings = stores.map((store) => store.subscribe(listener));
  // Ends all the subscriptions together, as React expects of the function it gets back.
  return () => {
    for (const end of endings) end();
  };
}
