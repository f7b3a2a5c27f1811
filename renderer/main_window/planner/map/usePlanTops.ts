import { usePlannerPerformance } from '@app/planner/performance/usePlannerPerformance';
import { planProfile } from '@app/planner/profile/planProfile';
import { useMapCruiseFt } from '@app/planner/profile/useMapCruiseFt';
import type { VerticalProfile } from '@app/planner/profile/verticalProfile';
import { useAirportList } from '@app/queries/useAirportList';
import type { Position } from '@common/geo/position';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import { useMemo } from 'react';

/** Where the climb ends and the descent begins, as far as that is known. */
export interface PlanTops {
  climb?: Position;
  descent?: Position;
}

const NO_TOPS: PlanTops = {};

export function usePlanTops(plan: EnrichedFlightPlan | null): PlanTops {
  const cruiseFt = useMapCruiseFt();
  const airports = useAirportList();
  const { profilePerf } = usePlannerPerformance();
  return useMemo(() => {
    if (!plan || cruiseFt === null) return NO_TOPS;
    return planTops(planProfile(plan, { airports, cruiseFt, gradients: profilePerf }));
  }, [plan, cruiseFt, airports, profilePerf]);
}

/** Where the level is never reached, the descent begins as the climb ends, and one mark is enough. */
export function planTops({
  points,
  tocDistanceNm,
  todDistanceNm,
}: Pick<VerticalProfile, 'points' | 'tocDistanceNm' | 'todDistanceNm'>): PlanTops {
  const at = (wantedNm: number | null) => points.find(({ distanceNm }) => distanceNm === wantedNm);
  return {
    climb: at(tocDistanceNm),
    descent: todDistanceNm === tocDistanceNm ? undefined : at(todDistanceNm),
  };
}
