import { greatCircleNm, pathLengthNm } from '@common/geo/greatCircle';
import type { AirwaySegment } from '@common/nav/airway';
import { type FmsPlanWaypoint, WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import { isTrackName } from '@common/plan/natTracks';
import type {
  RouteEndpoint,
  RouteIssue,
  RouteRequest,
  RouteResolution,
  RouteToken,
} from '@common/plan/routeResolution';
import type { NavQueries } from '@core/navdata/cache/navQueries';
import type { OceanicTracks } from '../natTracks/oceanicTracks';
import { intersectLevelBands, OPEN_BAND } from './airwayRules';
import { checkAirwayLevels } from './checkAirwayLevels';
import { expandAirway, findCrossings } from './expandAirway';
import {
  type IdentSources,
  isNavaid,
  lookupAirwayFix,
  lookupIdentNear,
  type RouteFix,
} from './identLookup';
import {
  isProcedureName,
  type RawRouteToken,
  tokenizeRoute,
  trimEndpointTokens,
} from './tokenizeRoute';

export interface RouteSources extends IdentSources {
  queries: IdentSources['queries'] & Pick<NavQueries, 'selectAirwaysByName'>;
  getAirportElevation: (icao: string) => number | null;
  oceanicTracks: Pick<OceanicTracks, 'getOceanicTracks' | 'trackSegments'>;
}

type RouteProblem = Pick<RouteToken, 'levels'> & { issue: RouteIssue };

const FMS_VERSION = 1100;
const DIRECT = 'DRCT';
/** A fix that is further from where a plan file has it is another one of that name. */
const MOST_MOVED_NM = 10;
const SAME_PLACE_NM = 0.1;
/** They stand behind a fix at which they change. Far from most routes, a beacon is named IFR. */
const FLIGHT_RULES = ['IFR', 'VFR'];
const NEXT_FIX_WITHIN_NM = 200;

const ISSUE_STATUS: Record<RouteIssue, RouteToken['status']> = {
  notFound: 'unknown',
  procedureName: 'unknown',
  airwayNoFixBefore: 'invalid',
  airwayNoFixAfter: 'invalid',
  airwayExitUnknown: 'invalid',
  airwayNotJoined: 'invalid',
  airwayEndsAtCoordinate: 'invalid',
  airwayWrongWay: 'warning',
  airwayLevel: 'warning',
  trackPartial: 'warning',
};

/**
 * Looks up every word of a route text. Nothing in the text makes this fail: a problem stands with
 * the word that caused it, and the plan holds whatever was found.
 */
export function resolveRoute(
  { departure, arrival, routeText, cruiseAltitudeFt, filedFixes = [] }: RouteRequest,
  cycle: string | null,
  sources: RouteSources,
): Omit<RouteResolution, 'enriched'> {
  const start = airportWaypoint(departure, 'ADEP', sources);
  const end = airportWaypoint(arrival, 'ADES', sources);
  const tokens: RouteToken[] = [];
  const enroute: FmsPlanWaypoint[] = [];
  const levelSetters: RouteResolution['levelSetters'] = {};
  let levels = OPEN_BAND;
  const airways = new Map<string, AirwaySegment[]>();
  /** The airway that leads to the next fix, and its legs. */
  let airwayToNext: { name: string; segments: AirwaySegment[] } | null = null;
  /** Whether the last airway was flown to where it crosses the next one. */
  let isAtCrossing = false;

  /** How many fixes of the plan file the route has passed. Others further on can have their names. */
  let filedPassed = 0;
  const findFiled = (id: string, from: number) =>
    filedFixes.findIndex((fix, index) => index >= from && fix.id === id);

  const lookup = (id: string, airway: readonly AirwaySegment[] = []) => {
    const filed = filedFixes[findFiled(id, filedPassed)] ?? filedFixes[findFiled(id, 0)];
    const near = filed ?? enroute.at(-1) ?? start;
    const fix = lookupAirwayFix(id, airway, near, sources) ?? lookupIdentNear(id, near, sources);
    return filed && !(fix && greatCircleNm(fix, filed) <= MOST_MOVED_NM)
      ? asNamedPoint(filed)
      : fix;
  };
  const addFix = (fix: RouteFix, via: string) => {
    enroute.push({ ...fix, via, altitude: cruiseAltitudeFt ?? 0 });
    filedPassed = Math.max(filedPassed, findFiled(fix.id, filedPassed) + 1);
  };

  function resolveWord(word: RawRouteToken, next: RawRouteToken | undefined): RouteToken {
    if (word.kind === 'direct') return toToken(word, 'direct');
    if (word.latLon) {
      addFix({ type: WAYPOINT_TYPES.latLon, id: word.text, ...word.latLon }, DIRECT);
      return toToken(word, 'latlon');
    }
    // Behind an airway comes the fix at which it is left, and some fixes are named like airways.
    const canBeAirway =
      word.kind === 'airway' && (isAtCrossing || tokens.at(-1)?.kind !== 'airway');
    isAtCrossing = false;
    const segments = canBeAirway ? findAirway(word.text) : [];
    if (segments.length > 0) return toToken(word, 'airway', flyAirway(word.text, segments, next));

    // Where an airway begins, it says whether a VOR, an NDB or a fix of that name is meant.
    const joined = next?.kind === 'airway' ? findAirway(next.text) : [];
    const fix = lookup(word.text, airwayToNext?.segments ?? joined);
    const isNear = fix && greatCircleNm(fix, enroute.at(-1) ?? start) <= NEXT_FIX_WITHIN_NM;
    if (FLIGHT_RULES.includes(word.text) && !isNear) return toToken(word, 'direct');
    if (!fix) {
      if (canBeAirway) addFiledStretch(word.text, next);
      return toToken(word, canBeAirway ? 'airway' : 'fix', { issue: 'notFound' });
    }
    addFix(fix, airwayToNext?.name ?? DIRECT);
    airwayToNext = null;
    return toToken(word, isNavaid(fix) ? 'navaid' : 'fix');
  }

  function findAirway(name: string): AirwaySegment[] {
    const known = airways.get(name);
    if (known) return known;
    const segments = isTrackName(name)
      ? sources.oceanicTracks.trackSegments(name)
      : sources.queries.selectAirwaysByName(name);
    airways.set(name, segments);
    return segments;
  }

  /** Adds what the plan file has between two fixes, where the navigation data lack the airway. */
  function addFiledStretch(airway: string, next: RawRouteToken | undefined): void {
    const start = findFiled(enroute.at(-1)?.id ?? '', filedPassed - 1);
    const end = findFiled(next?.text ?? '', start + 1);
    const stretch = start < 0 || end < 0 ? [] : filedFixes.slice(start + 1, end);
    if (!stretch.every(({ via }) => via === airway)) return;
    for (const { id } of stretch) {
      const fix = lookup(id);
      if (fix) addFix(fix, DIRECT);
    }
  }

  /** Adds the fixes of an airway up to the one at which the route leaves it. */
  function flyAirway(
    name: string,
    segments: AirwaySegment[],
    next: RawRouteToken | undefined,
  ): RouteProblem | null {
    const entry = enroute.at(-1);
    if (!entry) return { issue: 'airwayNoFixBefore' };
    if (!next || next.kind === 'direct') return { issue: 'airwayNoFixAfter' };
    if (next.kind === 'latlon') return { issue: 'airwayEndsAtCoordinate' };

    const crossing = findCrossing(segments, entry, next);
    const exit = crossing?.id ?? next.text;
    const between = expandAirway(segments, entry.id, exit);
    for (const id of between ?? []) {
      const fix = lookup(id, segments);
      if (fix) addFix(fix, name);
    }
    if (crossing) addFix(crossing, name);
    else if (!lookup(next.text)) return { issue: 'airwayExitUnknown' };
    if (!between) {
      addFiledStretch(name, next);
      return { issue: 'airwayNotJoined' };
    }
    if (crossing) isAtCrossing = true;
    else airwayToNext = { name, segments };
    const flown = [entry.id, ...between, exit];
    if (isTrackName(name)) return isWholeTrack(name, flown) ? null : { issue: 'trackPartial' };
    return narrowLevels(name, segments, flown);
  }

  /** Where the route changes to another airway that follows at once, without naming the fix. */
  function findCrossing(
    segments: AirwaySegment[],
    entry: FmsPlanWaypoint,
    next: RawRouteToken,
  ): RouteFix | null {
    const isJoined = (id: string) => expandAirway(segments, entry.id, id) !== null;
    if (next.kind !== 'airway' || isJoined(next.text)) return null;
    const crossings = findCrossings(segments, findAirway(next.text))
      .filter((id) => id !== entry.id && isJoined(id))
      .flatMap((id) => lookup(id, segments) ?? [])
      .map((fix) => ({ fix, byItNm: pathLengthNm([entry, fix, end]) }));
    return crossings.sort((one, other) => one.byItNm - other.byItNm)[0]?.fix ?? null;
  }

  function isWholeTrack(name: string, flown: string[]): boolean {
    const points =
      sources.oceanicTracks.getOceanicTracks().find((track) => track.name === name)?.points ?? [];
    return points[0]?.id === flown[0] && points.at(-1)?.id === flown.at(-1);
  }

  function narrowLevels(
    name: string,
    segments: AirwaySegment[],
    flown: string[],
  ): RouteProblem | null {
    const { levels: allowed, problem } = checkAirwayLevels(segments, flown, cruiseAltitudeFt);
    const narrowed = intersectLevelBands(levels, allowed);
    if (narrowed.minFt !== levels.minFt) levelSetters.floor = name;
    if (narrowed.maxFt !== levels.maxFt) levelSetters.ceiling = name;
    levels = narrowed;
    return problem;
  }

  const words = trimEndpointTokens(tokenizeRoute(routeText), departure.icao, arrival.icao);
  for (const [index, word] of words.entries()) tokens.push(resolveWord(word, words[index + 1]));
  const named = tokens.filter(({ kind }) => kind !== 'direct');
  const waypoints = [start, ...withEachPlaceOnce(enroute), end];
  return {
    plan: {
      version: FMS_VERSION,
      cycle,
      departure: { icao: departure.icao, runway: departure.runway ?? null },
      arrival: { icao: arrival.icao, runway: arrival.runway ?? null },
      waypoints,
    },
    tokens: tokens.map((token) =>
      token === named[0] || token === named.at(-1) ? nameProcedure(token) : token,
    ),
    distanceNm: pathLengthNm(waypoints),
    levels,
    levelSetters,
  };
}

/** Two names of one place, such as a fix and its coordinates, are one point of the plan. */
function withEachPlaceOnce(enroute: readonly FmsPlanWaypoint[]): FmsPlanWaypoint[] {
  const places: FmsPlanWaypoint[] = [];
  for (const fix of enroute) {
    const last = places.at(-1);
    const isNew = !last || fix.via !== DIRECT || greatCircleNm(last, fix) >= SAME_PLACE_NM;
    if (isNew) places.push(fix);
    else if (last.type === WAYPOINT_TYPES.latLon) places.splice(-1, 1, { ...fix, via: last.via });
  }
  return places;
}

const asNamedPoint = ({ id, latitude, longitude }: FmsPlanWaypoint): RouteFix => ({
  type: WAYPOINT_TYPES.latLon,
  id,
  latitude,
  longitude,
});

function airportWaypoint(
  { icao, latitude, longitude, runwayEnd }: RouteEndpoint,
  via: 'ADEP' | 'ADES',
  { getAirportElevation }: RouteSources,
): FmsPlanWaypoint {
  const altitude = getAirportElevation(icao) ?? runwayEnd?.elevationFt ?? 0;
  return { type: WAYPOINT_TYPES.airport, id: icao, via, altitude, latitude, longitude };
}

const toToken = (
  { text, original }: RawRouteToken,
  kind: RouteToken['kind'],
  problem: RouteProblem | null = null,
): RouteToken => ({
  text,
  kind,
  status: problem ? ISSUE_STATUS[problem.issue] : 'ok',
  ...problem,
  ...(original && { original }),
});

/** SIDs and STARs are no fixes, but many routes begin and end with their names. */
const nameProcedure = (token: RouteToken): RouteToken =>
  token.issue === 'notFound' && isProcedureName(token.text)
    ? { ...token, issue: 'procedureName' }
    : token;
