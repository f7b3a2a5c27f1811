import { buffer } from 'node:stream/consumers';
import type { Position } from '@common/geo/position';
import { visitInTurns } from '@core/async/visitInTurns';
import type { ProxyDownload } from '@core/http/proxyFetch';
import yauzl from 'yauzl';
import { z } from 'zod';
import { columns, faaCifpLineToXPlane, parseArincPosition } from './arincRecord';
import { faaCifpArchiveUrl } from './faaAddresses';
import type { FaaPublication } from './faaCycleData';

type CountryFix = [id: string, latitude: number, longitude: number];

const isCountryFix = (fix: unknown): boolean =>
  Array.isArray(fix) &&
  typeof fix[0] === 'string' &&
  typeof fix[1] === 'number' &&
  typeof fix[2] === 'number';
const airportEntry = z.object({
  /** As in the simulator's procedure files. */
  lines: z.array(z.string()),
  /** Identifier, region, latitude and longitude. */
  fixes: z.array(z.tuple([z.string(), z.string(), z.number(), z.number()])),
});

const faaCopterProcedures = z.object({
  cycle: z
    .string()
    .regex(/^\d{4}$/)
    .nullable(),
  airports: z.record(z.string(), airportEntry),
  /** All of the country. There are a hundred thousand, for which a schema of each takes too long. */
  fixes: z.custom<CountryFix[]>((fixes) => Array.isArray(fixes) && fixes.every(isCountryFix)),
});

type FaaCopterProcedures = z.infer<typeof faaCopterProcedures>;
type FaaCopterAirport = z.infer<typeof airportEntry>;

const ARCHIVE_ENTRY = 'FAACIFP18';
const MAX_ENTRY_BYTES = 256 * 1024 * 1024;
const TIMEOUT_MS = 180_000;

export const faaHelicopterProcedures = (
  proxyDownload: ProxyDownload,
): FaaPublication<FaaCopterProcedures> => ({
  name: 'FAA procedure file',
  storedAs: 'procedures',
  schema: faaCopterProcedures,
  async download(cycle) {
    const { data } = await proxyDownload(faaCifpArchiveUrl(cycle), { timeoutMs: TIMEOUT_MS });
    return data && extractFaaCopterProcedures(await readZipEntryText(data, ARCHIVE_ENTRY));
  },
  summary: ({ airports, fixes }) =>
    `helicopter procedures at ${Object.keys(airports).length} airports, ${fixes.length} fixes`,
});

/** The text of one file in an archive, a byte a letter. */
async function readZipEntryText(archive: Uint8Array, name: string): Promise<string> {
  const zip = await yauzl.fromBufferPromise(Buffer.from(archive), { lazyEntries: true });
  for await (const entry of zip.eachEntry()) {
    if (entry.fileName !== name) continue;
    if (entry.uncompressedSize > MAX_ENTRY_BYTES) {
      throw new Error(`${name} is ${entry.uncompressedSize} bytes`);
    }
    return (await buffer(await zip.openReadStreamPromise(entry))).toString('latin1');
  }
  throw new Error(`${name} is not in the archive`);
}

/** Keeps the procedures for helicopters of a file that has all, and the places of all fixes. */
export async function extractFaaCopterProcedures(text: string): Promise<FaaCopterProcedures> {
  const procedures = new Map<string, string[]>();
  const forHelicopters = new Set<string>();
  const places = new Map<string, Position>();
  const fixes: FaaCopterProcedures['fixes'] = [];

  await visitInTurns(text.matchAll(/.+/g), ([record]) => {
    if (isProcedureRecord(record)) {
      const key = columns(record, 5, 20);
      const records = procedures.get(key);
      if (records) records.push(record);
      else procedures.set(key, [record]);
      if (isForHelicopters(record)) forHelicopters.add(key);
      return;
    }
    const place = readPlace(record);
    if (!place) return;
    const { key, position, waypoint } = place;
    // Where a navaid and a waypoint share a name, the waypoint is meant.
    if (waypoint || !places.has(key)) places.set(key, position);
    if (waypoint) fixes.push([waypoint, rounded(position.latitude), rounded(position.longitude)]);
  });

  const records = [...forHelicopters].flatMap((key) => procedures.get(key) ?? []);
  const byAirport = Map.groupBy(records, airportOf);
  const airports = [...byAirport].map(([airport, ofAirport]): [string, FaaCopterAirport] => [
    airport,
    { lines: ofAirport.map(faaCifpLineToXPlane), fixes: placeFixes(airport, ofAirport, places) },
  ]);
  const cycle = /^HDR01.{30}(\d{4})/.exec(text)?.[1] ?? null;
  return { cycle, airports: Object.fromEntries(airports), fixes };
}

const airportOf = (record: string) => columns(record, 7, 10).trim();
const rounded = (degrees: number) => Number(degrees.toFixed(6));

/** Of an airport or heliport; the first record of a leg alone. */
const isProcedureRecord = (record: string): boolean =>
  /[PH]/.test(columns(record, 5)) &&
  /[DEF]/.test(columns(record, 13)) &&
  /[01]/.test(columns(record, 39));

/** One such record makes the whole procedure one for helicopters. */
const isForHelicopters = (record: string): boolean =>
  columns(record, 5) === 'H' || (columns(record, 13) === 'F' && columns(record, 120) === 'H');

interface Place {
  /** Identifier and region, behind the airport for a fix of its own. */
  key: string;
  position: Position;
  /** The identifier, if it is one. */
  waypoint?: string;
}

function readPlace(record: string): Place | null {
  const [section, subsection] = [columns(record, 5), columns(record, 13)];
  const id = columns(record, 14, 18).trim();
  const key = `${id}/${columns(record, 20, 21)}`;
  const position = parseArincPosition(record, 33);
  if (section === 'D') {
    // Some navaids have only the place of their distance measuring equipment.
    const place = position ?? parseArincPosition(record, 56);
    return place && { key, position: place };
  }
  if (!position) return null;
  if (section === 'E' && columns(record, 6) === 'A') return { key, position, waypoint: id };
  if (!/[PH]/.test(section) || !/[CN]/.test(subsection)) return null;
  const isWaypoint = subsection === 'C';
  return { key: `${airportOf(record)}/${key}`, position, ...(isWaypoint && { waypoint: id }) };
}

/** The fixes and navaids that the procedures name, first of all the airport's own. */
function placeFixes(
  airport: string,
  records: string[],
  places: ReadonlyMap<string, Position>,
): FaaCopterAirport['fixes'] {
  const keys = records.flatMap((record) => [
    `${columns(record, 30, 34).trim()}/${columns(record, 35, 36)}`,
    `${columns(record, 51, 54).trim()}/${columns(record, 55, 56)}`,
  ]);
  return [...new Set(keys)].sort().flatMap((key): FaaCopterAirport['fixes'] => {
    const place = places.get(`${airport}/${key}`) ?? places.get(key);
    const [id = '', region = ''] = key.split('/');
    return place ? [[id, region, place.latitude, place.longitude]] : [];
  });
}
