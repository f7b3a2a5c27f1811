import type { GuidanceRoute } from '@common/app/flightStrip';
import { projectOntoSegment } from './taxiGeometry';
import type { TaxiGraph } from './taxiGraph';

const TOLERANCE_M = 1;

/** Whether a route's nodes are still where they were: new scenery numbers them anew. */
export const liesOnField = (
  { nodes }: TaxiGraph,
  { nodeIds, points }: Pick<GuidanceRoute, 'nodeIds' | 'points'>,
): boolean =>
  nodeIds.every((nodeId) => {
    const node = nodes.get(nodeId);
    return (
      node !== undefined &&
      points.some((to, index) => {
        const from = points[index - 1];
        return from !== undefined && projectOntoSegment(from, to, node).distance <= TOLERANCE_M;
      })
    );
  });
