import { greatCircleNm, pathLengthNm } from '@common/geo/greatCircle';
import { filterProceduresByRunway } from '@common/nav/procedureRunway';
import type { Procedure } from '@common/nav/procedures';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { highestProcedureConstraintFt } from '../cruiseLevels';
import { isDeclined } from '../endChoices';
import type { ProcedureKind, RouteJoins } from '../planBuilderState';
import type { ProcedureLists } from './knownProcedures';
import { firstProcedureFix, lastProcedureFix, procedureFixes } from './procedureFixes';
import { type ApproachPreference, preferredApproach, procedureJoins } from './procedureSelection';

export interface PlannedEnds {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
}

/** So much longer than the straight way may a SID or a STAR make a flight. */
const detourNm = (straightNm: number) => Math.min(15 + straightNm / 4, 60);

/**
 * The procedures that the planner chooses from: those that the aircraft can fly, and that lead to
 * where the flight goes. The pilot chooses from all.
 */
export function offeredProcedures(
  { sids, stars, approaches }: ProcedureLists,
  { departure, arrival }: PlannedEnds,
  highestFt: number,
): ProcedureLists {
  const straightNm = greatCircleNm(departure, arrival);
  const longestNm = straightNm + detourNm(straightNm);
  const isClimbable = (procedure: Procedure) =>
    (highestProcedureConstraintFt({ approach: procedure }) ?? 0) <= highestFt;
  const isOnTheWay = (procedure: Procedure) =>
    pathLengthNm([departure, ...procedureFixes(procedure), arrival]) <= longestNm;
  const isOffered = (procedure: Procedure) => isClimbable(procedure) && isOnTheWay(procedure);
  return {
    sids: sids.filter(isOffered),
    stars: stars.filter(isOffered),
    approaches: approaches.filter(isClimbable),
  };
}

/**
 * Where a route can leave the SIDs of its runway and enter the STARs, or the approaches without any. A
 * pilot who flies none of a kind has none.
 */
export function routeJoins(
  { sids, stars, approaches }: ProcedureLists,
  { departure, arrival }: PlannedEnds,
  approachPreference: ApproachPreference,
): RouteJoins {
  const flightNm = greatCircleNm(departure, arrival);
  const joinsOf = (
    airport: RouteEndpoint,
    kind: ProcedureKind,
    procedures: readonly Procedure[],
  ) => {
    const flown = isDeclined(airport, kind)
      ? []
      : filterProceduresByRunway(procedures, airport.runway);
    const fixOf = kind === 'sid' ? lastProcedureFix : firstProcedureFix;
    return procedureJoins(airport, flown, fixOf).filter(
      // On a short hop, some lead farther away than the other airport is.
      (join) => greatCircleNm(airport, join) < flightNm,
    );
  };
  const exits = joinsOf(departure, 'sid', sids);
  const ofStars = joinsOf(arrival, 'star', stars);
  if (ofStars.length > 0) return { exits, entries: ofStars, entryKind: 'star' };
  const flown = arrival.runway
    ? preferredApproach(approaches, arrival.runway, approachPreference)
    : approaches.filter(({ helicopter }) => !helicopter);
  return { exits, entries: joinsOf(arrival, 'approach', flown), entryKind: 'approach' };
}
