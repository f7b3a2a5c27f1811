/** A point of a plane as a number: multiplying by one turns and stretches the plane evenly. */
export type Complex = readonly [number, number];

export const add = (a: Complex, b: Complex): Complex => [a[0] + b[0], a[1] + b[1]];
export const subtract = (a: Complex, b: Complex): Complex => [a[0] - b[0], a[1] - b[1]];

export const multiply = (a: Complex, b: Complex): Complex => [
  a[0] * b[0] - a[1] * b[1],
  a[0] * b[1] + a[1] * b[0],
];

export function divide(a: Complex, b: Complex): Complex {
  const square = b[0] ** 2 + b[1] ** 2;
  return [(a[0] * b[0] + a[1] * b[1]) / square, (a[1] * b[0] - a[0] * b[1]) / square];
}

/** The value at `x` of the curve that has these values at these points. */
export function interpolate(
  points: readonly Complex[],
  values: readonly Complex[],
  x: Complex,
): Complex {
  return values.reduce<Complex>(
    (sum, value, index) => {
      const point = points[index] ?? x;
      const weighted = points
        .filter((other) => other !== point)
        .reduce(
          (product, other) => multiply(product, divide(subtract(x, other), subtract(point, other))),
          value,
        );
      return add(sum, weighted);
    },
    [0, 0],
  );
}
