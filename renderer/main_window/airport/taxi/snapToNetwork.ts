import type { GuidancePoint, StandLinkPoint } from '@common/app/flightStrip';
import { edgeRunways } from './edgeRunways';
import type { TaxiSearchStart } from './searchTaxiPath';
import { angleBetween, flatBearing, pointBetween, projectOntoSegment } from './taxiGeometry';
import { placedLinks, type TaxiGraph, type TaxiGraphLink } from './taxiGraph';

export interface SnapLink {
  point: StandLinkPoint;
  /** Metres along the edge between the point and the node that the path starts or ends at. */
  distance: number;
}

/** The ways from a position into the network, and from the network to it. */
export interface NetworkSnap {
  starts: (TaxiSearchStart & { link: SnapLink })[];
  /** By the node that the path ends at. */
  ends: Map<number, { cost: number; link: SnapLink }>;
}

/** Where an aircraft is parked. */
export interface StandPlace extends GuidancePoint {
  /** Of the nose, in true degrees; unknown for a mere point. */
  heading?: number;
}

/** Per metre between the position and the network. */
const OFF_NETWORK_FACTOR = 2;
/** How much farther than the nearest link others may be. */
const SNAP_BAND_M = 75;
/** For a way that the aircraft could not take in or out of the stand without turning on the spot. */
const WRONG_SIDE_COST = 1000;

/** Joins the network at the links near a stand, in their direction. Runways only serve alone. */
export function snapPositionToNetwork(graph: TaxiGraph, stand: StandPlace): NetworkSnap | null {
  const links = placedLinks(graph);
  const offRunways = links.filter(({ link }) => !isOnRunway(link));
  const candidates = (offRunways.length > 0 ? offRunways : links).map((placed) => ({
    ...placed,
    ...projectOntoSegment(placed.from, placed.to, stand),
  }));
  if (candidates.length === 0) return null;
  const nearest = least(candidates.map(({ distance }) => distance));
  const near = candidates
    .filter(({ distance }) => distance <= nearest + SNAP_BAND_M)
    .map((candidate) => {
      const { from, to, t, link } = candidate;
      const point = { ...pointBetween(from, to, t), name: link.edge.name };
      return { ...candidate, point, isAhead: isAhead(stand, point) };
    });

  // Aircraft roll in with the nose ahead. They are pushed back out, unless the way ahead is shorter.
  const nearestOn = (ahead: boolean) =>
    least(near.filter(({ isAhead }) => isAhead === ahead).map(({ distance }) => distance));
  const leavesAhead = nearestOn(true) < nearestOn(false);

  const snap: NetworkSnap = { starts: [], ends: new Map() };
  for (const { from, to, link, t, distance, point, isAhead } of near) {
    const [behind, ahead] = [link.distance * t, link.distance * (1 - t)];
    const offNetwork = OFF_NETWORK_FACTOR * distance;
    snap.starts.push({
      nodeId: to.id,
      cost: offNetwork + ahead + (isAhead && !leavesAhead ? WRONG_SIDE_COST : 0),
      bearing: link.bearing,
      link: { point, distance: ahead },
    });
    const cost = offNetwork + behind + (isAhead ? WRONG_SIDE_COST : 0);
    if (cost < (snap.ends.get(from.id)?.cost ?? Number.POSITIVE_INFINITY)) {
      snap.ends.set(from.id, { cost, link: { point, distance: behind } });
    }
  }
  return snap;
}

const least = (values: readonly number[]): number =>
  values.reduce((least, value) => Math.min(least, value), Number.POSITIVE_INFINITY);

const isAhead = (stand: StandPlace, point: GuidancePoint): boolean =>
  stand.heading !== undefined && angleBetween(stand.heading, flatBearing(stand, point)) < 90;

const isOnRunway = ({ edge }: TaxiGraphLink): boolean =>
  edge.widthClass === 'runway' || edgeRunways(edge).length > 0;
