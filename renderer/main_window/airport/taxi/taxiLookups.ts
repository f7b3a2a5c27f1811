import type { GuidancePoint } from '@common/app/flightStrip';
import { pointBetween, projectOntoSegment } from './taxiGeometry';
import { isOneway, placedLinks, type TaxiGraph } from './taxiGraph';

export interface TaxiEdgePoint extends GuidancePoint {
  /** The edge's. */
  name: string;
  /** The nearer end of the edge. */
  nodeId: number;
  /** Metres from the place asked for. */
  distance: number;
}

/** The nearest point of any edge whose ends both pass the filter. */
export function nearestTaxiEdgePoint(
  graph: TaxiGraph,
  longitude: number,
  latitude: number,
  nodeFilter: (nodeId: number) => boolean = () => true,
): TaxiEdgePoint | null {
  let nearest: TaxiEdgePoint | null = null;
  for (const { from, to, link } of placedLinks(graph)) {
    const isSeenBefore = to.id < from.id && !isOneway(link.edge);
    if (isSeenBefore || !nodeFilter(from.id) || !nodeFilter(to.id)) continue;
    const { t, distance } = projectOntoSegment(from, to, { latitude, longitude });
    if (nearest && distance >= nearest.distance) continue;
    const nodeId = t < 0.5 ? from.id : to.id;
    nearest = { ...pointBetween(from, to, t), name: link.edge.name, nodeId, distance };
  }
  return nearest;
}

/** Whether a point where a stand joins the network lies on a link of this node. */
export function standLinkTouchesNode(
  graph: TaxiGraph,
  longitude: number,
  latitude: number,
  nodeId: number,
  toleranceM = 1,
): boolean {
  return placedLinks(graph).some(
    ({ from, to }) =>
      (from.id === nodeId || to.id === nodeId) &&
      projectOntoSegment(from, to, { latitude, longitude }).distance <= toleranceM,
  );
}
