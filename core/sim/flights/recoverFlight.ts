import { type FlightRecord, LONGEST_TRACK_STEP_MS, type TrackPoint } from '@common/sim/flights';
import { countTrackPoint } from '../recorder/flightTotals';
import { sketchRoute } from '../recorder/routeSketch';
import type { FlightLog } from './flightFile';

/** The track doesn't tell when the wheels left the ground, but well above it they had. */
const AIRBORNE_FT = 50;

/**
 * The whole of a flight that the program could not finish, from what its file kept. `flight` is its
 * summary as last written elsewhere, which lags behind the track.
 */
export function recoverFlight(flight: FlightRecord, log: FlightLog): FlightRecord {
  if (log.flight && log.flight.status !== 'active') return log.flight;
  const { track, landings } = log;
  const endedAt = flight.endedAt ?? track.at(-1)?.[0] ?? flight.startedAt;
  const aborted: FlightRecord = { ...flight, status: 'aborted', endedAt };
  if (track.length === 0) return aborted;

  const landing = landings.at(-1) ?? flight.landing;
  const runway = landing?.runway;
  const recovered: FlightRecord = {
    ...aborted,
    arrival: runway ? { icao: runway.icao, name: runway.airportName } : flight.arrival,
    blockTimeSec: Math.max(0, Math.round((endedAt - flight.startedAt) / 1000)),
    airTimeSec: airTimeSec(track),
    distanceNm: 0,
    maxAltFt: 0,
    maxGroundspeedKt: 0,
    landing,
    landingCount: Math.max(landings.length, flight.landingCount),
    pointCount: 0,
    preview: sketchRoute(track),
  };
  track.forEach((point, index) => {
    countTrackPoint(recovered, point, track[index - 1]);
  });
  return recovered;
}

function airTimeSec(track: readonly TrackPoint[]): number {
  let milliseconds = 0;
  let previousAt: number | null = null;
  for (const [at, , , , , , , heightFt] of track) {
    const isAirborne = heightFt > AIRBORNE_FT;
    const stepMs = previousAt === null ? 0 : at - previousAt;
    if (isAirborne && stepMs > 0 && stepMs <= LONGEST_TRACK_STEP_MS) milliseconds += stepMs;
    previousAt = at;
  }
  return Math.round(milliseconds / 1000);
}
