import {
  type FlareQuality,
  LANDING_RATING_LIMITS,
  LANDING_RATINGS,
  type LandingRating,
} from '@common/sim/landing';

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
