import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { FmsPlan } from '@common/plan/fmsPlan';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import { enrichLoadedPlan } from './enrichLoadedPlan';
import type { ComposedPlan, PlanBuilderState } from './planBuilderState';
import {
  enrichLocally,
  initialClimbDistanceNm,
  splicePlanWithProcedures,
} from './procedures/procedureFixes';
import { procedurePathsFor } from './procedures/procedureGeometry';

/** The builder's plan with its procedures; null while the route is not resolved. */
export function composePlan({
  result,
  procedures,
  departure,
  arrival,
  alternate,
}: Pick<
  PlanBuilderState,
  'result' | 'procedures' | 'departure' | 'arrival' | 'alternate'
>): ComposedPlan | null {
  if (!result) return null;
  const plan = splicePlanWithProcedures(result.plan, procedures);
  const start = departure?.runwayEnd;
  const enriched = enrichLocally(plan, {
    runwayEnds: { departure: start, arrival: arrival?.runwayEnd },
    initialClimbNm: initialClimbDistanceNm(procedures.sid, start?.lengthNm),
    procedurePaths: procedurePathsFor(procedures, start),
    ...(alternate && { alternate: placeOf(alternate) }),
  });
  return { plan, enriched };
}

const placeOf = ({ icao, latitude, longitude }: RouteEndpoint) => ({ icao, latitude, longitude });

/** Puts the builder's plan on the map, and then adds what its stations are called. */
export function showBuilderPlan(
  departure: RouteEndpoint,
  arrival: RouteEndpoint,
  { plan, enriched }: ComposedPlan,
): void {
  useFlightPlanStore.setState({
    fmsData: enriched,
    simbriefData: null,
    fileName: mapPlanName(departure, arrival),
    isEnriching: false,
    selectedWaypointIndex: null,
    showFlightPlanBar: true,
    ...loadedEnds(departure, arrival, plan),
  });
  void enrichLoadedPlan(enriched);
}

const loadedEnds = (departure: RouteEndpoint, arrival: RouteEndpoint, plan: FmsPlan) => ({
  departure: {
    icao: departure.icao,
    runway: departure.runway,
    procedure: plan.departure.sid,
    transition: plan.departure.sidTransition,
  },
  arrival: {
    icao: arrival.icao,
    runway: arrival.runway,
    procedure: plan.arrival.star,
    transition: plan.arrival.starTransition,
  },
});

const mapPlanName = (departure: RouteEndpoint, arrival: RouteEndpoint): string =>
  `${departure.icao}-${arrival.icao}`;

/** Whether the map shows the builder's own plan, and not one that came from elsewhere. */
export function isBuilderPlanOnMap({ departure, arrival }: PlanDraft): boolean {
  const { fmsData, simbriefData, fileName } = useFlightPlanStore.getState();
  if (!departure || !arrival || !fmsData || simbriefData) return false;
  return fileName === mapPlanName(departure, arrival);
}

/** Takes the builder's own plan off the map, and no plan that came from elsewhere. */
export function clearBuilderMapPlan(draft: PlanDraft): void {
  if (isBuilderPlanOnMap(draft)) useFlightPlanStore.getState().clearFlightPlan();
}
