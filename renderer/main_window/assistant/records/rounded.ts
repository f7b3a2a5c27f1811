/**
 * Rounds by scaling up and back: 1.2349 with 2 decimals becomes 123.49, then 123, then 1.23.
 */
export function roundTo(value: number, decimals: number): number {
  const factor = 10 ** decimals;
  return Math.round(value * factor) / factor;
}

/** Null where nothing is known. */
export const rounded = (value: number | null | undefined, decimals = 0): number | null =>
  value === null || value === undefined ? null : roundTo(value, decimals);
