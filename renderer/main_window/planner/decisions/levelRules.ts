import { findAirport } from '@common/airports/findAirport';
import { greatCircleNm, pathLengthNm } from '@common/geo/greatCircle';
import type { SuggestedLevel } from '@common/plan/planDecisions';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { natTrackDirection } from '@common/plan/trackDirection';
import {
  fitSuggestion,
  highestLiftedFt,
  highestSuggestionFt,
  isEastboundRoute,
  levelAtLeast,
  neededLevelFt,
  suggestCruiseAltitude,
  UTMOST_LEVELS_FT,
} from '../cruiseLevels';
import type { ClassGradients } from '../performance/performanceProfile';
import { typeCeilingFt } from '../performance/typeCeilings';
import type { PlanBuilderState } from '../planBuilderState';
import { computeVerticalProfile, type ProfileInputPoint } from '../profile/verticalProfile';
import { natTrackLevelChoice, natTracksForDirection } from '../route/natTracks';
import type { AircraftFacts, PlanFacts } from './planFacts';
import { plannersLevel } from './searchMemory';
import { decide, type Rule, waitFor } from './step';

export type LevelFacts = Pick<PlanFacts, 'settings' | 'airports' | 'aircraft' | 'groundFt'>;

interface LevelledFlight extends Pick<PlanBuilderState, 'suggestedLevel' | 'cruiseAltitudeFt'> {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
}

export interface LevelPlan extends LevelledFlight, Pick<PlanBuilderState, 'procedures'> {}

/** What every level of a plan is measured by, be it chosen, judged or adjusted. */
export function levelLimits(plan: LevelPlan, facts: LevelFacts) {
  const { departure, arrival, procedures } = plan;
  const elevationsFt = endElevationsFt(plan, facts);
  return {
    /** Without the ground, of which a pilot who goes below it need not be told. */
    neededByPlanFt: neededLevelFt(elevationsFt, null, procedures),
    neededFt: neededLevelFt(elevationsFt, facts.groundFt ?? null, procedures),
    ...highestLevels(plan, facts),
    eastbound: isEastboundRoute(departure, arrival),
  };
}

/**
 * How high the aircraft goes on this flight, be it to cruise or to fly a procedure. A level that the
 * planner has chosen is measured by the aircraft that it was chosen for.
 */
export function highestLevels(
  plan: LevelledFlight,
  facts: Pick<PlanFacts, 'settings' | 'airports' | 'aircraft'>,
) {
  const { aircraftClass, ceilingFt } = plannersLevel(plan) ?? {
    ...facts.aircraft,
    ceilingFt: ceilingFtOf(facts),
  };
  const overAirportsFt = neededLevelFt(endElevationsFt(plan, facts), null, {});
  const eastbound = isEastboundRoute(plan.departure, plan.arrival);
  return {
    // What takes off from a high airport also cruises above it.
    highestFt: Math.max(
      highestSuggestionFt(aircraftClass, ceilingFt),
      levelAtLeast(overAirportsFt, eastbound),
    ),
    liftedFt: highestLiftedFt(aircraftClass, ceilingFt),
    utmostFt: UTMOST_LEVELS_FT[aircraftClass],
  };
}

const endElevationsFt = (
  { departure, arrival }: LevelledFlight,
  { airports }: Pick<PlanFacts, 'airports'>,
): number[] =>
  [departure, arrival].flatMap(
    ({ icao, runwayEnd }) => runwayEnd?.elevationFt ?? findAirport(airports, icao)?.elevation ?? [],
  );

/** The lower of what the aircraft reaches and what the pilot allows. */
function ceilingFtOf({ settings, aircraft }: Pick<PlanFacts, 'settings' | 'aircraft'>) {
  const known = [settings.maxCruiseAltitudeFt, aircraft.ceilingFt].filter((ft) => ft !== null);
  return known.length > 0 ? Math.min(...known) : null;
}

/** Once the simulator is closed, a plan is still for the aircraft that it had. */
function aircraftSince(planners: SuggestedLevel, { aircraft }: PlanFacts): AircraftFacts {
  const { aircraftType: type, aircraftClass } = planners;
  if (aircraft.isKnown) return aircraft;
  return { ...aircraft, type, aircraftClass, ceilingFt: typeCeilingFt(type) };
}

