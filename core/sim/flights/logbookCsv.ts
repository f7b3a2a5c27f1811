import type { FlightRecord } from '@common/sim/flights';
import { plainFigure } from '@common/text/plainFigure';
import { CSV_START, groupMarkOf, parseCsv, toCsvRow, unguardText } from './csv';
import { flightEdit, LAST_TIME_MS, newManualFlight } from './editFlight';

type Column = [name: string, read: (flight: FlightRecord) => string | number | null | undefined];

const COLUMNS = [
  ['id', ({ id }) => id],
  ['started_at', ({ startedAt }) => toIsoTime(startedAt)],
  ['ended_at', ({ endedAt }) => toIsoTime(endedAt)],
  ['status', ({ status }) => status],
  ['departure_icao', ({ departure }) => departure?.icao],
  ['departure_name', ({ departure }) => departure?.name],
  ['arrival_icao', ({ arrival }) => arrival?.icao],
  ['arrival_name', ({ arrival }) => arrival?.name],
  ['aircraft_icao', ({ aircraft }) => aircraft.icao],
  ['aircraft_name', ({ aircraft }) => aircraft.name],
  ['livery', ({ aircraft }) => aircraft.livery],
  ['block_time_sec', ({ blockTimeSec }) => blockTimeSec],
  ['air_time_sec', ({ airTimeSec }) => airTimeSec],
  ['distance_nm', ({ distanceNm }) => distanceNm],
  ['max_alt_ft', ({ maxAltFt }) => maxAltFt],
  ['max_groundspeed_kt', ({ maxGroundspeedKt }) => maxGroundspeedKt],
  ['fuel_start_kg', ({ fuelStartKg }) => fuelStartKg],
  ['fuel_end_kg', ({ fuelEndKg }) => fuelEndKg],
  ['landing_count', ({ landingCount }) => landingCount],
  ['touchdown_rate_fpm', ({ landing }) => landing?.touchdownRateFpm],
  ['landing_rating', ({ landing }) => landing?.rating],
] as const satisfies Column[];

type ColumnName = (typeof COLUMNS)[number][0];

/** Without a date and time of these, a text such as "A 1" would pass for one. */
const ISO_DATE = /^[+-]?\d{4,6}-\d{2}-\d{2}/;
/** As spreadsheets write dates where the decimal sign is a comma. */
const DOTTED_DATE = /^(\d{1,2})\.(\d{1,2})\.(\d{4})\b/;
/** The id names the flight's file, on any system. */
const SAFE_ID = /^(?!.*\.\.)[^/\\:*?"<>|\p{Cc}]{1,100}$/u;
const SIMULATOR_IDENT = /^[A-Z0-9-]{3,7}$/;

export const logbookToCsv = (flights: readonly FlightRecord[]): string =>
  CSV_START +
  toCsvRow(COLUMNS.map(([name]) => name)) +
  flights.map((flight) => toCsvRow(COLUMNS.map(([, read]) => read(flight)))).join('');

interface ImportedFlights {
  flights: FlightRecord[];
  /** The header is line 1; empty lines don't count. */
  rejectedLines: number[];
}

/** Reads what `logbookToCsv` wrote, and tables of others that name their columns alike. */
export function logbookFromCsv(text: string): ImportedFlights {
  const [header, ...rows] = parseCsv(text);
  if (!header) return { flights: [], rejectedLines: [] };
  const positions = new Map(header.map((name, index) => [name.trim().toLowerCase(), index]));
  if (!positions.has('started_at')) return { flights: [], rejectedLines: [1] };

  const groupMark = groupMarkOf(text);
  const flights: FlightRecord[] = [];
  const rejectedLines: number[] = [];
  rows.forEach((row, index) => {
    const cell = (column: ColumnName) => unguardText(row[positions.get(column) ?? -1] ?? '').trim();
    const flight = toFlight(cell, groupMark);
    if (flight) flights.push(flight);
    else rejectedLines.push(index + 2);
  });
  return { flights, rejectedLines };
}

/** Null where a time, distance or count can't be read: the flight would be another than the table's. */
function toFlight(cell: (column: ColumnName) => string, groupMark: string): FlightRecord | null {
  const number = (column: ColumnName) => readNumber(cell(column), groupMark);
  const figures = {
    startedAt: readTime(cell('started_at')),
    blockTimeSec: number('block_time_sec'),
    airTimeSec: number('air_time_sec'),
    distanceNm: number('distance_nm'),
    landingCount: number('landing_count'),
  };
  const id = cell('id');
  if (figures.startedAt === null || Object.values(figures).some(Number.isNaN)) return null;
  if (id && !SAFE_ID.test(id)) return null;

  const edit = flightEdit.parse({
    ...figures,
    departureIcao: cell('departure_icao'),
    departureName: cell('departure_name'),
    arrivalIcao: cell('arrival_icao'),
    arrivalName: cell('arrival_name'),
    aircraftIcao: cell('aircraft_icao'),
    aircraftName: cell('aircraft_name'),
    livery: cell('livery'),
  });
  const flight = newManualFlight(edit, { id, toIcao });
  return {
    ...flight,
    endedAt: ifReadable(readTime(cell('ended_at'))) ?? flight.endedAt,
    status: cell('status') === 'aborted' ? 'aborted' : 'complete',
    maxAltFt: ifReadable(number('max_alt_ft')) ?? 0,
    maxGroundspeedKt: ifReadable(number('max_groundspeed_kt')) ?? 0,
    fuelStartKg: ifReadable(number('fuel_start_kg')),
    fuelEndKg: ifReadable(number('fuel_end_kg')),
  };
}

/** The simulator's own identifiers are longer than those of the ICAO at small fields. */
function toIcao(text: string): string {
  const ident = text.toUpperCase();
  return SIMULATOR_IDENT.test(ident) ? ident : ident.slice(0, 4);
}

/** A flight can do without the figure, as where a table says "n/a". */
const ifReadable = (figure: number | null): number | null => (Number.isNaN(figure) ? null : figure);

/** Null for an empty cell, NaN for one that holds no number. */
function readNumber(text: string, groupMark: string): number | null {
  if (!text) return null;
  const number = Number(plainFigure(text, groupMark));
  return Number.isFinite(number) ? number : Number.NaN;
}

/** Milliseconds since 1970, from such a number or a date and time. Null and NaN as above. */
function readTime(text: string): number | null {
  if (!text) return null;
  const date = text.replace(DOTTED_DATE, (_date, day: string, month: string, year: string) =>
    [year, month.padStart(2, '0'), day.padStart(2, '0')].join('-'),
  );
  const time = ISO_DATE.test(date) ? Date.parse(date) : Number(text);
  return Math.abs(time) <= LAST_TIME_MS ? Math.round(time) : Number.NaN;
}

const toIsoTime = (time: number | null) =>
  time !== null && Math.abs(time) <= LAST_TIME_MS ? new Date(time).toISOString() : null;
