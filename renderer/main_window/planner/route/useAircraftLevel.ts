import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useEffect, useEffectEvent, useRef } from 'react';
import { raiseLevelFloor } from '../cruiseLevels';
import type { PickedAircraft } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { isAutoRouted } from './routeTokens';
import type { LevelSuggestion } from './useLevelSuggestion';

interface AircraftLevelInput {
  isOpen: boolean;
  /** Null while no aircraft is known. */
  aircraftType: string | null;
  aircraftClass: AircraftClass;
  areTracksKnown: boolean;
  suggestion: LevelSuggestion;
  reroute: () => void;
}

/**
 * Fills in a level where the plan has none. Another aircraft gets another one, and after it another
 * automatic route. Answers how to change the aircraft; null follows the simulator.
 */
export function useAircraftLevel({
  isOpen,
  aircraftType,
  aircraftClass,
  areTracksKnown,
  suggestion: { suggestLevel, isOutdated, ceilingFt },
  reroute,
}: AircraftLevelInput): (aircraft: PickedAircraft | null) => void {
  const plan = usePlanBuilderStore();
  const { cruiseAltitudeFt, autoRouting } = plan;
  const hasAutomaticRoute = autoRouting || isAutoRouted(plan);
  /** The route no longer fits the aircraft. */
  const isRerouteDue = useRef(false);

  const resolved = plan.status === 'ready' ? plan.result : null;
  const fillLevel = useEffectEvent(() => {
    if (!resolved || cruiseAltitudeFt !== null || !areTracksKnown) return;
    // A route that is to be found anew does not bind the aircraft to the airways of the last one.
    const isRouteToCome = isRerouteDue.current && hasAutomaticRoute;
    const band = raiseLevelFloor(resolved.levels, plan.procedures);
    suggestLevel(resolved.distanceNm, isRouteToCome ? undefined : band);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can make the level due
  useEffect(fillLevel, [resolved, cruiseAltitudeFt, areTracksKnown]);

  const rerouteForAircraft = useEffectEvent(() => {
    if (!isRerouteDue.current || cruiseAltitudeFt === null || autoRouting) return;
    isRerouteDue.current = false;
    if (isAutoRouted(plan)) reroute();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can end the wait
  useEffect(rerouteForAircraft, [cruiseAltitudeFt, autoRouting]);

  const followFlownAircraft = useEffectEvent(() => {
    // Without the simulator nothing is known that would speak against the level.
    if (!isOpen || aircraftType === null || plan.savedPath !== null || !isOutdated()) return;
    if (hasAutomaticRoute) isRerouteDue.current = true;
    plan.setCruiseAltitude(null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another aircraft may want another level
  useEffect(followFlownAircraft, [isOpen, aircraftClass, ceilingFt]);

  return (aircraft) => {
    if (hasAutomaticRoute) isRerouteDue.current = true;
    plan.setPlanAircraft(aircraft);
  };
}
