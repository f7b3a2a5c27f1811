import type { RouteNode } from './routeGraph';

/** Keeps the nearest of the nodes that are offered, nearest first; of equals, those offered first. */
export function createNearestList(capacity: number) {
  const nodes: RouteNode[] = [];
  const distances: number[] = [];
  return {
    nodes,
    distances,
    offer(node: RouteNode, distance: number): void {
      if (nodes.length === capacity && distance >= (distances.at(-1) ?? 0)) return;
      const place = distances.findLastIndex((kept) => kept <= distance) + 1;
      nodes.splice(place, 0, node);
      distances.splice(place, 0, distance);
      if (nodes.length > capacity) {
        nodes.pop();
        distances.pop();
      }
    },
  };
}
