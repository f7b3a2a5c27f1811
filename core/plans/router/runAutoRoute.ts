import { greatCircleNm } from '@common/geo/greatCircle';
import type { AutoRouteResult } from '@common/plan/autoRoute';
import type { NatTrack } from '@common/plan/natTracks';
import { createAirwayLinks } from './airwayLinks';
import type { AutoRouteInput } from './autoRouteInput';
import { buildRouteGraph } from './buildRouteGraph';
import { addDirectLegs } from './directLegs';
import { findRoutePath, findRouteViaTrack } from './findRoutePath';
import { addProcedureJoins } from './procedureJoins';
import type { RouteDataSource } from './routeDataSource';
import { copyRouteGraph, type RouteGraph } from './routeGraph';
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
/** A route is short enough up to this share of the direct way and these miles more. */
const DETOUR_SHARE = 1.3;
const DETOUR_NM = 40;

/** Looks for routes in the navigation data of `source`. */
export function createRouteSearch(source: RouteDataSource): RunAutoRoute {
  const airwayLinks = createAirwayLinks(source);

  return ({ input, tracks, generation }) => {
    const trace: string[] = [];
    const directNm = greatCircleNm(input.from, input.to);
    if (directNm < MIN_DISTANCE_NM) return { result: null, trace };
    const base = buildRouteGraph(input, { source, links: airwayLinks(generation), tracks });
    if (!base) return { result: null, trace };

    const runPass = (label: string, addLegs?: (graph: RouteGraph) => void) => {
      const startedAt = performance.now();
      const graph = copyRouteGraph(base);
      addLegs?.(graph);
      const result = searchGraph(graph, input);
      const found = result ? `${Math.round(result.distanceNm)} nm, ${result.routeText}` : 'none';
      trace.push(`${label}: ${found} (${Math.round(performance.now() - startedAt)}ms)`);
      return result;
    };
    const isShortEnough = (result: AutoRouteResult | null) =>
      result !== null && result.distanceNm <= DETOUR_SHARE * directNm + DETOUR_NM;

    let best = runPass('airways');
    if (isShortEnough(best) || (best && !input.directLegs)) return { result: best, trace };
    if (input.directLegs) {
      const direct = runPass('airways and direct legs', (graph) => addDirectLegs(graph, false));
      best = betterRoute(best, direct);
    }
    if (!isShortEnough(best)) {
      const oceanic = runPass('oceanic', (graph) => addDirectLegs(graph, true));
      best = betterRoute(best, oceanic);
    }
    return { result: best, trace };
  };
}

function searchGraph(graph: RouteGraph, input: AutoRouteInput): AutoRouteResult | null {
  if (graph.edges.joined.size === 0) return null;
  const ends = addProcedureJoins(graph, input);
  const path = graph.chosenTrack
    ? findRouteViaTrack(graph, ends.start, ends.end, graph.chosenTrack)
    : findRoutePath(graph, ends.start, ends.end);
  return path && routeResultFromPath(path, graph, ends);
}

const betterRoute = (
  first: AutoRouteResult | null,
  second: AutoRouteResult | null,
): AutoRouteResult | null =>
  first && second && second.distanceNm >= first.distanceNm ? first : (second ?? first);
