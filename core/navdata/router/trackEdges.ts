/*
 * Lays ocean tracks over the route graph so that the search can weigh them against other legs.
 * Each track becomes a single edge between its end points, found by name or added, and its feeder
 * fixes are tied to one of those ends. Weights are distances times a factor, which makes a track
 * cheaper or dearer than its length.
 */
import { pathLengthNm } from '@common/geo/greatCircle';
import type { NatTrack, NatTrackPoint } from '@common/plan/natTracks';
import { isPlaced } from '../natTracks/placeTrackPoints';
import type { AutoRouteInput } from './autoRouteInput';
import {
  addEdge,
  addNode,
  nmBetween,
  positionOf,
  type RouteGraph,
  type RouteNode,
} from './routeGraph';

const TRACK_FACTOR = 0.9;
/**
 * A track of 1000 NM weighs 900 at a fitting level and 1600 at another, so it is discouraged but
 * not ruled out.
 */
const OTHER_LEVEL_FACTOR = 1.6;
const FEEDER_FACTOR = 0.9;

/** Adds each ocean track as one way from its first point to its last: nobody leaves it between. */
export function addTrackEdges(
  graph: RouteGraph,
  tracks: readonly NatTrack[],
  input: Pick<AutoRouteInput, 'cruiseAltitudeFt' | 'track'>,
): void {
  if (tracks.length === 0) return;
  const flightLevel = Math.round(input.cruiseAltitudeFt / 100);
  const nodes = nodesByIdent(graph);

  function findOrAddNode(point: NatTrackPoint | undefined): RouteNode | undefined {
    const known = point && nodes.get(point.id);
    if (known !== undefined || !point || !isPlaced(point)) return known;
    const node = addNode(graph, point.id, point);
    nodes.set(point.id, node);
    return node;
  }

  for (const { name, eastbound, levels, points, feederFixes } of tracks) {
    if (points.length < 2) continue;
    const entry = findOrAddNode(points[0]);
    const exit = findOrAddNode(points.at(-1));
    if (entry === undefined || exit === undefined) continue;

    const distanceNm = pathLengthNm(
      points.flatMap((point) => {
        // Points in between serve only to measure the track and get no node. One that is neither
        // known nor placed is left out, and the length runs straight past it.
        const node = nodes.get(point.id);
        if (node !== undefined) return positionOf(graph, node);
        return isPlaced(point) ? point : [];
      }),
    );
    // A track asked for by name counts as usable at whatever level.
    const isUsable = input.track !== null || levels.length === 0 || levels.includes(flightLevel);
    const weight = distanceNm * (isUsable ? TRACK_FACTOR : OTHER_LEVEL_FACTOR);
    addEdge(graph, entry, { to: exit, weight, airway: name });
    if (!graph.edges.has(exit)) graph.edges.set(exit, []);
    if (input.track !== null) graph.chosenTrack = { name, entry, exit, distanceNm };

    for (const ident of feederFixes) {
      const feeder = nodes.get(ident);
      if (feeder === undefined) continue;
      // Feeders join an eastbound track at its end and a westbound one at its start.
      const [from, to] = eastbound ? [exit, feeder] : [feeder, entry];
      const weight = nmBetween(graph, from, to) * FEEDER_FACTOR;
      addEdge(graph, from, { to, weight, airway: null });
    }
  }
}

/** The first node of each name. */
function nodesByIdent({ idents }: RouteGraph): Map<string, RouteNode> {
  const nodes = new Map<string, RouteNode>();
  for (const [node, ident] of idents.entries()) if (!nodes.has(ident)) nodes.set(ident, node);
  return nodes;
}
