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
  /** 0 or less. */
  touchdownRateFpm: number;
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
  bounceRatesFpm: number[];
  rating: LandingRating;
  runway: RunwayMatch | null;
}
