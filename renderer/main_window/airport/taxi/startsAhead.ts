import type { AirportRunway } from '@common/airports/airportData';
import type { GuidancePoint } from '@common/app/flightStrip';
import { destinationPoint } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
import { type RunwayFrame, runwayCoordinates, runwayFrame } from './runwayArea';
import { runwayUseCost } from './searchTaxiPath';
import type { NetworkSnap } from './snapToNetwork';
import { angleBetween, pointBetween, projectOntoSegment } from './taxiGeometry';
import { placedLinks, type TaxiGraph } from './taxiGraph';

export interface TaxiingAircraft extends GuidancePoint {
  /** True degrees. */
  heading: number;
  /** Knots. */
  groundspeed: number;
}

/** Farther from every taxiway the aircraft is not taxiing. */
const MAX_OFF_TAXIWAY_M = 60;
/** How much farther than the nearest taxiway others may be. */
const BAND_M = 15;
/** The junction that the nose has passed is behind. */
const NOSE_M = 15;

/** The taxiways that the aircraft is on, in the directions in which it can go on. */
export function startsAhead(graph: TaxiGraph, aircraft: TaxiingAircraft): NetworkSnap['starts'] {
  const nose = destinationPoint(aircraft, aircraft.heading, metresToNm(NOSE_M));
  const ahead = placedLinks(graph)
    .map((placed) => ({ ...placed, ...projectOntoSegment(placed.from, placed.to, nose) }))
    .filter(
      ({ link, distance }) =>
        distance <= MAX_OFF_TAXIWAY_M &&
        link.bearing !== null &&
        angleBetween(link.bearing, aircraft.heading) < 90,
    );
  const nearest = Math.min(...ahead.map(({ distance }) => distance));
  return ahead
    .filter(({ distance }) => distance <= nearest + BAND_M)
    .map(({ from, to, link, distance }) => {
      const { t } = projectOntoSegment(from, to, aircraft);
      const toNode = link.distance * (1 - t);
      const point = { ...pointBetween(from, to, t), name: link.edge.name };
      return {
        nodeId: to.id,
        cost: 2 * distance + toNode + runwayUseCost(link),
        bearing: link.bearing,
        link: { point, distance: toNode },
      };
    });
}

/** On other ways over a runway the nose points elsewhere. */
const ALONG_RUNWAY_DEG = 20;

/** The runway that an aircraft rolls along, from the end behind it. */
export function runwayBelow(
  runways: readonly AirportRunway[],
  aircraft: TaxiingAircraft,
): RunwayFrame | null {
  for (const { name } of runways.flatMap(({ ends }) => ends)) {
    const frame = runwayFrame(runways, name);
    if (!frame || angleBetween(frame.heading, aircraft.heading) > ALONG_RUNWAY_DEG) continue;
    const { along, off } = runwayCoordinates(frame, aircraft);
    if (off <= frame.width / 2 && along >= 0 && along <= frame.length) return frame;
  }
  return null;
}
