import type { FlightAirport, FlightEdit, FlightRecord } from '@common/sim/flights';
import { z } from 'zod';
import { newFlight } from './newFlight';

/** What JavaScript can write as a date. */
export const LAST_TIME_MS = 8.64e15;
const TYPED_ICAO_LENGTH = 4;

const text = z.string().trim().catch('');
const amount = z.coerce.number().nonnegative().catch(0);
const whole = amount.transform(Math.round);

/** What the pilot wrote, or a CSV file has. Whatever makes no sense counts as left out. */
export const flightEdit: z.ZodType<FlightEdit> = z.object({
  startedAt: z.coerce.number().nonnegative().max(LAST_TIME_MS).catch(0).transform(Math.round),
  departureIcao: text,
  departureName: text,
  arrivalIcao: text,
  arrivalName: text,
  aircraftIcao: text,
  aircraftName: text,
  livery: text,
  blockTimeSec: whole,
  airTimeSec: whole,
  distanceNm: amount,
  landingCount: whole,
});

/** Identifiers as they are typed. Longer ones than those of the ICAO come from the simulator alone. */
const shortIcao = (icao: string) => icao.toUpperCase().slice(0, TYPED_ICAO_LENGTH);

export function applyFlightEdit(
  flight: FlightRecord,
  edit: FlightEdit,
  toIcao = shortIcao,
): FlightRecord {
  /** One that was not changed stays as it is. */
  const icaoOf = (typed: string, known: string | null | undefined) =>
    known && typed.toUpperCase() === known.toUpperCase() ? known : toIcao(typed);
  const airport = (
    typed: string,
    name: string,
    known: FlightAirport | null,
  ): FlightAirport | null => {
    const icao = icaoOf(typed, known?.icao);
    return icao ? { icao, name } : null;
  };

  const startedAt = edit.startedAt || flight.startedAt;
  const { distanceNm, landingCount } = edit;
  const blockTimeSec = edit.blockTimeSec || edit.airTimeSec;
  const isRetimed = startedAt !== flight.startedAt || blockTimeSec !== flight.blockTimeSec;
  return {
    ...flight,
    startedAt,
    endedAt:
      flight.endedAt !== null && isRetimed ? startedAt + 1000 * blockTimeSec : flight.endedAt,
    aircraft: {
      icao: icaoOf(edit.aircraftIcao, flight.aircraft.icao) || null,
      name: edit.aircraftName || null,
      livery: edit.livery || null,
    },
    departure: airport(edit.departureIcao, edit.departureName, flight.departure),
    arrival: airport(edit.arrivalIcao, edit.arrivalName, flight.arrival),
    blockTimeSec,
    airTimeSec: Math.min(edit.airTimeSec, blockTimeSec),
    distanceNm,
    landingCount,
  };
}

/** A flight that was not recorded. */
export function newManualFlight(
  edit: FlightEdit,
  { id, toIcao }: { id?: string; toIcao?: (icao: string) => string } = {},
): FlightRecord {
  const now = Date.now();
  const begun = newFlight(now);
  const empty: FlightRecord = {
    ...begun,
    id: id || `manual-${begun.id}`,
    endedAt: now,
    status: 'complete',
  };
  return applyFlightEdit(empty, edit, toIcao);
}

/** Airports have the names that the simulator's data give them, where these know them. */
export function withAirportNames(
  flight: FlightRecord,
  nameOf: (icao: string) => string | null,
): FlightRecord {
  const named = (airport: FlightAirport | null) =>
    airport && { ...airport, name: nameOf(airport.icao) || airport.name };
  return { ...flight, departure: named(flight.departure), arrival: named(flight.arrival) };
}
