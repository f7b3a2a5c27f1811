import type { RunwayArea, RunwayFrame } from './runwayArea';
import { angleBetween } from './taxiGeometry';
import type { TaxiGraph, TaxiGraphLink } from './taxiGraph';

/** The last node before a runway and what guards it, with one way on from there. */
export interface HoldPoint {
  holdNodeId: number;
  /** Of the first link into the runway's area. */
  bearing: number;
  /** Of the same link. */
  taxiway: string;
  /** Where that way meets the runway, in metres from its end. */
  along: number;
}

const MAX_LINKS_TO_RUNWAY = 8;
const MAX_TURN = 120;

type HeadedLink = TaxiGraphLink & { bearing: number };

/** Those of the ways onto the runway that lead on in the direction of the take-off, if there are any. */
export function findEntries(graph: TaxiGraph, frame: RunwayFrame, area: RunwayArea): HoldPoint[] {
  const smooth = findHoldPoints(graph, frame, area, 120);
  return smooth.length > 0 ? smooth : findHoldPoints(graph, frame, area, 180);
}

/** Every way onto the runway that meets it no farther from the take-off heading than the limit. */
function findHoldPoints(
  { adjacency }: TaxiGraph,
  { heading }: RunwayFrame,
  area: RunwayArea,
  alignmentLimit: number,
): HoldPoint[] {
  const linksWithin = (nodeId: number): HeadedLink[] =>
    (adjacency.get(nodeId) ?? []).filter(
      (link): link is HeadedLink => link.bearing !== null && area.contains(nodeId, link),
    );

  /** Walks on from a link until the runway is reached. */
  function alongsReached(holdNodeId: number, first: HeadedLink): number[] {
    const reached: number[] = [];
    const visited = new Set([holdNodeId]);
    const stack = [{ via: first, depth: 1 }];
    for (let step = stack.pop(); step; step = stack.pop()) {
      const { via, depth } = step;
      const nodeId = via.toNodeId;
      if (visited.has(nodeId)) continue;
      visited.add(nodeId);
      const along = area.alongs.get(nodeId);
      if (along !== undefined) {
        if (angleBetween(via.bearing, heading) <= alignmentLimit) reached.push(along);
      } else if (depth < MAX_LINKS_TO_RUNWAY) {
        for (const link of linksWithin(nodeId)) {
          if (angleBetween(via.bearing, link.bearing) <= MAX_TURN) {
            stack.push({ via: link, depth: depth + 1 });
          }
        }
      }
    }
    return reached;
  }

  return boundaryNodes(adjacency, area).flatMap((holdNodeId) =>
    linksWithin(holdNodeId).flatMap((link) =>
      alongsReached(holdNodeId, link).map((along) => ({
        holdNodeId,
        bearing: link.bearing,
        taxiway: link.edge.name,
        along,
      })),
    ),
  );
}

/** The nodes off the runway that a link outside its area leads from or to. */
function boundaryNodes(adjacency: TaxiGraph['adjacency'], area: RunwayArea): number[] {
  const nodeIds = new Set<number>();
  for (const [nodeId, links] of adjacency) {
    for (const link of links) {
      if (!area.contains(nodeId, link)) nodeIds.add(nodeId).add(link.toNodeId);
    }
  }
  return [...nodeIds].filter((nodeId) => !area.alongs.has(nodeId));
}
