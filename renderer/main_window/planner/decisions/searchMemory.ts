import { BY_PILOT, type SearchMemory, type SuggestedLevel } from '@common/plan/planDecisions';
import type { PlanBuilderState } from '../planBuilderState';
import { ownJoinIds } from '../route/ownJoinIds';

/** Null where the level is the pilot's own. */
export const plannersLevel = ({
  suggestedLevel,
  cruiseAltitudeFt,
}: Pick<PlanBuilderState, 'suggestedLevel' | 'cruiseAltitudeFt'>): SuggestedLevel | null =>
  suggestedLevel?.ft === cruiseAltitudeFt ? suggestedLevel : null;

/** For what a search that begins now looks for a route. */
export function searchMemory(plan: PlanBuilderState, isRepeated: boolean): SearchMemory {
  const { departure, arrival, cruiseAltitudeFt } = plan;
  const planners = plannersLevel(plan);
  return {
    runways: [departure?.runway ?? null, arrival?.runway ?? null],
    levelFt: cruiseAltitudeFt,
    levelOf: planners ? `${planners.aircraftClass} ${planners.ceilingFt}` : BY_PILOT,
    joinIds: ownJoinIds(plan),
    isRepeated,
  };
}
