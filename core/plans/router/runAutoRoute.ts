import { greatCircleNm } from '@common/geo/greatCircle';
import type { AutoRouteResult } from '@common/plan/autoRoute';
import type { NatTrack } from '@common/plan/natTracks';
import { createAirwayReader } from './airwayLinks';
import type { AutoRouteInput } from './autoRouteInput';
import { buildRouteGraph } from './buildRouteGraph';
import { createDirectLegs, type VisitDirectLegs } from './directLegs';
import { findRoutePath, findRouteViaTrack } from './findRoutePath';
import { addProcedureJoins } from './procedureJoins';
import type { RouteDataSource } from './routeDataSource';
import { routeResultFromPath } from './routeResult';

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
/** Nobody would fly a route longer than this share of the direct way and these miles more. */
const DETOUR_SHARE = 1.3;
const DETOUR_NM = 40;
/** How much longer than with direct legs a route by airways alone may be. */
const AIRWAYS_SHARE = 1.05;

/** Looks for routes in the navigation data of `source`. */
export function createRouteSearch(source: RouteDataSource): RunAutoRoute {
  const readAirways = createAirwayReader(source);

  return ({ input, tracks, generation }) => {
    const trace: string[] = [];
    const directNm = greatCircleNm(input.from, input.to);
    if (directNm < MIN_DISTANCE_NM) return { result: null, trace };
    const graph = buildRouteGraph(input, { source, airways: readAirways(generation), tracks });
    const ends = addProcedureJoins(graph, input);

    const runPass = (label: string, visitDirectLegs?: VisitDirectLegs) => {
      const startedAt = performance.now();
      const chain = graph.chosenTrack
        ? findRouteViaTrack(graph, ends, graph.chosenTrack, visitDirectLegs)
        : findRoutePath(graph, ends.start, ends.end, visitDirectLegs);
      const hasAirway = chain?.some(({ arrivedBy }) => arrivedBy !== null);
      const isWanted = hasAirway || visitDirectLegs;
      const result = chain && isWanted ? routeResultFromPath(chain, graph, ends) : null;
      const found = result ? `${Math.round(result.distanceNm)} nm, ${result.routeText}` : 'none';
      trace.push(`${label}: ${found} (${Math.round(performance.now() - startedAt)}ms)`);
      const isShortEnough = result && result.distanceNm <= DETOUR_SHARE * directNm + DETOUR_NM;
      return isShortEnough ? result : null;
    };

    const airways = runPass('airways');
    if (airways && !input.directLegs) return { result: airways, trace };
    const direct = runPass('airways and direct legs', createDirectLegs(graph, ends));
    const best = betterRoute(airways, direct);
    // Any flight can go direct, but not along a track that was asked for.
    if (best || graph.chosenTrack) return { result: best, trace };
    const directWay = [{ node: ends.end, arrivedBy: null }];
    return { result: routeResultFromPath(directWay, graph, ends), trace };
  };
}

function betterRoute(
  airways: AutoRouteResult | null,
  direct: AutoRouteResult | null,
): AutoRouteResult | null {
  if (!airways || !direct) return airways ?? direct;
  return airways.distanceNm <= AIRWAYS_SHARE * direct.distanceNm ? airways : direct;
}
