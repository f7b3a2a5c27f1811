interface Range {
  min: number;
  max: number;
}

/** The factor within its range, to two decimals; 1 in place of what is no finite number. */
export function clampToHundredths(factor: unknown, { min, max }: Range): number {
  const finite = typeof factor === 'number' && Number.isFinite(factor) ? factor : 1;
  return Math.round(Math.min(max, Math.max(min, finite)) * 100) / 100;
}
