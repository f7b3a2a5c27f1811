import { LANDING_RATING_LIMITS, LANDING_RATINGS, type LandingRating } from '@common/sim/landing';

/** Of touchdowns on the map and of pictures, which are the same in both themes. */
export const LANDING_RATING_HEX: Record<LandingRating, string> = {
  butter: '#60a5fa',
  great: '#4ade80',
  acceptable: '#34d399',
  hard: '#fb923c',
  severe: '#f87171',
};

const UNRATED_HEX = '#94a3b8';
export const landingHex = (rating: LandingRating | null): string =>
  rating ? LANDING_RATING_HEX[rating] : UNRATED_HEX;

/** The hues of the ratings on screen, which follow the theme. */
export const LANDING_RATING_COLORS: Record<LandingRating, { text: string; background: string }> = {
  butter: { text: 'text-cat-blue', background: 'bg-cat-blue' },
  great: { text: 'text-success', background: 'bg-success' },
  acceptable: { text: 'text-cat-teal', background: 'bg-cat-teal' },
  hard: { text: 'text-cat-orange', background: 'bg-cat-orange' },
  severe: { text: 'text-cat-red', background: 'bg-cat-red' },
};

/** The descent, in feet per minute, at which the scale of ratings ends. */
const SCALE_END_FPM = 750;

/** From which descent to which each rating is given, gentlest first. */
export const LANDING_RATING_BANDS = LANDING_RATINGS.map((rating, index) => {
  const gentler = LANDING_RATINGS[index - 1];
  return {
    rating,
    fromFpm: gentler ? LANDING_RATING_LIMITS[gentler] : 0,
    toFpm: Math.min(LANDING_RATING_LIMITS[rating], SCALE_END_FPM),
  };
});

/** How far along the scale a touchdown lies. */
export const ratingBarPercent = (touchdownRateFpm: number): number =>
  (Math.min(SCALE_END_FPM, Math.max(0, -touchdownRateFpm)) / SCALE_END_FPM) * 100;
