import type { NatTrack } from '@common/plan/natTracks';
import { isLevelAllowed } from '../routes/airwayRules';
import type { AirwayLink } from './airwayLinks';
import type { AutoRouteInput } from './autoRouteInput';
import { type AirspacePenalty, penaltyOfLeg } from './restrictedAirspace';
import { addEdge, nmBetween, positionOf, type RouteGraph, type RouteNode } from './routeGraph';

const HIGH_AIRWAYS_FROM_FT = 18_000;
const OTHER_CLASS_FACTORS = { cruise: 1.15, high: 1.5, low: 1.5 };
/** For the airways that lead to the ocean tracks. */
const NAR_FACTOR = 0.8;

interface AirwayRules {
  input: AutoRouteInput;
  /** The nodes of the corridor by their keys. */
  nodes: ReadonlyMap<string, RouteNode>;
  penalties: readonly AirspacePenalty[];
  tracks: readonly NatTrack[];
}

/** Adds the airways of the corridor as far as they can be flown at the cruise altitude. */
export function addAirwayEdges(
  graph: RouteGraph,
  links: readonly AirwayLink[],
  { input: { airways, cruiseAltitudeFt }, nodes, penalties, tracks }: AirwayRules,
): void {
  const flightLevel = Math.round(cruiseAltitudeFt / 100);
  const prefersHigh =
    airways === 'cruise' ? cruiseAltitudeFt >= HIGH_AIRWAYS_FROM_FT : airways === 'high';
  const nars = new Set(tracks.flatMap((track) => track.nars));

  for (const link of links) {
    const from = nodes.get(link.from);
    const to = nodes.get(link.to);
    if (from === undefined || to === undefined) continue;
    graph.enroute.add(from).add(to);
    if (!isLevelAllowed(link, flightLevel)) continue;

    const cost =
      nmBetween(graph, from, to) *
      (link.isHigh === prefersHigh ? 1 : OTHER_CLASS_FACTORS[airways]) *
      penaltyOfLeg(positionOf(graph, from), positionOf(graph, to), penalties);
    for (const airway of link.names) {
      const weight = nars.has(airway) ? cost * NAR_FACTOR : cost;
      if (link.direction !== 2) addEdge(graph, from, { to, weight, airway });
      if (link.direction !== 1) addEdge(graph, to, { to: from, weight, airway });
    }
  }
}
