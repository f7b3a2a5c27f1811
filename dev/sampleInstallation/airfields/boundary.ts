import { cross, minus, type Point, plus } from './plane';

const MARGIN_M = 150;

/** The fence: the tightest ring without dents that leaves some room around all points. */
export function boundaryAround(points: readonly Point[]): Point[] {
  const corners = points
    .flatMap((point) =>
      [-MARGIN_M, MARGIN_M].flatMap((right) =>
        [-MARGIN_M, MARGIN_M].map((ahead) => plus(point, [right, ahead])),
      ),
    )
    .sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  return [...halfRing(corners), ...halfRing(corners.toReversed())];
}

/** The points from the first to the last that no straight line between two others cuts off. */
function halfRing(points: Point[]): Point[] {
  const ring: Point[] = [];
  for (const point of points) {
    while (ring.length >= 2 && isDent(ring.at(-2), ring.at(-1), point)) ring.pop();
    ring.push(point);
  }
  return ring.slice(0, -1);
}

const isDent = (a: Point | undefined, b: Point | undefined, c: Point) =>
  a !== undefined && b !== undefined && cross(minus(b, a), minus(c, a)) <= 0;