/** Gives a plan its first level, and another aircraft or another ceiling another one. */
export const firstLevelRule: Rule = (plan, facts) => {
  const { departure, arrival, cruiseAltitudeFt, savedPath } = plan;
  if (!departure || !arrival) return null;
  const planners = savedPath === null ? plannersLevel(plan) : null;
  const aircraft = planners ? aircraftSince(planners, facts) : facts.aircraft;
  const { aircraftClass, type, gradients } = aircraft;
  const ceilingFt = ceilingFtOf({ ...facts, aircraft });
  const isOutdated =
    planners !== null &&
    (planners.aircraftClass !== aircraftClass || planners.ceilingFt !== ceilingFt);
  if (cruiseAltitudeFt !== null && !isOutdated) return null;

  const crossing = natTrackDirection(departure, arrival);
  if (crossing && facts.tracks === undefined) return waitFor({ what: 'tracks' });
  const anew = { ...plan, departure, arrival, cruiseAltitudeFt: null, suggestedLevel: null };
  const limits = levelLimits(anew, { ...facts, aircraft, groundFt: null });
  const { highestFt, eastbound } = limits;
  const distanceNm = greatCircleNm(departure, arrival);
  const byDistanceFt = suggestCruiseAltitude(distanceNm, aircraftClass, eastbound, highestFt);
  const tracks = crossing ? natTracksForDirection(facts.tracks ?? undefined, crossing) : [];
  const trackFt = natTrackLevelChoice(byDistanceFt, tracks, eastbound);
  const usualFt = trackFt > highestFt ? byDistanceFt : trackFt;
  const straight = [departure, arrival].map(({ icao: id, latitude, longitude }) => ({
    id,
    latitude,
    longitude,
    via: '',
    constraint: null,
  }));
  // Another aircraft may need other airways, but has as long a way.
  const route = { band: OPEN, ...roomOn(facts.points ?? straight, gradients) };
  const ft = fitSuggestion(usualFt, aircraftClass, route, limits);
  return decide('first level', {
    cruiseAltitudeFt: ft,
    suggestedLevel: { ft, usualFt, aircraftType: type, aircraftClass, ceilingFt },
  });
};

const OPEN = { minFt: null, maxFt: null };

/** Brings a level of the planner's to where the route can be flown. */
export const routeLevelRule: Rule = (plan, facts) => {
  const { departure, arrival, result, savedPath } = plan;
  const planners = savedPath === null ? plannersLevel(plan) : null;
  if (!planners || !departure || !arrival || !result || !facts.points) return null;
  const limits = levelLimits({ ...plan, departure, arrival }, facts);
  // How it climbs is no longer known once the simulator is closed: the level stays if it can.
  const isAircraftGone = planners.aircraftType !== null && !facts.aircraft.isKnown;
  if (isAircraftGone && planners.ft >= limits.neededFt) return null;
  const ft = fitSuggestion(
    planners.usualFt,
    planners.aircraftClass,
    { band: result.levels, ...roomOn(facts.points, facts.aircraft.gradients) },
    limits,
  );
  // Lifted over the ground, it stays there while that is not known, as below a plan off the map.
  const isGroundKnown = typeof facts.groundFt === 'number';
  const isHeld = !isGroundKnown && ft < planners.ft && planners.ft > planners.usualFt;
  if (ft === planners.ft || isHeld) return null;
  return decide('level for the route', {
    cruiseAltitudeFt: ft,
    suggestedLevel: { ...planners, ft },
  });
};

/** Nobody climbs to a level only to leave it at once. */
const LEAST_CRUISE_NM = 5;
const LEAST_CRUISE_SHARE = 0.1;

function roomOn(points: readonly ProfileInputPoint[], gradients: ClassGradients) {
  const cruiseNmAt = (ft: number): number | null => {
    const profile = computeVerticalProfile(points, ft, gradients);
    const { cruiseReached, tocDistanceNm, todDistanceNm } = profile;
    return cruiseReached ? (todDistanceNm ?? 0) - (tocDistanceNm ?? 0) : null;
  };
  const leastNm = Math.max(LEAST_CRUISE_NM, pathLengthNm(points) * LEAST_CRUISE_SHARE);
  return {
    isReached: (ft: number) => (cruiseNmAt(ft) ?? 0) >= leastNm,
    isTouched: (ft: number) => cruiseNmAt(ft) !== null,
  };
}
