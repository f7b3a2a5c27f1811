import {
  type FlareQuality,
  LANDING_RATING_LIMITS,
  LANDING_RATINGS,
  type LandingRating,
} from '@common/sim/landing';

const FPM_PER_METRE_PER_SECOND = 196.8504;

export interface HeightSample {
  simTimeS: number;
  heightM: number;
}

/** Feet per minute, 0 or less. */
export const landingRating = (touchdownRateFpm: number): LandingRating =>
  LANDING_RATINGS.find((rating) => -touchdownRateFpm <= LANDING_RATING_LIMITS[rating]) ?? 'severe';

/** From the pitch rate at touchdown, which is negative while the nose is coming down. */
export function flareQuality(pitchRateDegSec: number): FlareQuality {
  const size = Math.abs(pitchRateDegSec);
  if (size <= 1) return 'veryGood';
  if (size <= 2) return pitchRateDegSec < 0 ? 'goodLate' : 'goodEarly';
  return pitchRateDegSec < 0 ? 'poorLate' : 'poorEarly';
}

/** How fast the height changes, in feet per minute: the slope of the line that fits best. */
export function verticalRateFpm(samples: readonly HeightSample[]): number | null {
  const mean = (read: (sample: HeightSample) => number) =>
    samples.reduce((sum, sample) => sum + read(sample), 0) / samples.length;
  const meanTimeS = mean(({ simTimeS }) => simTimeS);
  const meanHeightM = mean(({ heightM }) => heightM);
  let together = 0;
  let spread = 0;
  for (const { simTimeS, heightM } of samples) {
    together += (simTimeS - meanTimeS) * (heightM - meanHeightM);
    spread += (simTimeS - meanTimeS) ** 2;
  }
  return spread > 0 ? (together / spread) * FPM_PER_METRE_PER_SECOND : null;
}
