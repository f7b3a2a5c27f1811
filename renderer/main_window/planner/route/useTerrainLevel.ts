import { useEffect, useEffectEvent } from 'react';
import { isBuilderPlanOnMap, usePlanBuilderStore } from '../usePlanBuilderStore';
import type { LevelSuggestion } from './useLevelSuggestion';

/** Keeps a suggested level clear of the ground, which is known only after the route. */
export function useTerrainLevel(
  isOpen: boolean,
  safeFt: number | null,
  { raiseSuggestion }: LevelSuggestion,
): void {
  const cruiseAltitudeFt = usePlanBuilderStore((state) => state.cruiseAltitudeFt);

  const clearGround = useEffectEvent(() => {
    const plan = usePlanBuilderStore.getState();
    // A saved plan stays as it was saved.
    if (!isOpen || safeFt === null || plan.savedPath !== null || !isBuilderPlanOnMap(plan)) return;
    raiseSuggestion(safeFt);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can leave the level too low
  useEffect(clearGround, [isOpen, safeFt, cruiseAltitudeFt]);
}
