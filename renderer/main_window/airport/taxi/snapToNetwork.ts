import type { GuidancePoint } from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import type { TaxiSearchStart } from './searchTaxiPath';
import { pointBetween, projectOntoSegment } from './taxiGeometry';
import { placedLinks, type TaxiGraph, type TaxiGraphLink } from './taxiGraph';

/** A point on an edge at which a stand joins the network. */
export interface SnapPoint extends GuidancePoint {
  /** The edge's. */
  name: string;
}

export interface SnapLink {
  point: SnapPoint;
  /** Metres along the edge between the point and the node that the path starts or ends at. */
  distance: number;
}

/** The ways from a position into the network, and from the network to it. */
export interface NetworkSnap {
  starts: (TaxiSearchStart & { link: SnapLink })[];
  /** By the node that the path ends at. */
  ends: Map<number, { cost: number; link: SnapLink }>;
}

/** Per metre between the position and the network. */
const OFF_NETWORK_FACTOR = 2;
/** How much farther than the nearest link others may be. */
const SNAP_BAND_M = 75;

/** Joins the network at the links near a position, in their direction. Runways only serve alone. */
export function snapPositionToNetwork(
  graph: TaxiGraph,
  position: GuidancePoint,
): NetworkSnap | null {
  const links = placedLinks(graph);
  const offRunways = links.filter(({ link }) => !isOnRunway(link));
  const candidates = (offRunways.length > 0 ? offRunways : links).map((placed) => ({
    ...placed,
    ...projectOntoSegment(placed.from, placed.to, position),
  }));
  if (candidates.length === 0) return null;
  const farthest = candidates.reduce(
    (least, { distance }) => Math.min(least, distance + SNAP_BAND_M),
    Number.POSITIVE_INFINITY,
  );

  const snap: NetworkSnap = { starts: [], ends: new Map() };
  for (const { from, to, link, t, distance } of candidates) {
    if (distance > farthest) continue;
    const point = { ...pointBetween(from, to, t), name: link.edge.name };
    const [behind, ahead] = [link.distance * t, link.distance * (1 - t)];
    snap.starts.push({
      nodeId: to.id,
      cost: OFF_NETWORK_FACTOR * distance + ahead,
      bearing: link.bearing,
      prevNodeId: from.id,
      link: { point, distance: ahead },
    });
    const cost = OFF_NETWORK_FACTOR * distance + behind;
    if (cost < (snap.ends.get(from.id)?.cost ?? Number.POSITIVE_INFINITY)) {
      snap.ends.set(from.id, { cost, link: { point, distance: behind } });
    }
  }
  return snap;
}

const isOnRunway = ({ edge }: TaxiGraphLink): boolean =>
  edge.widthClass === 'runway' || edgeRunways(edge).length > 0;
