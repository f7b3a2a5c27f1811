import type { StandCode } from '@common/airports/airport';
import { runwayEntryCost, searchTaxiPathBySize } from './searchTaxiPath';
import { findTaxiLink, type TaxiGraph } from './taxiGraph';

interface AnchorRoute {
  nodeIds: number[];
  /** False where the route jumps, for want of a way between two anchors. */
  complete: boolean;
  /** The route comes by a node twice. */
  doublesBack: boolean;
}

/** Joins the nodes that the pilot picked, in their order, to one path. */
export function routeThroughNodes(
  anchorIds: readonly number[],
  graph: TaxiGraph | null,
  sizeCode: StandCode | null,
): AnchorRoute {
  const [first, ...others] = anchorIds;
  if (!graph || first === undefined) return { nodeIds: [], complete: true, doublesBack: false };

  const nodeIds = [first];
  let last = first;
  let complete = true;
  for (const anchorId of others) {
    const onward = pathBetweenNodes(graph, last, anchorId, nodeIds.at(-2) ?? null, sizeCode);
    nodeIds.push(...(onward?.slice(1) ?? [anchorId]));
    complete &&= onward !== null;
    last = anchorId;
  }
  return { nodeIds, complete, doublesBack: new Set(nodeIds).size < nodeIds.length };
}

/** The first turn depends on the node from which the aircraft comes. */
function pathBetweenNodes(
  graph: TaxiGraph,
  from: number,
  to: number,
  nodeBefore: number | null,
  sizeCode: StandCode | null,
): number[] | null {
  if (from === to) return [from];
  const arrivedBy = nodeBefore === null ? null : findTaxiLink(graph, nodeBefore, from);
  const path = searchTaxiPathBySize(graph, {
    starts: [{ nodeId: from, cost: 0, bearing: arrivedBy?.bearing ?? null }],
    goal: (nodeId) => (nodeId === to ? 0 : null),
    stepCost: runwayEntryCost(),
    sizeCode,
  });
  return path?.nodeIds ?? null;
}

/**
 * The anchors after a click on a node: it follows the last one, or as many are dropped as it takes
 * for the route not to double back.
 */
export function appendAnchor(
  anchorIds: readonly number[],
  nodeId: number,
  graph: TaxiGraph | null,
  sizeCode: StandCode | null,
): number[] {
  for (let count = anchorIds.length; count > 0; count -= 1) {
    const kept = anchorIds.slice(0, count);
    if (kept.at(-1) === nodeId) return kept;
    const extended = [...kept, nodeId];
    if (!routeThroughNodes(extended, graph, sizeCode).doublesBack) return extended;
  }
  return [nodeId];
}
