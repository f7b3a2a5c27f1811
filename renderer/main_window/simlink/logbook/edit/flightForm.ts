import type { FlightEdit, FlightRecord } from '@common/sim/flights';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/** The flight that the form is open for. */
export type EditedFlight = FlightRecord | 'new';

const ICAO_LENGTH = 4;
const MINUTE_MS = 60_000;

/** What the form begins with. */
export function flightEditOf(flight: EditedFlight): FlightEdit {
  const isNew = flight === 'new';
  const { departure, arrival, aircraft } = isNew
    ? { departure: null, arrival: null, aircraft: null }
    : flight;
  const { startedAt, blockTimeSec, airTimeSec, distanceNm, landingCount } = isNew
    ? {
        startedAt: Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS,
        blockTimeSec: 0,
        airTimeSec: 0,
        distanceNm: 0,
        landingCount: 1,
      }
    : flight;
  return {
    startedAt,
    departureIcao: departure?.icao ?? '',
    departureName: departure?.name ?? '',
    arrivalIcao: arrival?.icao ?? '',
    arrivalName: arrival?.name ?? '',
    aircraftIcao: aircraft?.icao ?? '',
    aircraftName: aircraft?.name ?? '',
    livery: aircraft?.livery ?? '',
    blockTimeSec,
    airTimeSec,
    distanceNm,
    landingCount,
  };
}

/** Letters stay as they are typed, which keeps the caret in its place and the field's own undo. */
export const typedIcao = (text: string): string =>
  text.normalize('NFKC').trim().slice(0, ICAO_LENGTH);

/** The installed aircraft that a flight names; of two with one name, the one of its type. */
export const findFlownAircraft = (
  { aircraftName, aircraftIcao }: FlightEdit,
  installed: readonly ScannedAircraft[],
): ScannedAircraft | undefined => {
  const namesakes = installed.filter(({ name }) => name === aircraftName);
  return namesakes.find(({ icao }) => icao === aircraftIcao) ?? namesakes[0];
};

/** Keeps the livery only where the other aircraft has one of that name. */
export const withAircraft = (
  edit: FlightEdit,
  { icao, name, liveries }: ScannedAircraft,
): FlightEdit => ({
  ...edit,
  aircraftIcao: icao,
  aircraftName: name,
  livery: liveries.some((livery) => livery.name === edit.livery) ? edit.livery : '',
});

/** As the browser's own field writes a time: local, to the minute. */
export function toLocalMinute(timeMs: number): string {
  const offsetMs = new Date(timeMs).getTimezoneOffset() * MINUTE_MS;
  return new Date(timeMs - offsetMs).toISOString().slice(0, 'yyyy-mm-ddThh:mm'.length);
}
