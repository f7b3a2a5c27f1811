import { createMinHeap } from '@common/collections/minHeap';
import type { TaxiSearchProblem } from './searchTaxiPath';
import type { TaxiGraph } from './taxiGraph';

/**
 * What any path costs at least from each node to its end: the bare distance, whatever the rules. It
 * tells a search where not to look. Nodes from which nothing leads to an end are missing.
 */
export function leastCostsToGoal(
  { nodeList, adjacency, againstOneway }: TaxiGraph,
  goal: TaxiSearchProblem['goal'],
): ReadonlyMap<number, number> {
  const leastCosts = new Map<number, number>();
  const open = createMinHeap<{ nodeId: number; cost: number }>();
  for (const { id: nodeId } of nodeList) {
    const cost = goal(nodeId, null, 180);
    if (cost !== null) open.push({ nodeId, cost }, cost);
  }
  for (let next = open.pop(); next; next = open.pop()) {
    const { nodeId, cost } = next;
    if (leastCosts.has(nodeId)) continue;
    leastCosts.set(nodeId, cost);
    for (const links of [adjacency.get(nodeId), againstOneway.get(nodeId)]) {
      // Each link has one for the way back, which is as long.
      for (const { toNodeId, distance } of links ?? []) {
        if (!leastCosts.has(toNodeId)) {
          open.push({ nodeId: toNodeId, cost: cost + distance }, cost + distance);
        }
      }
    }
  }
  return leastCosts;
}
