import { usePlannerPerformance } from '@app/planner/performance/usePlannerPerformance';
import { planProfile } from '@app/planner/profile/planProfile';
import { useMapCruiseFt } from '@app/planner/profile/useMapCruiseFt';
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
    const { points, tocDistanceNm, todDistanceNm } = planProfile(plan, {
      airports,
      cruiseFt,
      gradients: profilePerf,
    });
    return {
      climb: points.find(({ distanceNm }) => distanceNm === tocDistanceNm),
      descent: points.find(({ distanceNm }) => distanceNm === todDistanceNm),
    };
  }, [plan, cruiseFt, airports, profilePerf]);
}
