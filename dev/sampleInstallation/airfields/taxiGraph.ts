/*
 * Turns ways drawn independently of each other into one connected network. Each way is split into
 * straight segments, and each segment is cut where it meets others and where aircraft hold short
 * of a runway. Cuts that fall on the same spot share a node, and this is all that connects one way
 * to another. Edges refer to nodes by index and keep the way they came from.
 */
import type { StandCode } from '@common/airports/airport';
import {
  along,
  cross,
  distance,
  intersection,
  lineBetween,
  offset,
  type Point,
  plus,
  times,
} from './plane';

/** A centre line that aircraft follow, with the pavement on both sides of it. */
export interface Way {
  kind: 'runway' | 'taxiway' | 'taxilane';
  name: string;
  /**
   * Their order gives the way its direction, and so decides which side of `pavement` is left.
   * Consecutive points must differ, or the direction cannot be computed.
   */
  points: readonly Point[];
  /** Metres from the centre line to the edge of the pavement. */
  pavement: readonly [left: number, right: number];
  size: StandCode;
}

export interface TaxiEdge {
  from: number;
  to: number;
  way: Way;
  /** The runway that this edge leads onto, past its holding point. */
  runway: Way | null;
}

/** Where all ways meet, cross and hold, and what connects these points. */
export interface TaxiGraph {
  /**
   * Edges hold indexes into this list, so it must not be reordered or thinned out.
   */
  nodes: Point[];
  edges: TaxiEdge[];
}

interface Segment {
  from: Point;
  to: Point;
  way: Way;
}

/** Two points closer than this are one. */
const TOLERANCE_M = 0.5;

export function buildTaxiGraph(ways: readonly Way[], holdDistanceM: number): TaxiGraph {
  const segments = ways.flatMap(segmentsOf);
  const runways = segments.filter(({ way }) => way.kind === 'runway');
  const nodes: Point[] = [];
  // The first point found at a spot sets its coordinates; later ones within the tolerance reuse
  // its index.
  const nodeAt = (point: Point) => {
    const known = nodes.findIndex((node) => distance(node, point) < TOLERANCE_M);
    return known >= 0 ? known : nodes.push(point) - 1;
  };

  const edges = segments.flatMap((segment) => {
    // One runway per segment, the first in the list that it meets.
    const runway = segment.way.kind === 'runway' ? null : runwayTouchedBy(segment, runways);
    const meetings = segments.flatMap((other) => meetingPoints(segment, other));
    const holds = runway ? holdPoints(segment, runway, holdDistanceM) : [];
    const line = lineBetween(segment.from, segment.to);
    // The same spot often turns up several times, as an end and as a meeting point. Sorting puts
    // such repeats side by side, where the filter drops them, so no edge has length zero.
    const stops = [segment.from, ...meetings, ...holds, segment.to]
      .sort((a, b) => along(line, a) - along(line, b))
      .map(nodeAt)
      .filter((node, index, all) => node !== all[index - 1]);
    return stops.slice(1).map((to, index): TaxiEdge => {
      const from = stops[index] ?? to;
      // An exit from 0 to 190 m with a hold at 90 gives two edges: 0 to 90 carries the runway, 90
      // to 190 carries null.
      const isOnRunway = [from, to].some((node) => runway && touches(runway, nodes[node]));
      return { from, to, way: segment.way, runway: isOnRunway && runway ? runway.way : null };
    });
  });
  return { nodes, edges };
}

function segmentsOf(way: Way): Segment[] {
  return way.points.slice(1).flatMap((to, index) => {
    const from = way.points[index];
    return from ? [{ from, to, way }] : [];
  });
}

function touches(segment: Segment, point: Point | undefined): boolean {
  if (!point) return false;
  const line = lineBetween(segment.from, segment.to);
  const position = along(line, point);
  return (
    Math.abs(offset(line, point)) < TOLERANCE_M &&
    position > -TOLERANCE_M &&
    position < distance(segment.from, segment.to) + TOLERANCE_M
  );
}

/** The points of `segment` where `other` ends on it or crosses it. */
function meetingPoints(segment: Segment, other: Segment): Point[] {
  if (segment === other) return [];
  const crossing = intersection(
    lineBetween(segment.from, segment.to),
    lineBetween(other.from, other.to),
  );
  // Parallel lines have no crossing, so pieces of one straight way that follow each other connect
  // through their end points alone.
  const candidates = crossing ? [other.from, other.to, crossing] : [other.from, other.to];
  // The crossing is that of endless lines and may lie beyond either segment, hence both checks.
  return candidates.filter((point) => touches(segment, point) && touches(other, point));
}

function runwayTouchedBy(segment: Segment, runways: Segment[]): Segment | null {
  return runways.find((runway) => meetingPoints(segment, runway).length > 0) ?? null;
}

/** Where the segment passes the holding distance on either side of the runway. */
function holdPoints(segment: Segment, runway: Segment, holdDistanceM: number): Point[] {
  const line = lineBetween(segment.from, segment.to);
  const runwayLine = lineBetween(runway.from, runway.to);
  // Metres gained sideways per metre along the segment. For an exit at 30 degrees it is 0.5 in
  // size, so the hold at 90 m lies 180 m along. A segment parallel to the runway divides by zero,
  // and the infinite positions are filtered out.
  const slope = cross(runwayLine.direction, line.direction);
  const length = distance(segment.from, segment.to);
  return [holdDistanceM, -holdDistanceM]
    .map((side) => (side - offset(runwayLine, segment.from)) / slope)
    .filter((position) => position > TOLERANCE_M && position < length - TOLERANCE_M)
    .map((position) => plus(segment.from, times(line.direction, position)));
}

export function endsOf({ from, to }: TaxiEdge, { nodes }: TaxiGraph): [Point, Point] {
  const [start, end] = [nodes[from], nodes[to]];
  if (!start || !end) throw new Error('An edge of the taxi network ends nowhere');
  return [start, end];
}

/**
 * Works for taxi edges too: runways are cut where ways meet them, so both share that node.
 */
export const isOnRunway = ({ edges }: TaxiGraph, node: number) =>
  edges.some(({ from, to, way }) => way.kind === 'runway' && (from === node || to === node));
