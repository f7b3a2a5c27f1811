import { useSettingsStore } from '@app/stores/useSettingsStore';
import { greatCircleNm } from '@common/geo/greatCircle';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { RouteJoins } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import type { LevelSuggestion } from './useLevelSuggestion';

interface NewPlanInput {
  isOpen: boolean;
  joins: RouteJoins;
  areProceduresLoading: boolean;
  areTracksKnown: boolean;
  suggestLevel: LevelSuggestion['suggestLevel'];
}

/** Gives each new pair of airports its level, and then one search for its route. */
export function useNewPlan({
  isOpen,
  joins,
  areProceduresLoading,
  areTracksKnown,
  suggestLevel,
}: NewPlanInput): void {
  const { departure, arrival, routeText, cruiseAltitudeFt, autoRoute } = usePlanBuilderStore();
  const autoRouteNewPlan = useSettingsStore((state) => state.planner.autoRouteNewPlan);
  const plannedPair = useRef<string | null>(null);

  const isNewPlan = isOpen && !areProceduresLoading && routeText === '';
  const planNewPair = useEffectEvent(() => {
    // Whoever plans the same flight anew gets its route anew.
    if (!departure || !arrival) {
      plannedPair.current = null;
      return;
    }
    const pair = `${departure.icao}-${arrival.icao}`;
    if (pair === plannedPair.current) return;
    // So does whoever comes back to it from a plan that brought its own route.
    plannedPair.current = null;
    if (!isNewPlan) return;
    if (cruiseAltitudeFt === null) {
      if (areTracksKnown) suggestLevel(greatCircleNm(departure, arrival));
      return;
    }
    plannedPair.current = pair;
    if (autoRouteNewPlan) void autoRoute(joins);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can make the plan ready
  useEffect(planNewPair, [
    isNewPlan,
    departure?.icao,
    arrival?.icao,
    cruiseAltitudeFt,
    areTracksKnown,
  ]);
}
