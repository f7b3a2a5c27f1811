export const LANDING_RATINGS = ['butter', 'great', 'acceptable', 'hard', 'severe'] as const;
export type LandingRating = (typeof LANDING_RATINGS)[number];

/** The fastest descent at touchdown, in feet per minute, that still earns each rating. */
export const LANDING_RATING_LIMITS = {
  butter: 125,
  great: 250,
  acceptable: 350,
  hard: 600,
  severe: Number.POSITIVE_INFINITY,
} as const satisfies Record<LandingRating, number>;

export type FlareQuality = 'veryGood' | 'goodEarly' | 'goodLate' | 'poorEarly' | 'poorLate';

/** The runway that was landed on, and where. */
export interface RunwayMatch {
  icao: string;
  airportName: string;
  runway: string;
  runwayLengthM: number;
  /** Negative when short of the threshold. */
  distancePastThresholdM: number;
  /** Positive to the right, looking along the landing. */
  centerlineOffsetM: number;
}

export interface LandingReport {
  /** Milliseconds since 1970. */
  at: number;
  lat: number;
  lon: number;
  /** True degrees. */
  headingDeg: number;
  groundspeedKt: number;
  /** 0 or less; null where nobody saw the touchdown, so that nothing is known of how it was. */
  touchdownRateFpm: number | null;
  indicatedRateFpm: number;
  peakG: number;
  pitchDeg: number;
  rollDeg: number;
  pitchRateDegSec: number;
  flare: FlareQuality;
  /** Null until the nose wheel is down. */
  noseRateDegSec: number | null;
  floatSec: number;
  bounces: number;
  /** As the touchdown's, one for each bounce. */
  bounceRatesFpm: (number | null)[];
  /** Null without a touchdown rate. */
  rating: LandingRating | null;
  runway: RunwayMatch | null;
}

/** One whose touchdown was seen: the figures of any other tell of some later moment. */
export type MeasuredLanding = LandingReport & { touchdownRateFpm: number; rating: LandingRating };

export const isMeasured = (report: LandingReport): report is MeasuredLanding =>
  report.touchdownRateFpm !== null && report.rating !== null;
