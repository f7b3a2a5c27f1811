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
    const pair = departure && arrival && `${departure.icao}-${arrival.icao}`;
    if (pair === plannedPair.current) return;
    // Whoever plans the same flight anew, or comes back to it, gets its route anew.
    plannedPair.current = null;
    if (!departure || !arrival || !isNewPlan) return;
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
