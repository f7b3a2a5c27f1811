/*
 * Shapes a logged flight and its landings into records with rounded figures and null for what is
 * unknown. shapeLogbookFlight covers the flight and hands its landings to shapeLandingReport,
 * which gives the finer detail only for a measured landing. Called with a list of landings, the
 * result has `landings`; without one it has `landing` and `landing_count` instead.
 */
import type { FlightRecord } from '@common/sim/flights';
import { isMeasured, type LandingReport } from '@common/sim/landing';
import { rounded } from './rounded';

/** A flight of the logbook: with every landing where they are given, else with its last. */
export function shapeLogbookFlight(flight: FlightRecord, landings?: readonly LandingReport[]) {
  const { aircraft, fuelStartKg, fuelEndKg } = flight;
  // Compared with null, so that a reading of 0 still counts. 100 kg at the start and 61.4 kg at
  // the end give 39 kg burned.
  const isBurnKnown = fuelStartKg !== null && fuelEndKg !== null;
  return {
    id: flight.id,
    started: new Date(flight.startedAt).toISOString(),
    status: flight.status,
    aircraft: aircraft.name || aircraft.icao || null,
    from: flight.departure?.icao ?? null,
    to: flight.arrival?.icao ?? null,
    block_time_min: Math.round(flight.blockTimeSec / 60),
    air_time_min: Math.round(flight.airTimeSec / 60),
    distance_nm: Math.round(flight.distanceNm),
    max_altitude_ft: Math.round(flight.maxAltFt),
    max_groundspeed_kts: Math.round(flight.maxGroundspeedKt),
    fuel_burned_kg: isBurnKnown ? Math.round(fuelStartKg - fuelEndKg) : null,
    ...(landings
      ? { landings: landings.map(shapeLandingReport) }
      : {
          landing: flight.landing && shapeLandingReport(flight.landing),
          landing_count: flight.landingCount,
        }),
  };
}

/** Of a landing that nobody saw, no more is known than where it was. */
export function shapeLandingReport(report: LandingReport) {
  const { runway } = report;
  const seen = isMeasured(report) ? report : null;
  // Distances on the runway exist only for a measured landing. The airport and the runway's name
  // come from the report itself, so they stay when the distances are null.
  const place = seen?.runway;
  return {
    rating: report.rating,
    touchdown_rate_fpm: rounded(report.touchdownRateFpm),
    peak_g: rounded(seen?.peakG, 2),
    groundspeed_kts: rounded(seen?.groundspeedKt),
    pitch_deg: rounded(seen?.pitchDeg, 1),
    roll_deg: rounded(seen?.rollDeg, 1),
    flare: seen?.flare ?? null,
    float_seconds: rounded(seen?.floatSec, 1),
    bounces: seen?.bounces ?? null,
    runway: runway && {
      airport: runway.icao,
      runway: runway.runway,
      distance_past_threshold_m: rounded(place?.distancePastThresholdM),
      centerline_offset_m: rounded(place?.centerlineOffsetM, 1),
    },
  };
}
