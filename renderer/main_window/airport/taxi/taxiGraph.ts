import type { TaxiEdge, TaxiNetwork } from '@common/airports/airportData';
import type { GuidancePoint } from '@common/app/flightStrip';
import { oncePerObject } from '@common/collections/oncePerObject';
import { haversineMetres } from '@common/geo/greatCircle';
import { flatBearing } from './taxiGeometry';

export interface TaxiGraphNode extends GuidancePoint {
  id: number;
}

/** One way along an edge of the network. */
export interface TaxiGraphLink {
  toNodeId: number;
  /** Metres. */
  distance: number;
  /** True degrees; null where both nodes lie on one spot. */
  bearing: number | null;
  edge: TaxiEdge;
}

/** An airport's taxi network as the router walks it. */
export interface TaxiGraph {
  nodes: ReadonlyMap<number, TaxiGraphNode>;
  nodeList: readonly TaxiGraphNode[];
  /** Where each node leads; a node that leads nowhere has no entry. */
  adjacency: ReadonlyMap<number, readonly TaxiGraphLink[]>;
  /** The links that would take a one-way edge from its end to its start. */
  againstOneway: ReadonlyMap<number, readonly TaxiGraphLink[]>;
}

/** Leaves out the edges whose nodes are missing. */
export function buildTaxiGraph({ nodes: rows, edges }: TaxiNetwork): TaxiGraph {
  const nodes = new Map(
    rows.map(({ id, latitude, longitude }) => [id, { id, latitude, longitude }]),
  );
  const adjacency = new Map<number, TaxiGraphLink[]>();
  const againstOneway = new Map<number, TaxiGraphLink[]>();
  const add = (links: Map<number, TaxiGraphLink[]>, fromNodeId: number, link: TaxiGraphLink) => {
    const known = links.get(fromNodeId);
    if (known) known.push(link);
    else links.set(fromNodeId, [link]);
  };

  for (const edge of edges) {
    const [from, to] = [nodes.get(edge.fromNodeId), nodes.get(edge.toNodeId)];
    if (!from || !to) continue;
    const distance = haversineMetres(from.latitude, from.longitude, to.latitude, to.longitude);
    const bearing = distance > 0 ? flatBearing(from, to) : null;
    const back = bearing === null ? null : (bearing + 180) % 360;
    add(adjacency, from.id, { toNodeId: to.id, distance, bearing, edge });
    add(isOneway(edge) ? againstOneway : adjacency, to.id, {
      toNodeId: from.id,
      distance,
      bearing: back,
      edge,
    });
  }
  return { nodes, nodeList: [...nodes.values()], adjacency, againstOneway };
}

/** What the file does not plainly open to both ways is taken in its own alone. */
export const isOneway = (edge: TaxiEdge): boolean => edge.direction !== 'twoway';

/** Null also where a one-way edge leads the other way only. */
export function findTaxiLink(
  graph: TaxiGraph,
  fromNodeId: number,
  toNodeId: number,
): TaxiGraphLink | null {
  return graph.adjacency.get(fromNodeId)?.find((link) => link.toNodeId === toNodeId) ?? null;
}

export interface PlacedLink {
  from: TaxiGraphNode;
  to: TaxiGraphNode;
  link: TaxiGraphLink;
}

/** Every link that may be taken, with its ends. An edge for both ways comes twice. */
export const placedLinks = oncePerObject(({ nodes, adjacency }: TaxiGraph): readonly PlacedLink[] =>
  [...adjacency].flatMap(([fromNodeId, links]) => {
    const from = nodes.get(fromNodeId);
    return links.flatMap((link) => {
      const to = nodes.get(link.toNodeId);
      return from && to ? [{ from, to, link }] : [];
    });
  }),
);
