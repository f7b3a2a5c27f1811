import type { GuidancePoint, StandLinkPoint } from '@common/app/flightStrip';
import { degToRad } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import { edgeRunways } from './edgeRunways';
import type { TaxiSearchStart } from './searchTaxiPath';
import {
  angleBetween,
  flatBearing,
  localMetres,
  pointBetween,
  projectOntoSegment,
} from './taxiGeometry';
import { type PlacedLink, placedLinks, type TaxiGraph, type TaxiGraphLink } from './taxiGraph';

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
/** Per metre of it on which nothing is paved. */
const UNPAVED_FACTOR = 50;
/** How much farther than the nearest link others may be. */
const SNAP_BAND_M = 75;
/** For a way that the aircraft could not take in or out of the stand without turning on the spot. */
const WRONG_SIDE_COST = 1000;
/** For a way that crosses the apron to where another stand's line leads. */
const OTHER_WAY_COST = 3000;
/** How exactly stands and taxiways are drawn. */
const TOLERANCE_M = 5;

/**
 * Joins the network at the links near a stand, in their direction. The stand's own line, on which its
 * aircraft rolls in and is pushed back, leads to where it joins. Runways only serve alone.
 */
export function snapPositionToNetwork(
  graph: TaxiGraph,
  stand: StandPlace,
  unpavedMetresTo: (point: GuidancePoint) => number = () => 0,
): NetworkSnap | null {
  const links = placedLinks(graph);
  const offRunways = links.filter(({ link }) => !isOnRunway(link));
  const candidates = (offRunways.length > 0 ? offRunways : links).map((placed) => ({
    ...placed,
    ...meetLink(placed, stand),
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

  const nearestOn = (ahead: boolean, among = near) =>
    least(among.filter((one) => one.isAhead === ahead).map(({ distance }) => distance));
  // Aircraft roll in with the nose ahead. They are pushed back out, unless the way ahead is shorter.
  const leavesAhead = nearestOn(true) < nearestOn(false);
  // Where the line bends, the nearest taxiway has to do. It never goes on to the one after.
  const onLine = near.filter(({ isOnLine }) => isOnLine);
  const ownWays = onLine.length > 0 ? onLine : near;
  const isOwnWay = (way: (typeof near)[number]) =>
    ownWays.includes(way) && way.distance <= nearestOn(way.isAhead, ownWays) + TOLERANCE_M;

  const snap: NetworkSnap = { starts: [], ends: new Map() };
  for (const way of near) {
    const { from, to, link, t, distance, point, isAhead } = way;
    const [behind, ahead] = [link.distance * t, link.distance * (1 - t)];
    const offNetwork =
      OFF_NETWORK_FACTOR * distance +
      UNPAVED_FACTOR * unpavedMetresTo(point) +
      (isOwnWay(way) ? 0 : OTHER_WAY_COST);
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

interface Meeting {
  /** Where on the link, 0 to 1. */
  t: number;
  /** Metres from the stand. */
  distance: number;
  /** The stand's line leads there. */
  isOnLine: boolean;
}

/** Where a stand's line meets a link, or else the link's nearest point. */
function meetLink({ from, to }: PlacedLink, stand: StandPlace): Meeting {
  const nearest = projectOntoSegment(from, to, stand);
  // A taxiway may lead up to the very stand.
  if (stand.heading === undefined || nearest.distance <= TOLERANCE_M) {
    return { ...nearest, isOnLine: stand.heading !== undefined };
  }
  const [sin, cos] = [Math.sin(degToRad(stand.heading)), Math.cos(degToRad(stand.heading))];
  const besideLine = (point: GuidancePoint) => {
    const { x, y } = localMetres(stand, point);
    return x * cos - y * sin;
  };
  const [start, end] = [besideLine(from), besideLine(to)];
  const t = start === end ? 0 : clamp(start / (start - end), 0, 1);
  if (Math.abs(start + t * (end - start)) > TOLERANCE_M) return { ...nearest, isOnLine: false };
  const { x, y } = localMetres(stand, pointBetween(from, to, t));
  return { t, distance: Math.hypot(x, y), isOnLine: true };
}

const least = (values: readonly number[]): number =>
  values.reduce((least, value) => Math.min(least, value), Number.POSITIVE_INFINITY);

const isAhead = (stand: StandPlace, point: GuidancePoint): boolean =>
  stand.heading !== undefined && angleBetween(stand.heading, flatBearing(stand, point)) < 90;

const isOnRunway = ({ edge }: TaxiGraphLink): boolean =>
  edge.widthClass === 'runway' || edgeRunways(edge).length > 0;
