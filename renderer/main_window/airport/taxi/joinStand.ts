import type { GuidancePoint, StandLink } from '@common/app/flightStrip';
import { projectOntoSegment } from './taxiGeometry';
import type { TaxiGraph } from './taxiGraph';

interface AnchoredPath {
  /** The nodes that the path has to come by. */
  anchorIds: readonly number[];
  nodeIds: readonly number[];
}

/**
 * A stand joins the network between two nodes. A path that would first go to the one and then turn
 * round to the other goes to the other at once, and the same where it ends.
 */
export function joinStand(
  graph: TaxiGraph | null,
  path: AnchoredPath,
  { from, to }: StandLink,
): AnchoredPath {
  if (!graph) return path;
  const started = from ? dropTurnBack(graph, path, from) : path;
  return to ? reversed(dropTurnBack(graph, reversed(started), to)) : started;
}

function dropTurnBack(graph: TaxiGraph, path: AnchoredPath, stand: GuidancePoint): AnchoredPath {
  const [firstId, secondId] = path.nodeIds;
  if (firstId === undefined || secondId === undefined) return path;
  const [first, second] = [graph.nodes.get(firstId), graph.nodes.get(secondId)];
  if (!first || !second) return path;
  const { t, distance } = projectOntoSegment(first, second, stand);
  if (distance > 1 || t === 0) return path;
  const later = path.anchorIds.slice(1);
  return {
    anchorIds: later[0] === secondId ? later : [secondId, ...later],
    nodeIds: path.nodeIds.slice(1),
  };
}

const reversed = ({ anchorIds, nodeIds }: AnchoredPath): AnchoredPath => ({
  anchorIds: anchorIds.toReversed(),
  nodeIds: nodeIds.toReversed(),
});
