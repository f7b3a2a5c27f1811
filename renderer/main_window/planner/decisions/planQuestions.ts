import { vatsimMetarQuery } from '@app/map/weather/useVatsimMetar';
import { queryClient } from '@app/queries/queryClient';
import { airportProceduresQuery } from '@app/queries/useAirportProcedures';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { hashKey, type QueryKey } from '@tanstack/react-query';
import { oceanicTracksQuery } from '../map/natTracks/useOceanicTracks';
import { airportRunwaysQuery } from '../procedures/runwayEnds';
import { routeTerrainKey } from '../profile/useRouteTerrain';
import type { Answer } from './planFacts';
import type { Question } from './step';

/** A plan does not wait longer for the wind, nor count as unfinished for the ground. */
export const WIND_PATIENCE_MS = 400;
export const GROUND_PATIENCE_MS = 5000;

/** Since when the planner waits for answers that it can also do without. */
const waitingSince = new Map<string, number>();

export const mapTerrainKey = (): QueryKey =>
  routeTerrainKey(useFlightPlanStore.getState().fmsData?.waypoints ?? []);

/** Asks, unless that is under way. Answers how long to wait, null for as long as it takes. */
export function ask(about: Question): number | null {
  switch (about.what) {
    case 'procedures':
      void queryClient.prefetchQuery(airportProceduresQuery(about.icao));
      return null;
    case 'runways':
      void queryClient.prefetchQuery(airportRunwaysQuery(about.icao));
      return null;
    case 'tracks':
      void queryClient.prefetchQuery(oceanicTracksQuery);
      return null;
    case 'wind': {
      const question = vatsimMetarQuery(about.icao);
      void queryClient.prefetchQuery(question);
      return patienceLeftMs(question.queryKey, WIND_PATIENCE_MS);
    }
    case 'ground':
      // It is looked up for the map, once the plan there stands.
      return patienceLeftMs(mapTerrainKey(), GROUND_PATIENCE_MS);
  }
}

function patienceLeftMs(question: QueryKey, patienceMs: number): number {
  const name = hashKey(question);
  const now = performance.now();
  const since = waitingSince.get(name) ?? now;
  waitingSince.set(name, since);
  return Math.max(0, since + patienceMs - now);
}

/** The next time it is asked, it gets as long again. */
export const endWaiting = (question: QueryKey): boolean => waitingSince.delete(hashKey(question));

/**
 * Null where there is none, or where the planner goes on without it. One that has grown old counts as
 * not yet given.
 */
export function answerTo<Fact>(
  question: QueryKey,
  patienceMs = Number.POSITIVE_INFINITY,
  isCurrent: (fact: Fact) => boolean = () => true,
): Answer<Fact> {
  const state = queryClient.getQueryState<Fact | null>(question);
  const data = state?.data;
  if (data === null || (data !== undefined && isCurrent(data))) return data;
  const since = waitingSince.get(hashKey(question)) ?? Number.POSITIVE_INFINITY;
  const isOver = performance.now() - since >= patienceMs;
  return state?.status === 'error' || isOver ? null : undefined;
}
