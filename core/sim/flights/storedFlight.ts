import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import { LANDING_RATINGS, type LandingReport } from '@common/sim/landing';
import { z } from 'zod';
import { thinSketch } from '../recorder/routeSketch';

/**
 * What the flights folder holds, as far as it can be used. Who adds a field gives it a `default`: the
 * flights that pilots have lack it, and would vanish from the logbook.
 */

const number = z.number();
const name = z.string().nullable();
const airport = z.object({ icao: z.string(), name: z.string() }).nullable();

const runwayMatch = z.object({
  icao: z.string(),
  airportName: z.string(),
  runway: z.string(),
  runwayLengthM: number,
  distancePastThresholdM: number,
  centerlineOffsetM: number,
});

const landingReport: z.ZodType<LandingReport> = z.object({
  at: number,
  lat: number,
  lon: number,
  headingDeg: number,
  groundspeedKt: number,
  touchdownRateFpm: number.nullable(),
  indicatedRateFpm: number,
  peakG: number,
  pitchDeg: number,
  rollDeg: number,
  pitchRateDegSec: number,
  flare: z.enum(['veryGood', 'goodEarly', 'goodLate', 'poorEarly', 'poorLate']),
  noseRateDegSec: number.nullable(),
  floatSec: number,
  bounces: number,
  bounceRatesFpm: z.array(number.nullable()),
  rating: z.enum(LANDING_RATINGS).nullable(),
  runway: runwayMatch.nullable(),
});

/** By hand, since a logbook holds hundreds of thousands of these. */
const preview = z
  .custom<FlightRecord['preview']>((value) => Array.isArray(value) && value.every(isPlace))
  .transform(thinSketch);
const isPlace = (value: unknown) =>
  Array.isArray(value) &&
  value.length === 2 &&
  Number.isFinite(value[0]) &&
  Number.isFinite(value[1]);

export const storedFlight: z.ZodType<FlightRecord> = z.object({
  id: z.string().min(1),
  startedAt: number,
  endedAt: number.nullable(),
  status: z.enum(['active', 'complete', 'aborted']),
  aircraft: z.object({ icao: name, name, livery: name }),
  departure: airport,
  arrival: airport,
  blockTimeSec: number,
  airTimeSec: number,
  distanceNm: number,
  maxAltFt: number,
  maxGroundspeedKt: number,
  fuelStartKg: number.nullable(),
  fuelEndKg: number.nullable(),
  landing: landingReport.nullable(),
  landingCount: number,
  pointCount: number,
  preview,
});

const trackPoint: z.ZodType<TrackPoint> = z.tuple([
  number,
  number,
  number,
  number,
  number,
  number,
  number,
  number,
]);

/** One line of a flight's file. The last `meta` line counts. */
export type FlightLine =
  | { type: 'meta'; flight: FlightRecord }
  | { type: 'track'; points: TrackPoint[] }
  | { type: 'landing'; report: LandingReport };

export const flightLine: z.ZodType<FlightLine> = z.union([
  z.object({ type: z.literal('track'), points: z.array(trackPoint) }),
  z.object({ type: z.literal('landing'), report: landingReport }),
  z.object({ type: z.literal('meta'), flight: storedFlight }),
]);
