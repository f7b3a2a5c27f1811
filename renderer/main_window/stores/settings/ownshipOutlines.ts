/** From the nose along the right side to the tail, in a unit square with the nose at the top. */
const AIRPLANE_RIGHT_SIDE: [x: number, y: number][] = [
  [0.5, 0.03],
  [0.555, 0.12],
  [0.56, 0.36],
  [0.96, 0.57],
  [0.97, 0.64],
  [0.56, 0.56],
  [0.55, 0.8],
  [0.72, 0.9],
  [0.72, 0.95],
  [0.52, 0.91],
  [0.5, 0.98],
];

/** The closed outline of an airplane in a unit square. */
export const AIRPLANE_OUTLINE: [x: number, y: number][] = [
  ...AIRPLANE_RIGHT_SIDE,
  ...AIRPLANE_RIGHT_SIDE.slice(1, -1)
    .reverse()
    .map(([x, y]): [number, number] => [1 - x, y]),
];

/** A helicopter from above: a path in its own box, over two crossed rotor blades. */
export const HELICOPTER_OUTLINE = {
  viewBox: { x: 0.6, y: -0.4, width: 7.8, height: 12.6 },
  body:
    'M4.5 0.9C5.4 0.9 5.7 2.1 5.7 3.5C5.7 5.2 5.3 6.4 4.9 6.9L4.76 10.4L5.9 10.7V11.3L4.72 11.2' +
    'L4.5 11.9L4.28 11.2L3.1 11.3V10.7L4.24 10.4L4.1 6.9C3.7 6.4 3.3 5.2 3.3 3.5C3.3 2.1 3.6 0.9 4.5 0.9Z',
  rotor: { x: 4.5, y: 3.6, radius: 3.6, bladeWidth: 0.4, angleDeg: 40 },
};
