import {
  cross,
  distance,
  dot,
  intersection,
  type Line,
  leftOf,
  minus,
  type Point,
  plus,
  times,
} from './plane';
import type { TaxiGraph, Way } from './taxiGraph';

/** A point of an outline or painted line, with what lies between it and the next one. */
export interface PathNode {
  point: Point;
  /** Control point, when the way to the next point is a curve. */
  control?: Point;
  /** Codes of the painted line and of the lights along it. */
  paint?: number;
  lights?: number;
}

const CORNER_RADIUS_M = 32;
const STAND_CORNER_RADIUS_M = 12;
const MIN_CORNER_M = 1;

/** One direction of travel along an edge, with the face of the network to its left. */
interface Course {
  from: number;
  to: number;
  direction: Point;
  pavementWidth: number;
  way: Way;
}

/** A straight piece of the pavement's edge, before it is cut at the corners. */
interface Side extends Line {
  way: Way;
}

/**
 * The paved area along a network as rings: the outer edge first, then the islands of grass and
 * buildings that the ways enclose. Every corner is rounded.
 */
export function pavementRings({ nodes, edges }: TaxiGraph): PathNode[][] {
  const courses = edges.flatMap(({ from, to, way }): Course[] => {
    const [start, end] = [nodes[from], nodes[to]];
    if (!start || !end) return [];
    const direction = times(minus(end, start), 1 / distance(start, end));
    const [left, right] = way.pavement;
    return [
      { from, to, direction, pavementWidth: left, way },
      { from: to, to: from, direction: times(direction, -1), pavementWidth: right, way },
    ];
  });
  return facesOf(courses)
    .sort((a, b) => signedArea(a, nodes) - signedArea(b, nodes))
    .flatMap((face) => {
      const corners = cutAtCorners(sidesOf(face, nodes));
      return corners ? [rounded(corners)] : [];
    });
}

/** Follows the courses around each face: at every node, the next one to the left. */
function facesOf(courses: Course[]): Course[][] {
  const unused = new Set(courses);
  const faces: Course[][] = [];
  for (const first of courses) {
    const face: Course[] = [];
    let course: Course | undefined = first;
    while (course && unused.delete(course)) {
      face.push(course);
      course = leftmostAfter(course, courses);
    }
    if (face.length > 0) faces.push(face);
  }
  return faces;
}

function leftmostAfter(course: Course, courses: Course[]): Course | undefined {
  const back = times(course.direction, -1);
  const clockwiseFromBack = ({ direction }: Course) => {
    const angle = Math.atan2(cross(direction, back), dot(direction, back));
    return angle > 1e-6 ? angle : angle + 2 * Math.PI;
  };
  return courses
    .filter(({ from }) => from === course.to)
    .sort((a, b) => clockwiseFromBack(a) - clockwiseFromBack(b))[0];
}

/** Negative for the outer face, which its courses surround clockwise. */
function signedArea(face: Course[], nodes: Point[]): number {
  return face.reduce((sum, { from, to }) => {
    const [start, end] = [nodes[from], nodes[to]];
    return start && end ? sum + cross(start, end) / 2 : sum;
  }, 0);
}

function sidesOf(face: Course[], nodes: Point[]): Side[] {
  return face.flatMap((course, index): Side[] => {
    const start = nodes[course.from];
    const previous = face.at(index - 1);
    if (!start || !previous) return [];
    const { direction, pavementWidth, way } = course;
    const side = { way, direction, through: plus(start, times(leftOf(direction), pavementWidth)) };

    const isStraightOn = dot(previous.direction, direction) > 0.9999;
    const widening = pavementWidth - previous.pavementWidth;
    if (isStraightOn && Math.abs(widening) < 0.1) return [];
    if (isStraightOn) {
      const step = times(leftOf(direction), Math.sign(widening));
      return [{ way, through: start, direction: step }, side];
    }
    const isTurningBack = dot(previous.direction, direction) < -0.9999;
    return isTurningBack ? [{ way, through: start, direction: leftOf(direction) }, side] : [side];
  });
}

interface Corner {
  point: Point;
  /** The side that begins here. */
  side: Side;
  previous: Side;
}

/**
 * Ends every side where it meets its neighbours. A side that has no length left is dropped; null
 * when nothing remains, as between ways so close that their pavements touch.
 */
function cutAtCorners(sides: Side[]): Corner[] | null {
  const corners = sides.flatMap((side, index): Corner[] => {
    const previous = sides.at(index - 1);
    const point = previous && intersection(previous, side);
    return point ? [{ point, side, previous }] : [];
  });
  if (sides.length < 3 || corners.length < sides.length) return null;
  const lengths = corners.map(({ point, side }, index) => {
    const next = corners[(index + 1) % corners.length];
    return next ? dot(minus(next.point, point), side.direction) : 0;
  });
  const shortest = Math.min(...lengths);
  if (shortest > 0) return corners;
  return cutAtCorners(sides.filter((_, index) => index !== lengths.indexOf(shortest)));
}

function rounded(corners: Corner[]): PathNode[] {
  return corners.flatMap(({ point, side, previous }, index): PathNode[] => {
    const before = corners.at(index - 1)?.point ?? point;
    const after = corners[(index + 1) % corners.length]?.point ?? point;
    const cut = Math.min(
      cornerRadius(previous.way, side.way) * tangentShare(previous.direction, side.direction),
      0.45 * distance(before, point),
      0.45 * distance(point, after),
    );
    const lights = edgeLights(side.way);
    if (cut < MIN_CORNER_M) return [{ point, lights }];
    return [
      {
        point: minus(point, times(previous.direction, cut)),
        control: point,
        lights: Math.max(lights, edgeLights(previous.way)),
      },
      { point: plus(point, times(side.direction, cut)), lights },
    ];
  });
}

const BLUE_EDGE_LIGHTS = 102;
const edgeLights = ({ kind }: Way) => (kind === 'taxiway' ? BLUE_EDGE_LIGHTS : 0);

/** How far from a corner a circle of radius 1 touches its sides. */
export function tangentShare(arriving: Point, leaving: Point): number {
  const turn = Math.atan2(Math.abs(cross(arriving, leaving)), dot(arriving, leaving));
  return Math.tan(Math.min(turn, 2.7) / 2);
}

function cornerRadius(a: Way, b: Way): number {
  if (a.kind === 'runway' && b.kind === 'runway') return 0;
  return a.kind === 'taxilane' && b.kind === 'taxilane' ? STAND_CORNER_RADIUS_M : CORNER_RADIUS_M;
}
