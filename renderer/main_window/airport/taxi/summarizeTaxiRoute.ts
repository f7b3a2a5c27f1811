import type { StandLinkPoint } from '@common/app/flightStrip';
import type { TaxiPath } from './searchTaxiPath';
import type { NetworkSnap } from './snapToNetwork';
import { findTaxiLink, type TaxiGraph } from './taxiGraph';

export interface TaxiRouteResult {
  nodeIds: readonly number[];
  /** Metres. */
  totalDistance: number;
  /** One for each stretch, in travel order; empty where the stretch has no name. */
  taxiwayNames: string[];
  /** Where a route from a stand leaves it. */
  from?: StandLinkPoint;
  /** Where a route to a stand reaches it. */
  to?: StandLinkPoint;
}

/** A stretch against a one-way edge counts neither its length nor its name. */
export function summarizeTaxiRoute(graph: TaxiGraph, nodeIds: readonly number[]): TaxiRouteResult {
  const links = nodeIds.flatMap((nodeId, index) => {
    const next = nodeIds[index + 1];
    return (next !== undefined && findTaxiLink(graph, nodeId, next)) || [];
  });
  return {
    nodeIds,
    totalDistance: links.reduce((total, { distance }) => total + distance, 0),
    taxiwayNames: links.map(({ edge }) => edge.name),
  };
}

interface StandLinks {
  from?: NetworkSnap['starts'];
  to?: NetworkSnap['ends'];
}

/** The path with the stretch that joins it to the stand. */
export function summarizeWithStandLinks(
  graph: TaxiGraph,
  path: TaxiPath | null,
  { from, to }: StandLinks,
): TaxiRouteResult | null {
  if (!path) return null;
  const { nodeIds } = path;
  const route = summarizeTaxiRoute(graph, nodeIds);
  const start = from
    ?.filter(({ nodeId }) => nodeId === nodeIds[0])
    .sort((a, b) => a.cost - b.cost)[0];
  const end = to?.get(nodeIds.at(-1) ?? Number.NaN);
  return {
    nodeIds,
    totalDistance: (start?.link.distance ?? 0) + route.totalDistance + (end?.link.distance ?? 0),
    taxiwayNames: [
      ...(start ? [start.link.point.name] : []),
      ...route.taxiwayNames,
      ...(end ? [end.link.point.name] : []),
    ],
    ...(start && { from: start.link.point }),
    ...(end && { to: end.link.point }),
  };
}
