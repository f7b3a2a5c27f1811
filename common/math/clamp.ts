export const clamp = (value: number, min: number, max: number): number =>
  Math.min(max, Math.max(min, value));

/** Rises from 0 at `edge0` to 1 at `edge1`, without a corner at either. */
export function smoothstep(x: number, edge0 = 0, edge1 = 1): number {
  const t = clamp((x - edge0) / (edge1 - edge0), 0, 1);
  return t * t * (3 - 2 * t);
}
