/*
 * Two rules that bring an endpoint's runway and procedures into line with the facts. Both answer
 * null when nothing is to change, or one decision that holds the changes, and leave it to the
 * caller to apply it. detailsRule turns the chosen names into the objects kept in plan.procedures;
 * procedureRule reads those objects to judge whether a choice still meets the route, and may then
 * choose other names, which detailsRule has to resolve again. What each choice rested on goes into
 * decidedFor, which keeps the same circumstances from being decided twice.
 */
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import { isOwnChoice, withChoices } from '../endChoices';
import type { ProcedureKind } from '../planBuilderState';
import { offeredProcedures } from '../procedures/offeredProcedures';
import { firstProcedureFix, lastProcedureFix } from '../procedures/procedureFixes';
import { autoPickProcedures, findProcedureVariant } from '../procedures/procedureSelection';
import { highestLevels } from './levelRules';
import type { AirportFacts } from './planFacts';
import { basisOf, decide, isDecided, type Rule } from './step';

/** Gives the chosen runways their places, and the chosen procedures their legs. */
export const detailsRule: Rule = (plan, facts) => {
  const { departure, arrival, procedures: known } = plan;
  if (!departure || !arrival) return null;
  const { sids, stars, approaches } = facts.procedures;
  const sid = findProcedureVariant(sids, departure.sid, departure.runway);
  const star = findProcedureVariant(stars, arrival.star, arrival.runway);
  const approach = findProcedureVariant(approaches, arrival.approach, arrival.runway);
  const ends = {
    departure: onItsRunwayEnd(departure, facts.departure),
    arrival: onItsRunwayEnd(arrival, facts.arrival),
  };
  // Compared by reference, so the rule comes to rest only while the same lists yield the same
  // objects. For that reason onItsRunwayEnd hands back the very endpoint it was given when it has
  // nothing to add.
  const isKnown =
    known.sid === sid &&
    known.star === star &&
    known.approach === approach &&
    ends.departure === departure &&
    ends.arrival === arrival;
  return isKnown ? null : decide('details', { ...ends, procedures: { sid, star, approach } });
};

function onItsRunwayEnd(end: RouteEndpoint, { runways }: AirportFacts): RouteEndpoint {
  // A place once given stays. A runway name that the list lacks leaves the endpoint as it is, and
  // a later list can still supply the place.
  if (!end.runway || end.runwayEnd) return end;
  const runwayEnd = runways.find(({ name }) => name === end.runway);
  return runwayEnd ? { ...end, runwayEnd } : end;
}

/**
 * Chooses the procedures that meet the route, each kind anew when what it depends on is another. The
 * planner's own choice gives way to what meets the route; others stay.
 */
export const procedureRule: Rule = (plan, facts) => {
  const { departure, arrival, result, savedPath, decidedFor } = plan;
  const { suggestProcedures, approachPreference, maxCruiseAltitudeFt } = facts.settings;
  if (!departure || !arrival || !suggestProcedures || savedPath !== null) return null;

  const [firstFix, lastFix] = routeEnds(result);
  const flight = { departure, arrival };
  const { highestFt } = highestLevels({ ...plan, ...flight }, facts);
  const levels = [maxCruiseAltitudeFt, highestFt];
  // The approach also depends on the STAR, and its basis holds the STAR's name from before this
  // decision. When a STAR is replaced here, the next step finds another basis for the approach and
  // chooses that anew.
  const basis: Record<ProcedureKind, string> = {
    sid: basisOf(departure.runway, firstFix?.id, ...levels),
    star: basisOf(arrival.runway, lastFix?.id, ...levels),
    approach: basisOf(
      arrival.runway,
      lastFix?.id,
      arrival.star?.name,
      approachPreference,
      ...levels,
    ),
  };
  const kinds = (['sid', 'star', 'approach'] as const).filter(
    (kind) => !isDecided(decidedFor[kind], basis[kind], facts.aircraft),
  );
  if (kinds.length === 0) return null;

  const offered = offeredProcedures(facts.procedures, flight, highestFt);
  const { sid, star } = plan.procedures;
  // With a SID that ends at fix A and a route that begins at B, the SID no longer fits and may be
  // replaced. While there is no fix to meet, being on offer is enough.
  const isSidFitting = sid && offered.sids.includes(sid) && meets(lastProcedureFix(sid), firstFix);
  const isStarFitting =
    star && offered.stars.includes(star) && meets(firstProcedureFix(star), lastFix);
  // An approach has no such test: one that the planner chose is chosen again whenever its basis is
  // another.
  const isKept: Record<ProcedureKind, boolean> = {
    sid: isOwnChoice(departure, 'sid') || Boolean(isSidFitting),
    star: isOwnChoice(arrival, 'star') || Boolean(isStarFitting),
    approach: isOwnChoice(arrival, 'approach'),
  };
  const suggested = autoPickProcedures({
    ...offered,
    // An approach then meets the route itself.
    stars: arrival.star === null && isKept.star ? [] : offered.stars,
    approachPreference,
    departureRunway: departure.runway,
    arrivalRunway: arrival.runway,
    firstEnrouteFix: firstFix,
    lastEnrouteFix: lastFix,
    star: isKept.star ? star : undefined,
  });
  // Folds the open kinds into the endpoint one by one. With none left to choose, the endpoint
  // comes back untouched.
  const choose = (end: RouteEndpoint, ...ofEnd: ProcedureKind[]) =>
    ofEnd
      .filter((kind) => kinds.includes(kind) && !isKept[kind])
      .reduce((one, kind) => withChoices(one, { [kind]: suggested[kind] }, 'planner'), end);
  // All three bases are stored, also for kinds that were kept; otherwise a kept kind would stay
  // undecided and the rule would answer with the same decision again and again.
  return decide('procedures', {
    departure: choose(departure, 'sid'),
    arrival: choose(arrival, 'star', 'approach'),
    decidedFor: { ...decidedFor, ...basis },
  });
};

/** Whether a procedure joins the route; a direct one can be joined from anywhere. */
const meets = (end: FmsPlanWaypoint | undefined, routeEnd: FmsPlanWaypoint | undefined): boolean =>
  !routeEnd || end?.id === routeEnd.id;

/** The first and the last fix between the airports. */
function routeEnds(result: RouteResolution | null) {
  // With a single fix between the airports both ends are that fix; with none, or without a result,
  // both are undefined.
  const enroute = (result?.plan.waypoints ?? []).filter(
    ({ via }) => via !== 'ADEP' && via !== 'ADES',
  );
  return [enroute[0], enroute.at(-1)];
}
