import { greatCircleNm, pathLengthNm } from '@common/geo/greatCircle';
import type { AutoRouteResult } from '@common/plan/autoRoute';
import { isTrackName, type NatTrack } from '@common/plan/natTracks';
import { natTrackDirection } from '@common/plan/trackDirection';
import { isPlaced } from '../natTracks/placeTrackPoints';
import { createAirwayReader } from './airwayLinks';
import type { AutoRouteInput } from './autoRouteInput';
import { buildRouteGraph } from './buildRouteGraph';
import { createDirectLegs, type VisitDirectLegs } from './directLegs';
import { findRoutePath, findRouteViaTrack, type RouteStep } from './findRoutePath';
import { addProcedureJoins, PROCEDURE_WORTH_NM, type RouteEnds } from './procedureJoins';
import { penaltyOfLeg } from './restrictedAirspace';
import type { RouteDataSource } from './routeDataSource';
import { positionOf, type RouteGraph } from './routeGraph';
import { routeResultFromPath } from './routeResult';
import { doublesBack } from './routeTurns';

export interface AutoRouteSearch {
  input: AutoRouteInput;
  /** The ocean tracks that the route may take. */
  tracks: NatTrack[];
  /** Which state of the navigation data the airways have to be of. */
  generation: number;
}

export interface AutoRouteOutcome {
  result: AutoRouteResult | null;
  /** A line for each pass of the search, for the log. */
  trace: string[];
}

type RunAutoRoute = (search: AutoRouteSearch) => AutoRouteOutcome;

const MIN_DISTANCE_NM = 1;
/** How much longer than it is a direct leg counts: less where airways lead too far round. */
const DIRECT_FACTOR = 1.35;
const SHORT_CUT_FACTOR = 1.15;
/** How much longer than another a route may be that keeps more to airways, and at most by how far. */
const AIRWAYS_SHARE = 1.05;
const AIRWAYS_WORTH_NM = 60;

/** So much longer than the direct way may a route be, with these miles on top. */
const DETOUR_SHARE = 1.1;
const DETOUR_NM = 20;
const FIXES_DETOUR_SHARE = 1.05;
/** On longer flights, that share is too many miles not to look for short cuts. */
const SHORT_CUTS_FROM_NM = 1000;

const isShortEnough = (lengthNm: number, { from, to }: AutoRouteInput): boolean =>
  lengthNm <= DETOUR_SHARE * greatCircleNm(from, to) + DETOUR_NM;

