/*
 * Puts ocean tracks into the route graph as edges that compete by weight with the other ways
 * there. The points of a track are placed with the help of nodes that the graph has already, and
 * the whole track becomes one edge that bears its name. Its two ends are then tied to nodes at the
 * same place, and feeder fixes are linked to one of them.
 */
import { pathLengthNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { NatTrack, PlacedTrackPoint } from '@common/plan/natTracks';
import { placeTrackPoints } from '../natTracks/placeTrackPoints';
import type { AutoRouteInput } from './autoRouteInput';
import { createNodeFinder } from './nodeFinder';
import { SAME_FIX_NM } from './procedureJoins';
import {
  addEdge,
  addNode,
  isWithin,
  nmBetween,
  positionOf,
  type RouteGraph,
  type RouteNode,
} from './routeGraph';

const TRACK_FACTOR = 0.9;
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
  const findNode = createNodeFinder(graph, graph.idents.keys());
  const findFix = (ident: string, near: Position): Position | null => {
    const node = findNode(ident, near);
    return node === null ? null : positionOf(graph, node);
  };
  const nodeOf = (point: PlacedTrackPoint): RouteNode =>
    findNode(point.id, point) ?? addNode(graph, point.id, point);

  /** Often a fix and a whole coordinate are one place, and airways lead to the other of them. */
  function joinNamesakes(node: RouteNode): void {
    const place = positionOf(graph, node);
    for (const [other, position] of graph.positions.entries()) {
      // Nearness decides here, not the name. Zero weight in both directions lets a path change
      // between the two nodes at no cost.
      if (other === node || !isWithin(SAME_FIX_NM, position, place)) continue;
      addEdge(graph, node, { to: other, weight: 0, airway: null });
      addEdge(graph, other, { to: node, weight: 0, airway: null });
    }
  }

  for (const { name, eastbound, levels, points, feederFixes } of tracks) {
    const placed = placeTrackPoints(points, findFix);
    const [first, last] = [placed[0], placed.at(-1)];
    // Without a place for both ends there is nothing to link, so the track is left out whole. An
    // unplaced point in between merely drops out of the length.
    if (!first || !last || points.length < 2) continue;
    const entry = nodeOf(first);
    const exit = nodeOf(last);
    const distanceNm = pathLengthNm(placed.filter((point) => point !== null));
    // An empty list of levels restricts nothing, and a track set in the input counts as usable at
    // any level. 1000 miles then weigh 900, otherwise 1600: dear, but still possible.
    const isUsable = input.track !== null || levels.length === 0 || levels.includes(flightLevel);
    const weight = distanceNm * (isUsable ? TRACK_FACTOR : OTHER_LEVEL_FACTOR);
    addEdge(graph, entry, { to: exit, weight, airway: name });
    graph.edges.join(exit);
    joinNamesakes(entry);
    joinNamesakes(exit);
    graph.trackLengthsNm.set(name, distanceNm);
    if (input.track !== null) graph.chosenTrack = { name, entry, exit };

    for (const ident of feederFixes) {
      const feeder = findNode(ident, eastbound ? last : first);
      if (feeder === null) continue;
      // Eastbound feeders lead away from the exit, the others towards the entry.
      const [from, to] = eastbound ? [exit, feeder] : [feeder, entry];
      const feederWeight = nmBetween(graph, from, to) * FEEDER_FACTOR;
      addEdge(graph, from, { to, weight: feederWeight, airway: null });
    }
  }
}
