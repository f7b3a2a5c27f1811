import { unitConstants } from '@common/units/unitConstants';

const FPM_PER_METRE_PER_SECOND = 60 * unitConstants.feetPerMetre;
export const HEIGHTS_FOR_CURVE = 3;

export interface HeightSample {
  simTimeS: number;
  heightM: number;
}

/**
 * How fast the aircraft came down at the moment it touched, in feet per minute: the slope of the curve
 * that fits its last heights in the air best. A straight line would tell of the moment in their middle,
 * before the flare or the drop was over. Null when there are too few heights for a curve.
 */
export function touchdownRateFpm(
  heights: readonly HeightSample[],
  touchedS: number,
): number | null {
  if (heights.length < HEIGHTS_FOR_CURVE) return null;
  const sum = (read: (sample: HeightSample) => number) =>
    heights.reduce((total, sample) => total + read(sample), 0);
  const meanS = sum(({ simTimeS }) => simTimeS) / heights.length;
  const sinceMean = ({ simTimeS }: HeightSample) => simTimeS - meanS;

  // A line and a bend that know nothing of each other: each has a best size of its own.
  const spread = sum((sample) => sinceMean(sample) ** 2);
  const skew = sum((sample) => sinceMean(sample) ** 3) / spread;
  const bendAt = (sample: HeightSample) =>
    sinceMean(sample) ** 2 - skew * sinceMean(sample) - spread / heights.length;
  const slope = sum((sample) => sinceMean(sample) * sample.heightM) / spread;
  const bend =
    sum((sample) => bendAt(sample) * sample.heightM) / sum((sample) => bendAt(sample) ** 2);

  const rate = (slope + bend * (2 * (touchedS - meanS) - skew)) * FPM_PER_METRE_PER_SECOND;
  // Adding 0 turns −0 into 0.
  return Math.min(0, Math.round(rate)) + 0;
}
