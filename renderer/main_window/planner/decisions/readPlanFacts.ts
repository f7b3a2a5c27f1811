/*
 * Gathers what the planner's rules go by into one PlanFacts, from the stores and the query cache
 * as they are at the time of the call. Answers come in three sorts that the rules tell apart:
 * undefined is not known yet, null is known to be nothing, and the rest are values. Lists are the
 * exception: a missing one becomes empty, and areListsKnown says whether that can be relied on.
 */
import {
  isCurrentReport,
  type VatsimMetarResult,
  vatsimMetarQuery,
} from '@app/map/weather/useVatsimMetar';
import { cachedAirportList } from '@app/queries/useAirportList';
import { airportProceduresQuery } from '@app/queries/useAirportProcedures';
import { isConnected } from '@app/stores/remoteConnectionState';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportProcedures } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { NatTrackFeed } from '@common/plan/natTracks';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { oceanicTracksQuery } from '../map/natTracks/useOceanicTracks';
import { composePlan, isBuilderPlanOnMap } from '../mapPlan';
import { typeCeilingFt } from '../performance/typeCeilings';
import {
  type PlannerPerformance,
  readPlannerPerformance,
} from '../performance/usePlannerPerformance';
import type { PlanBuilderState } from '../planBuilderState';
import { knownProcedures } from '../procedures/knownProcedures';
import { airportRunwaysQuery } from '../procedures/runwayEnds';
import { profileInputPoints } from '../profile/profileInputPoints';
import type { RouteTerrain } from '../profile/sampleRouteTerrain';
import { safeAltitudes } from '../profile/useSafeAltitudes';
import type { AircraftFacts, AirportFacts, Answer, PlanFacts } from './planFacts';
import { answerTo, GROUND_PATIENCE_MS, mapTerrainKey, WIND_PATIENCE_MS } from './planQuestions';

/** What is known at this moment: what the screens show may be a drawing older. */
export function readPlanFacts(plan: PlanBuilderState): PlanFacts {
  const airports = cachedAirportList();
  const outbound = readProcedures(plan.departure);
  const inbound = readProcedures(plan.arrival);
  const departureRunways = readRunways(plan.departure);
  const arrivalRunways = readRunways(plan.arrival);
  // Only undefined counts as unknown here. Without this check an airport whose runways are still
  // being loaded would look like one that has none.
  const lists = [outbound, inbound, departureRunways, arrivalRunways];
  // The order within procedures matters: the arrival airport's lists are spread first, then its
  // SIDs are replaced by those of the departure airport.
  return {
    isConnected: isConnected(),
    isFlightSetUp: useAppStore.getState().showLaunchDialog,
    settings: useSettingsStore.getState().planner,
    airports,
    aircraft: aircraftFacts(readPlannerPerformance()),
    areListsKnown: lists.every((list) => list !== undefined),
    procedures: { ...knownProcedures(inbound), sids: knownProcedures(outbound).sids },
    departure: { runways: departureRunways ?? [], ...readReport(plan.departure) },
    arrival: { runways: arrivalRunways ?? [], ...readReport(plan.arrival) },
    tracks: answerTo<NatTrackFeed>(oceanicTracksQuery.queryKey),
    groundFt: readGroundFt(plan),
    // A getter, so that the plan is composed only for a rule that reads the points. Each reading
    // composes it again, so a rule that needs them more than once does well to keep them.
    get points() {
      const composed = composePlan(plan);
      return composed && profileInputPoints(composed.enriched, airports);
    },
  };
}

const readProcedures = (airport: RouteEndpoint | null) =>
  answerTo<AirportProcedures>(airportProceduresQuery(airport?.icao ?? null).queryKey);

const readRunways = (airport: RouteEndpoint | null) =>
  answerTo<RunwayEnd[]>(airportRunwaysQuery(airport?.icao ?? null).queryKey);

function readReport(airport: RouteEndpoint | null): Pick<AirportFacts, 'wind' | 'isReportDue'> {
  const { queryKey } = vatsimMetarQuery(airport?.icao ?? '');
  // Read twice below, with a limit to the waiting and without one. A wind can thus be given up as
  // null while its report is still due, which lets runwayRule pick once more when the report comes
  // late.
  const reportWithin = (patienceMs?: number) =>
    answerTo<VatsimMetarResult>(queryKey, patienceMs, isCurrentReport);
  const report = reportWithin(WIND_PATIENCE_MS);
  // An undefined or null report passes through as it is. A report that gives no wind becomes null,
  // so that nobody goes on waiting for it.
  return {
    wind: report && (report.parsed.wind ?? null),
    isReportDue: reportWithin() === undefined,
  };
}

/** Only of this plan's own route: the map may show another. */
function readGroundFt(plan: PlanBuilderState): Answer<number> {
  // Null and not undefined, since undefined would stand for an answer that is still to come.
  if (!isBuilderPlanOnMap(plan)) return null;
  const terrain = answerTo<RouteTerrain>(mapTerrainKey(), GROUND_PATIENCE_MS);
  return terrain && safeAltitudes(terrain).routeFt;
}

/**
 * Without an aircraft the type is null and the ceiling is looked up for null, while the class and
 * the gradients are passed on all the same.
 */
export const aircraftFacts = ({
  aircraft,
  cls,
  profilePerf,
  isKnown,
}: PlannerPerformance): AircraftFacts => ({
  isKnown,
  type: aircraft?.icao ?? null,
  aircraftClass: cls,
  ceilingFt: typeCeilingFt(aircraft?.icao ?? null),
  gradients: profilePerf,
});
