import type { StandCode } from '@common/airports/airport';
import type { GuidanceRoute, StandLink } from '@common/app/flightStrip';
import { isSamePoint } from './buildGuidanceRoute';
import { runwayEntryCost, searchTaxiPathBySize } from './searchTaxiPath';
import { startsAhead, type TaxiingAircraft } from './startsAhead';
import { summarizeWithStandLinks } from './summarizeTaxiRoute';
import { angleBetween } from './taxiGeometry';
import { findTaxiLink, type TaxiGraph } from './taxiGraph';

interface NewWay {
  anchorNodeIds: number[];
  nodeIds: number[];
  standLink: StandLink;
}

/**
 * Leads an aircraft that has left a route of the pilot's own on from where it is: to the next of the
 * route's anchors that it has not come by, and from there as before.
 */
export function findNewWay(
  graph: TaxiGraph,
  route: GuidanceRoute,
  /** The last segment of the route that the aircraft was near. */
  segment: number,
  aircraft: TaxiingAircraft,
  sizeCode: StandCode | null,
): NewWay | null {
  const starts = startsAhead(graph, aircraft);
  const passed = route.points.slice(0, segment + 1);
  const isAhead = (nodeId: number) => {
    const node = graph.nodes.get(nodeId);
    return node !== undefined && !passed.some((point) => isSamePoint(point, node));
  };
  const nextAnchor = route.anchorNodeIds.findIndex(isAhead);
  const anchorIds = route.anchorNodeIds.slice(nextAnchor);
  const [target] = anchorIds;
  if (starts.length === 0 || target === undefined) return null;

  const onward = route.nodeIds.slice(route.nodeIds.lastIndexOf(target));
  const nextLink = onward[1] === undefined ? null : findTaxiLink(graph, target, onward[1]);
  const goesOn = (bearing: number | null, maxTurn: number) =>
    bearing === null ||
    nextLink === null ||
    nextLink.bearing === null ||
    angleBetween(bearing, nextLink.bearing) <= maxTurn;
  const path = searchTaxiPathBySize(graph, {
    starts,
    goal: (nodeId, bearing, maxTurn) => (nodeId === target && goesOn(bearing, maxTurn) ? 0 : null),
    stepCost: runwayEntryCost(),
    sizeCode,
  });
  const way = summarizeWithStandLinks(graph, path, { from: starts });
  const [first] = way?.nodeIds ?? [];
  if (!way || first === undefined) return null;
  return {
    anchorNodeIds: first === target && anchorIds.length > 1 ? anchorIds : [first, ...anchorIds],
    nodeIds: [...way.nodeIds, ...onward.slice(1)],
    standLink: { from: way.from ?? null, to: route.standLink?.to ?? null },
  };
}
