import type { FlightRecord } from '@common/sim/flights';

/** The time in base 36, and a few characters by chance. */
const newFlightId = (at: number) => `${at.toString(36)}-${Math.random().toString(36).slice(2, 8)}`;

/** A flight that has begun, and of which nothing else is known. */
export const newFlight = (startedAt: number): FlightRecord => ({
  id: newFlightId(startedAt),
  startedAt,
  endedAt: null,
  status: 'active',
  aircraft: { icao: null, name: null, livery: null },
  departure: null,
  arrival: null,
  blockTimeSec: 0,
  airTimeSec: 0,
  distanceNm: 0,
  maxAltFt: 0,
  maxGroundspeedKt: 0,
  fuelStartKg: null,
  fuelEndKg: null,
  landing: null,
  landingCount: 0,
  pointCount: 0,
  preview: [],
});