/** Looks for routes in the navigation data of `source`. */
export function createRouteSearch(source: RouteDataSource): RunAutoRoute {
  const readAirways = createAirwayReader(source);

  function findRoute(search: AutoRouteSearch, trace: string[]): AutoRouteResult | null {
    const { input, tracks, generation } = search;
    const graph = buildRouteGraph(input, { source, airways: readAirways(generation), tracks });
    const ends = addProcedureJoins(graph, input);
    const found = findAmongFixes(input, graph, ends, trace);
    if (!found || !canFlyStraight(graph, input)) return found;
    const straight = routeResultFromPath(
      [{ node: ends.end, arrivedBy: null }],
      graph,
      ends,
      source,
    );
    const share = hasAirways(found) ? DETOUR_SHARE : FIXES_DETOUR_SHARE;
    return countedNm(found, input) <= share * countedNm(straight, input) ? found : straight;
  }

  /** Keeps to the airways as far as they lead there, and takes more direct legs where they don't. */
  function findAmongFixes(
    input: AutoRouteInput,
    graph: RouteGraph,
    ends: RouteEnds,
    trace: string[],
  ): AutoRouteResult | null {
    const countDirectLegs = createDirectLegs(graph, ends);

    const runPass = (label: string, visitDirectLegs?: VisitDirectLegs) => {
      const startedAt = performance.now();
      const chain = graph.chosenTrack
        ? findRouteViaTrack(graph, ends, graph.chosenTrack, visitDirectLegs)
        : findRoutePath(graph, ends.start, ends.end, visitDirectLegs);
      const isWanted = chain && (visitDirectLegs || isGoodAirwayRoute(graph, ends, chain, input));
      const result = isWanted ? routeResultFromPath(chain, graph, ends, source) : null;
      const found = result ? `${Math.round(result.distanceNm)} nm, ${result.routeText}` : 'none';
      trace.push(`${label}: ${found} (${Math.round(performance.now() - startedAt)}ms)`);
      return result;
    };

    const airways = runPass('airways');
    if (airways && !input.directLegs) return airways;
    const direct = runPass('airways and direct legs', countDirectLegs(DIRECT_FACTOR));
    const best = betterRoute(airways, direct, input);
    const isLong =
      input.directLegs && greatCircleNm(input.departure, input.arrival) > SHORT_CUTS_FROM_NM;
    if (best && !isLong && isShortEnough(best.distanceNm, input)) return best;
    return betterRoute(best, runPass('short cuts', countDirectLegs(SHORT_CUT_FACTOR)), input);
  }

  return (search) => {
    const { input, tracks } = search;
    const trace: string[] = [];
    // The SID may end where the STAR begins.
    const { from, to, departure, arrival } = input;
    const farthestNm = Math.max(greatCircleNm(from, to), greatCircleNm(departure, arrival));
    if (farthestNm < MIN_DISTANCE_NM) return { result: null, trace };
    if (input.track) return { result: findRoute(search, trace), trace };

    const onTheWay = tracks.filter((track) => isOnTheWay(track, input));
    const found = onTheWay.length > 0 ? findRoute({ ...search, tracks: onTheWay }, trace) : null;
    const free = findRoute({ ...search, tracks: [] }, trace);
    const isByTrack = found?.routeText.split(' ').some(isTrackName);
    const result = isByTrack ? betterRoute(found, free, input) : betterRoute(free, found, input);
    return { result, trace };
  };
}

/** Pilots who want no direct legs get the airways also where they double back. */
const isGoodAirwayRoute = (
  graph: RouteGraph,
  { start }: RouteEnds,
  chain: readonly RouteStep[],
  { directLegs }: AutoRouteInput,
): boolean =>
  chain.some(({ arrivedBy }) => arrivedBy !== null) &&
  (!directLegs ||
    !doublesBack([start, ...chain.map(({ node }) => node)].map((node) => positionOf(graph, node))));

/** Airways may cost some miles; fixes alone are no reason for a detour. */
const hasAirways = ({ routeText }: AutoRouteResult): boolean => !/^\S+( DCT \S+)*$/.test(routeText);

/** A route that leaves out the procedures on offer counts as longer than it is. */
const countedNm = (
  { distanceNm, sid, star }: AutoRouteResult,
  { exits, entries }: AutoRouteInput,
): number =>
  distanceNm +
  (exits.length > 0 && !sid ? PROCEDURE_WORTH_NM : 0) +
  (entries.length > 0 && !star ? PROCEDURE_WORTH_NM : 0);

/** Where a chosen procedure ends or begins, the route has to name the fix. */
const canFlyStraight = (
  { avoid, chosenTrack }: RouteGraph,
  { from, to, departure, arrival, directLegs }: AutoRouteInput,
): boolean =>
  directLegs &&
  from === departure &&
  to === arrival &&
  !chosenTrack &&
  penaltyOfLeg(from, to, avoid) === 1;

/** The first one, which keeps more to airways or takes an ocean track, unless the other is much shorter. */
function betterRoute(
  kept: AutoRouteResult | null,
  other: AutoRouteResult | null,
  input: AutoRouteInput,
): AutoRouteResult | null {
  if (!kept || !other) return kept ?? other;
  const otherNm = countedNm(other, input);
  const longestNm = Math.min(AIRWAYS_SHARE * otherNm, otherNm + AIRWAYS_WORTH_NM);
  return countedNm(kept, input) <= longestNm ? kept : other;
}

function isOnTheWay({ eastbound, points }: NatTrack, input: AutoRouteInput): boolean {
  const { from, to } = input;
  const byTrackNm = pathLengthNm([from, ...points.filter(isPlaced), to]);
  const direction = eastbound ? 'eastbound' : 'westbound';
  return natTrackDirection(from, to) === direction && isShortEnough(byTrackNm, input);
}
