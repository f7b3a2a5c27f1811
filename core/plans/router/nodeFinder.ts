import type { Position } from '@common/geo/position';
import { pickNearest } from '@core/navdata/cache/nearby';
import { positionOf, type RouteGraph, type RouteNode } from './routeGraph';

/** Finds a node by its name: the one nearest to a place, since other continents share names. */
export function createNodeFinder(graph: RouteGraph, nodes: Iterable<RouteNode>) {
  const nodesByIdent = Map.groupBy(nodes, (node) => graph.idents[node]);
  return (ident: string, near: Position): RouteNode | null => {
    const namesakes = nodesByIdent.get(ident) ?? [];
    return (
      pickNearest(
        namesakes.map((node) => ({ node, ...positionOf(graph, node) })),
        near,
      )?.node ?? null
    );
  };
}
