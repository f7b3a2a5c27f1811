import type { AirportRunway } from '@common/airports/airportData';
import type { GuidancePoint } from '@common/app/flightStrip';
import { degToRad, haversineMetres } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import { edgeRunways, runwayPairKey } from './edgeRunways';
import { flatBearing, localMetres, pointBetween } from './taxiGeometry';
import type { TaxiGraph, TaxiGraphLink } from './taxiGraph';

/** A runway as seen from one of its ends. Lengths are metres. */
export interface RunwayFrame {
  /** The end's. */
  name: string;
  end: GuidancePoint;
  farEnd: GuidancePoint;
  key: string;
  /** True degrees, toward the other end. */
  heading: number;
  length: number;
  width: number;
  /** From the end to the displaced threshold. */
  displaced: number;
}

export function runwayFrame(
  runways: readonly AirportRunway[],
  endName: string,
): RunwayFrame | null {
  for (const { ends, width } of runways) {
    const end = ends.find(({ name }) => name === endName);
    const other = ends.find((one) => one !== end);
    if (!end || !other) continue;
    return {
      name: endName,
      end,
      farEnd: other,
      key: runwayPairKey(endName),
      heading: flatBearing(end, other),
      length: haversineMetres(end.latitude, end.longitude, other.latitude, other.longitude),
      width,
      displaced: end.dthr_length,
    };
  }
  return null;
}

/** Metres from the end towards the other one, and to either side of the centre line. */
export function runwayCoordinates(
  { end, heading }: RunwayFrame,
  point: GuidancePoint,
): { along: number; off: number; right: number } {
  const { x, y } = localMetres(end, point);
  const sin = Math.sin(degToRad(heading));
  const cos = Math.cos(degToRad(heading));
  const right = x * cos - y * sin;
  return { along: x * sin + y * cos, off: Math.abs(right), right };
}

/** The keys of the runways that a straight way leads onto or over. */
export function runwaysOnWay(
  runways: readonly AirportRunway[],
  from: GuidancePoint,
  to: GuidancePoint,
): string[] {
  return runways.flatMap(({ ends: [{ name }] }) => {
    const frame = runwayFrame(runways, name);
    if (!frame) return [];
    const { right: start } = runwayCoordinates(frame, from);
    const { right: end } = runwayCoordinates(frame, to);
    const nearest = start === end ? 0 : clamp(start / (start - end), 0, 1);
    const { along, off } = runwayCoordinates(frame, pointBetween(from, to, nearest));
    return off <= frame.width / 2 && along >= 0 && along <= frame.length ? [frame.key] : [];
  });
}

/** What of the taxi network lies on a runway or guards it. */
export interface RunwayArea {
  /** How far along the runway each node on it lies. */
  alongs: ReadonlyMap<number, number>;
  touchesRunway: (nodeId: number, link: TaxiGraphLink) => boolean;
  /** Not only across it. */
  liesAlongRunway: (nodeId: number, link: TaxiGraphLink) => boolean;
  contains: (nodeId: number, link: TaxiGraphLink) => boolean;
}

const NODE_MARGIN_M = 10;
/** Nodes this far before and behind the runway still lie on it. */
const NODE_REACH_M = 50;
/** A way across the runway may lead along it for so long. */
const CROSSING_M = 100;

export function liesOnRunway(frame: RunwayFrame, point: GuidancePoint): boolean {
  const { along, off } = runwayCoordinates(frame, point);
  return (
    off <= frame.width / 2 + NODE_MARGIN_M &&
    along >= -NODE_REACH_M &&
    along <= frame.length + NODE_REACH_M
  );
}

export function runwayArea({ nodeList }: TaxiGraph, frame: RunwayFrame): RunwayArea {
  const alongs = new Map(
    nodeList
      .filter((node) => liesOnRunway(frame, node))
      .map((node) => [node.id, runwayCoordinates(frame, node).along]),
  );
  const touchesRunway = (nodeId: number, link: TaxiGraphLink) =>
    alongs.has(nodeId) || alongs.has(link.toNodeId);
  return {
    alongs,
    touchesRunway,
    liesAlongRunway(nodeId, { toNodeId }) {
      const [from, to] = [alongs.get(nodeId), alongs.get(toNodeId)];
      return from !== undefined && to !== undefined && Math.abs(to - from) > CROSSING_M;
    },
    contains: (nodeId, link) =>
      touchesRunway(nodeId, link) || edgeRunways(link.edge).includes(frame.key),
  };
}
