/*
 * Cuts a full flight record down to what a list row needs: landing details, airports and the
 * preview are shortened, and the track isn't carried along.
 */
import type { FlightRecord, FlightRow } from '@common/sim/flights';
import { thinOut } from '../recorder/routeSketch';

/** A row's sketch is half as large as that of the flight's own page. */
const ROW_PLACES = 16;

/**
 * A null airport passes through as null.
 */
const icaoOf = (airport: FlightRecord['departure']) => airport && { icao: airport.icao };

/**
 * Distance is rounded to hundredths, so 81.123456789 becomes 81.12.
 */
export const toFlightRow = (flight: FlightRecord): FlightRow => ({
  id: flight.id,
  startedAt: flight.startedAt,
  status: flight.status,
  aircraft: { icao: flight.aircraft.icao, name: flight.aircraft.name },
  departure: icaoOf(flight.departure),
  arrival: icaoOf(flight.arrival),
  blockTimeSec: flight.blockTimeSec,
  airTimeSec: flight.airTimeSec,
  distanceNm: Math.round(flight.distanceNm * 100) / 100,
  landingCount: flight.landingCount,
  landing: flight.landing && {
    touchdownRateFpm: flight.landing.touchdownRateFpm,
    rating: flight.landing.rating,
  },
  preview: thinOut(flight.preview, ROW_PLACES),
});
