import { cachedAirportList } from '@app/queries/useAirportList';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useEffect, useEffectEvent } from 'react';
import { raiseLevelFloor } from '../cruiseLevels';
import type { ClassGradients } from '../performance/performanceProfile';
import { profileInputPoints } from '../profile/profileInputPoints';
import { computeVerticalProfile, type VerticalProfile } from '../profile/verticalProfile';
import { isBuilderPlanOnMap, usePlanBuilderStore } from '../usePlanBuilderStore';
import type { LevelSuggestion } from './useLevelSuggestion';

/** Nobody climbs to a level only to leave it at once. */
const MIN_CRUISE_NM = 5;

interface RouteLevelInput {
  isOpen: boolean;
  /** Null until the ground below the plan is known. */
  safeFt: number | null;
  /** Of the aircraft's climb and descent. */
  gradients: ClassGradients;
  suggestion: LevelSuggestion;
}

/** Keeps a suggested level clear of the ground, and within reach on a short route. */
export function useRouteLevel({
  isOpen,
  safeFt,
  gradients,
  suggestion: { fitToRoute },
}: RouteLevelInput): void {
  const mapPlan = useFlightPlanStore((state) => state.fmsData);
  const cruiseAltitudeFt = usePlanBuilderStore((state) => state.cruiseAltitudeFt);
  const isSettled = usePlanBuilderStore(
    ({ status, autoRouting }) => status === 'ready' && !autoRouting,
  );

  const fitLevel = useEffectEvent(() => {
    // As it is now: the level may just have started a search.
    const plan = usePlanBuilderStore.getState();
    const { status, autoRouting, result, procedures } = plan;
    if (!isOpen || !mapPlan || !result || status !== 'ready' || autoRouting) return;
    // A saved plan stays as it was saved.
    if (plan.savedPath !== null || !isBuilderPlanOnMap(plan)) return;
    const points = profileInputPoints(mapPlan, cachedAirportList());
    fitToRoute({
      safeFt,
      floorFt: raiseLevelFloor(result.levels, procedures).minFt,
      isReached: (ft) => cruiseNm(computeVerticalProfile(points, ft, gradients)) >= MIN_CRUISE_NM,
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can make another level fit
  useEffect(fitLevel, [isOpen, safeFt, gradients, mapPlan, cruiseAltitudeFt, isSettled]);
}

const cruiseNm = ({ cruiseReached, tocDistanceNm, todDistanceNm }: VerticalProfile): number =>
  cruiseReached ? (todDistanceNm ?? 0) - (tocDistanceNm ?? 0) : 0;
