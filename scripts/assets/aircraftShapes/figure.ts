/** In metres: to the right of the middle, and from the nose back. */
export type Point = [x: number, y: number];

/** A closed shape. The points of a curved one are those of cubic curves, one after the other. */
export interface Figure {
  points: Point[];
  isCurved?: boolean;
}

const mirrored = ([x, y]: Point): Point => [-x, y];

/** Both sides of what lies on the middle, from the outline of its right side, front to back. */
export const symmetric = (right: Point[], isCurved = false): Figure => ({
  points: [
    ...right,
    ...right
      .map(mirrored)
      .reverse()
      .slice(isCurved ? 1 : 0),
  ],
  isCurved,
});

/** The figure on the right, and the same on the left. */
export const onBothSides = ({ points, isCurved }: Figure): Figure[] => [
  { points, isCurved },
  { points: points.map(mirrored), isCurved },
];

export const shifted = ({ points, isCurved }: Figure, right: number, back: number): Figure => ({
  points: points.map(([x, y]) => [x + right, y + back]),
  isCurved,
});

export function turned({ points, isCurved }: Figure, degrees: number): Figure {
  const angle = (degrees * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return { points: points.map(([x, y]) => [x * cos - y * sin, x * sin + y * cos]), isCurved };
}

/** How a body narrows: over which shares of its length, and to which shares of its width. */
export interface Taper {
  nose: number;
  noseWidth: number;
  tail: number;
  tailWidth: number;
}

export function spindle(
  length: number,
  width: number,
  { nose, noseWidth, tail, tailWidth }: Taper,
): Figure {
  const half = width / 2;
  const [front, back] = [nose * length, (1 - tail) * length];
  return symmetric(
    [
      [0, 0],
      [half * noseWidth, 0],
      [half, front * 0.35],
      [half, front],
      [half, front],
      [half, back],
      [half, back],
      [half, (back + length) / 2],
      [half * tailWidth, length],
      [0, length],
    ],
    true,
  );
}

const CIRCLE_BOW = 0.552;

/** Around the middle. */
export function circle(diameter: number): Figure {
  const radius = diameter / 2;
  const bow = CIRCLE_BOW * radius;
  return symmetric(
    [
      [0, -radius],
      [bow, -radius],
      [radius, -bow],
      [radius, 0],
      [radius, bow],
      [bow, radius],
      [0, radius],
    ],
    true,
  );
}

/** Around the middle. */
export const bar = (width: number, length: number): Figure =>
  symmetric([
    [width / 2, -length / 2],
    [width / 2, length / 2],
  ]);
