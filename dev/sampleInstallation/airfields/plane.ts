/**
 * An airfield is designed on a flat plane in metres, whose axis "ahead" runs along the main runway.
 */
export type Point = readonly [right: number, ahead: number];

export const plus = (a: Point, b: Point): Point => [a[0] + b[0], a[1] + b[1]];
export const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1]];
export const times = (a: Point, factor: number): Point => [a[0] * factor, a[1] * factor];
export const dot = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1];
export const cross = (a: Point, b: Point) => a[0] * b[1] - a[1] * b[0];
export const distance = (a: Point, b: Point) => Math.hypot(b[0] - a[0], b[1] - a[1]);

/** One metre from `a` toward `b`. */
export const directionTo = (a: Point, b: Point) => times(minus(b, a), 1 / distance(a, b));
export const leftOf = (direction: Point): Point => [-direction[1], direction[0]];
/** The point `metres` from `a` toward `b`. */
export const toward = (a: Point, b: Point, metres: number) =>
  plus(a, times(directionTo(a, b), metres));

export interface Line {
  through: Point;
  direction: Point;
}

export const lineBetween = (a: Point, b: Point): Line => ({
  through: a,
  direction: directionTo(a, b),
});

/** How far along a line the point lies, in metres from the line's own point. */
export const along = (line: Line, point: Point) => dot(minus(point, line.through), line.direction);
/** How far left of a line the point lies. */
export const offset = (line: Line, point: Point) =>
  cross(line.direction, minus(point, line.through));

/** Null for parallel lines. */
export function intersection(a: Line, b: Line): Point | null {
  const sine = cross(a.direction, b.direction);
  if (Math.abs(sine) < 1e-6) return null;
  return plus(a.through, times(a.direction, offset(b, a.through) / sine));
}
