/**
 * Gives each whole-numbered grid point a fixed direction out of 64 and blends the slopes of the
 * four points around a place, so the same coordinates give the same value.
 */
const WAYS = 64;
const TO_EAST = Float64Array.from({ length: WAYS }, (_, way) =>
  Math.cos((way / WAYS) * 2 * Math.PI),
);
const TO_SOUTH = Float64Array.from({ length: WAYS }, (_, way) =>
  Math.sin((way / WAYS) * 2 * Math.PI),
);

/** Rises and falls smoothly around 0, by up to about 0.7. */
export function noise(x: number, y: number): number {
  const [column, row] = [Math.floor(x), Math.floor(y)];
  const [right, down] = [x - column, y - row];
  // Flat at both ends, or the seams between cells would show.
  const ease = (part: number) => part ** 3 * (part * (part * 6 - 15) + 10);
  const slope = (dx: number, dy: number) => {
    const way = Math.floor(random(column + dx, row + dy) * WAYS);
    return (TO_EAST[way] ?? 0) * (right - dx) + (TO_SOUTH[way] ?? 0) * (down - dy);
  };
  const [u, v] = [ease(right), ease(down)];
  const north = slope(0, 0) * (1 - u) + slope(1, 0) * u;
  return north * (1 - v) + (slope(0, 1) * (1 - u) + slope(1, 1) * u) * v;
}

/**
 * A fixed share for each grid point, from 0 to just below 1, so way stays within 0 to 63.
 */
function random(column: number, row: number): number {
  let mix = Math.imul(column, 0x27d4eb2d) ^ Math.imul(row, 0x165667b1);
  mix = Math.imul(mix ^ (mix >>> 15), 0x2c1b3c6d);
  mix = Math.imul(mix ^ (mix >>> 12), 0x297a2d39);
  return ((mix ^ (mix >>> 15)) >>> 0) / 2 ** 32;
}
