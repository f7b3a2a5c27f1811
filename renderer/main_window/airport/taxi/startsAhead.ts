import type { GuidancePoint } from '@common/app/flightStrip';
import type { NetworkSnap } from './snapToNetwork';
import { angleBetween, pointBetween, projectOntoSegment } from './taxiGeometry';
import { placedLinks, type TaxiGraph } from './taxiGraph';

export interface TaxiingAircraft extends GuidancePoint {
  /** True degrees. */
  heading: number;
}

/** Farther from every taxiway the aircraft is not taxiing. */
const MAX_OFF_TAXIWAY_M = 60;
/** How much farther than the nearest taxiway others may be. */
const BAND_M = 15;

/** The taxiways that the aircraft is on, in the directions in which it can go on. */
export function startsAhead(graph: TaxiGraph, aircraft: TaxiingAircraft): NetworkSnap['starts'] {
  const ahead = placedLinks(graph)
    .map((placed) => ({ ...placed, ...projectOntoSegment(placed.from, placed.to, aircraft) }))
    .filter(
      ({ link, distance }) =>
        distance <= MAX_OFF_TAXIWAY_M &&
        link.bearing !== null &&
        angleBetween(link.bearing, aircraft.heading) < 90,
    );
  const nearest = Math.min(...ahead.map(({ distance }) => distance));
  return ahead
    .filter(({ distance }) => distance <= nearest + BAND_M)
    .map(({ from, to, link, t, distance }) => {
      const toNode = link.distance * (1 - t);
      const point = { ...pointBetween(from, to, t), name: link.edge.name };
      return {
        nodeId: to.id,
        cost: 2 * distance + toNode,
        bearing: link.bearing,
        link: { point, distance: toNode },
      };
    });
}
