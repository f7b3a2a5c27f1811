/*
 * Turns recorder frames into compact, rounded track points and keeps a flight's running totals in
 * step with them. Distance and maxima come from the rounded points, not the frames, so they agree
 * with the stored track. The flight record is changed in place, so a point must be counted once
 * only, in order and with its predecessor.
 */
import { haversineMetres } from '@common/geo/greatCircle';
import { metresToFeet, metresToNm } from '@common/geo/lengths';
import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import { unitConstants } from '@common/units/unitConstants';
import type { RecorderFrame } from './recorderFrame';

const POSITION_DIGITS = 1e6;

export const trackPointAt = (frame: RecorderFrame): TrackPoint => [
  frame.at,
  Math.round(frame.position.latitude * POSITION_DIGITS) / POSITION_DIGITS,
  Math.round(frame.position.longitude * POSITION_DIGITS) / POSITION_DIGITS,
  Math.round(metresToFeet(frame.altitudeM)),
  Math.round(frame.speedMs * unitConstants.knotsPerMetrePerSecond),
  Math.round(frame.headingDeg),
  Math.round(frame.verticalSpeedFpm),
  Math.round(metresToFeet(frame.heightM)),
];

/** Counts a further point of its track into a flight. Without one before it, nothing was flown yet. */
export function countTrackPoint(
  flight: FlightRecord,
  point: TrackPoint,
  previous: TrackPoint | undefined,
): void {
  const [, latitude, longitude, altitudeFt, groundspeedKt] = point;
  // Without a previous point the distance stands still, but the maxima and the count still take
  // this one in.
  if (previous) {
    const [, fromLatitude, fromLongitude] = previous;
    const metres = haversineMetres(fromLatitude, fromLongitude, latitude, longitude);
    flight.distanceNm += metresToNm(metres);
  }
  flight.maxAltFt = Math.max(flight.maxAltFt, altitudeFt);
  flight.maxGroundspeedKt = Math.max(flight.maxGroundspeedKt, groundspeedKt);
  flight.pointCount++;
}
