import { BY_PILOT } from '@common/plan/planDecisions';
import { isWithinBand } from '../cruiseLevels';
import type { PlanBuilderState, RouteJoins } from '../planBuilderState';
import { offeredProcedures, type PlannedEnds, routeJoins } from '../procedures/offeredProcedures';
import { isAutoRouted } from '../route/isAutoRouted';
import { natTrackFromRoute } from '../route/natTracks';
import { highestLevels } from './levelRules';
import type { PlanFacts } from './planFacts';
import { plannersLevel, searchMemory } from './searchMemory';
import { decide, type Rule, waitFor } from './step';

/** Where the automatic router may leave and enter the procedures. */
export function offeredJoins(plan: PlanBuilderState & PlannedEnds, facts: PlanFacts): RouteJoins {
  const { highestFt } = highestLevels(plan, facts);
  const offered = offeredProcedures(facts.procedures, plan, highestFt);
  return routeJoins(offered, plan, facts.settings.approachPreference);
}

/**
 * Has a route found for a new flight, and an automatic one found anew when it was for other runways,
 * another level or aircraft, or misses a procedure that the pilot has chosen.
 */
export const searchRule: Rule = (plan, facts) => {
  const { departure, arrival, routeText, savedPath, result, status, decidedFor } = plan;
  if (!departure || !arrival) return null;
  if (plan.autoRouting) return waitFor({ what: 'backEnd' });
  const flight = { ...plan, departure, arrival };
  const before = decidedFor.search;
  if (routeText === '') {
    if (before !== undefined) return null;
    return facts.settings.autoRouteNewPlan
      ? { kind: 'search', joins: offeredJoins(flight, facts) }
      : decide('no route', { decidedFor: { ...decidedFor, search: null } });
  }
  if (!before || savedPath !== null || !isAutoRouted(plan)) return null;

  const now = searchMemory(plan, false);
  const isOtherLevel =
    now.levelOf !== before.levelOf || (now.levelOf === BY_PILOT && now.levelFt !== before.levelFt);
  const passed = result?.plan.waypoints.map(({ id }) => id) ?? [];
  const met = new Set([...passed, ...before.joinIds]);
  const isPilots = status === 'ready' && now.joinIds.some((id) => !met.has(id));
  if (!isOtherLevel && !isPilots && now.runways.join() === before.runways.join()) return null;
  // Another aircraft may need another track, or none.
  const isOtherAircraft = isOtherLevel && now.levelOf !== BY_PILOT;
  const track = isOtherAircraft ? null : natTrackFromRoute(routeText);
  return {
    kind: 'search',
    joins: offeredJoins(flight, facts),
    track: track ?? undefined,
    isPilots,
  };
};

/** The level that the first route asked for can lie outside of its airways: then there is a second. */
export const secondSearchRule: Rule = (plan, facts) => {
  const { departure, arrival, result, savedPath, cruiseAltitudeFt } = plan;
  const before = plan.decidedFor.search;
  if (!departure || !arrival || !result || !before || before.isRepeated) return null;
  if (savedPath !== null || !isAutoRouted(plan) || !plannersLevel(plan)) return null;
  const isOnAirways = (ft: number | null) => ft !== null && isWithinBand(ft, result.levels);
  if (!isOnAirways(before.levelFt) || isOnAirways(cruiseAltitudeFt)) return null;
  const joins = offeredJoins({ ...plan, departure, arrival }, facts);
  const track = natTrackFromRoute(plan.routeText) ?? undefined;
  return { kind: 'search', joins, track, isRepeated: true };
};
