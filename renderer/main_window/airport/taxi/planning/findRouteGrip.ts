/*
 * Finds the part of the planned route that the pointer can take hold of. Anchors and path are
 * projected to the screen and compared there, so the reach is the same at every zoom; a hit on the
 * line is turned back into a place on the map. The index in the answer counts anchors, not path
 * nodes: it is the anchor itself, or the one after which a dragged line gets its new node.
 */
import type { GuidancePoint } from '@common/app/flightStrip';
import { clamp } from '@common/math/clamp';
import type { Map as MapLibreMap, Point } from 'maplibre-gl';
import type { TaxiRouteFields } from '../useTaxiRouteStore';
import { nodePoints } from './plannedRoute';
import type { RouteGrip } from './previewDrag';

/** Pixels within which the pointer takes hold of the route. */
const REACH_PX = 18;

interface FoundGrip extends RouteGrip {
  at: GuidancePoint;
}

/** What of the planned route lies under the pointer. Anchors go before the line. */
export function findRouteGrip(
  map: MapLibreMap,
  pointer: Point,
  route: TaxiRouteFields,
): FoundGrip | null {
  const { mode, graph, networkNodeIds, clickedNodeIds, standLink } = route;
  if (mode !== 'network' || !graph || networkNodeIds.length < 2) return null;
  const toScreen = ({ longitude, latitude }: GuidancePoint) => map.project([longitude, latitude]);

  // The first in reach wins, not the nearest. Stands come first and share the index of the end
  // they belong to; nodes unknown to the graph are skipped.
  const anchors: { at: GuidancePoint | null | undefined; index: number }[] = [
    { at: standLink.from, index: 0 },
    { at: standLink.to, index: clickedNodeIds.length - 1 },
    ...clickedNodeIds.map((nodeId, index) => ({ at: graph.nodes.get(nodeId), index })),
  ];
  for (const { at, index } of anchors) {
    if (at && toScreen(at).dist(pointer) < REACH_PX) return { kind: 'anchor', index, at };
  }

  const line = nodePoints(graph, networkNodeIds).map(toScreen);
  const nearest = nearestSegmentPoint(line, pointer);
  if (!nearest || nearest.distance >= REACH_PX) return null;
  const { lng, lat } = map.unproject([nearest.x, nearest.y]);
  const index = findAnchorSegment(route, nearest.segment);
  return { kind: 'line', index, at: { longitude: lng, latitude: lat } };
}

interface ScreenPoint {
  x: number;
  y: number;
}

/**
 * Null for a line of fewer than two points. Of equally near segments the earlier one wins.
 */
export function nearestSegmentPoint(line: readonly ScreenPoint[], { x, y }: ScreenPoint) {
  let nearest: (ScreenPoint & { segment: number; distance: number }) | null = null;
  for (const [segment, from] of line.entries()) {
    const to = line[segment + 1];
    if (!to) break;
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    const squaredLength = dx * dx + dy * dy;
    // From 0, 0 to 10, 0 a pointer at 4, 3 gives 0.4 and a distance of 3. One at 14, 3 gives 1.4,
    // cut to 1, so it is measured from the end. A segment without length would divide by zero.
    const ahead = squaredLength > 0 ? ((x - from.x) * dx + (y - from.y) * dy) / squaredLength : 0;
    const share = clamp(ahead, 0, 1);
    const point = { x: from.x + share * dx, y: from.y + share * dy };
    const distance = Math.hypot(x - point.x, y - point.y);
    if (!nearest || distance < nearest.distance) nearest = { ...point, segment, distance };
  }
  return nearest;
}

/** The anchor after which a segment of the path comes. */
export function findAnchorSegment(
  { clickedNodeIds, networkNodeIds }: Pick<TaxiRouteFields, 'clickedNodeIds' | 'networkNodeIds'>,
  pathSegment: number,
): number {
  // The last anchor is never the answer, since no segment comes after it.
  const lastSegment = Math.max(0, clickedNodeIds.length - 2);
  let anchor = 0;
  // Anchors are matched in their order. With anchors 11, 41, 12 and the path 11, 40, 41, 42, 12,
  // segment 1 gives anchor 0 and segment 2, which starts at 41, gives anchor 1.
  for (const nodeId of networkNodeIds.slice(0, pathSegment + 1)) {
    if (anchor < lastSegment && nodeId === clickedNodeIds[anchor + 1]) anchor++;
  }
  return anchor;
}
