import { clamp } from '@common/math/clamp';

interface Range {
  min: number;
  max: number;
}

/** The factor within its range, to two decimals; 1 in place of what is no finite number. */
export function clampToHundredths(factor: unknown, { min, max }: Range): number {
  const finite = typeof factor === 'number' && Number.isFinite(factor) ? factor : 1;
  return Math.round(clamp(finite, min, max) * 100) / 100;
}
