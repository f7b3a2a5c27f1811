export type WeightState = 'normal' | 'warning' | 'over';

/** How much of a limit a weight takes. */
export function weightShare(
  estimated: number,
  maximum: number,
): { percent: number; state: WeightState } {
  const percent = maximum > 0 ? (estimated / maximum) * 100 || 0 : 0;
  if (percent > 100) return { percent, state: 'over' };
  return { percent, state: percent > 95 ? 'warning' : 'normal' };
}
