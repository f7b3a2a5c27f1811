import { usePlannerPerformance } from '@app/planner/performance/usePlannerPerformance';
import { profileInputPoints } from '@app/planner/profile/profileInputPoints';
import { useMapCruiseFt } from '@app/planner/profile/useMapCruiseFt';
import { computeVerticalProfile } from '@app/planner/profile/verticalProfile';
import { useAirportList } from '@app/queries/useAirportList';
import { greatCirclePoints } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { EnrichedFlightPlan, EnrichedWaypoint } from '@common/plan/enrichedPlan';
import { useMemo } from 'react';

/** Where the climb ends and the descent begins, as far as that is known. */
export interface PlanTops {
  climb?: Position;
  descent?: Position;
}

const NO_TOPS: PlanTops = {};

/** As the plan was filed, else as the planner's vertical profile has them. */
export function usePlanTops(plan: EnrichedFlightPlan | null): PlanTops {
  const cruiseFt = useMapCruiseFt();
  const airports = useAirportList();
  const { profilePerf } = usePlannerPerformance();
  return useMemo(() => {
    if (!plan) return NO_TOPS;
    if (plan.waypoints.some(({ stage }) => stage)) return filedTops(plan.waypoints);
    if (cruiseFt === null) return NO_TOPS;
    const { points, tocDistanceNm, todDistanceNm } = computeVerticalProfile(
      profileInputPoints(plan, airports),
      cruiseFt,
      profilePerf,
    );
    return {
      climb: points.find(({ distanceNm }) => distanceNm === tocDistanceNm),
      descent: points.find(({ distanceNm }) => distanceNm === todDistanceNm),
    };
  }, [plan, cruiseFt, airports, profilePerf]);
}

/** Half way between the last waypoint of one stage of the flight and the first of the next. */
export function filedTops(waypoints: readonly EnrichedWaypoint[]): PlanTops {
  const between = (before: string, after: string): Position | undefined => {
    const next = waypoints.findIndex(
      ({ stage }, index) => stage === after && waypoints[index - 1]?.stage === before,
    );
    const [from, to] = [waypoints[next - 1], waypoints[next]];
    return from && to && greatCirclePoints(from, to, 2)[1];
  };
  return { climb: between('CLB', 'CRZ'), descent: between('CRZ', 'DSC') };
}
