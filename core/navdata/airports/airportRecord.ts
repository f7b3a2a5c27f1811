import { type AirportType, STAND_CODES, type StandCode } from '@common/airports/airport';
import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AptDatBlock, AptDatRange } from './aptDatReader';
import { normalizeCountry } from './countries';

/** What the rows with code 1302 say of an airport. */
interface AirportMetadata {
  city: string | null;
  country: string | null;
  iataCode: string | null;
  faaCode: string | null;
  regionCode: string | null;
  state: string | null;
  /** Feet. */
  transitionAlt: number | null;
  transitionLevel: string | null;
  towerServiceType: string | null;
  /** 1 for yes, 0 for no. */
  driveOnLeft: number | null;
  guiLabel: string | null;
}

/** One airport as the cache stores it. */
export interface AirportRecord extends AirportMetadata {
  icao: string;
  name: string;
  latitude: number;
  longitude: number;
  type: AirportType;
  /** Feet; null at sea level, as runway count and surface are when there is none. */
  elevation: number | null;
  runwayCount: number | null;
  longestRunwayM: number | null;
  primarySurfaceType: number | null;
  maxStandCode: StandCode | null;
  /** The airport's rows of its `apt.dat` file. */
  data: string;
  sourceFile: string;
}

/** An airport whose data are still in the file. */
export type ScannedAirport = Omit<AirportRecord, 'data'> & AptDatRange;

const TYPES: Record<string, AirportType> = { 1: 'land', 16: 'seaplane', 17: 'heliport' };

/** Metadata that are kept as they are written. */
const TEXT_KEYS: Record<string, keyof AirportMetadata> = {
  city: 'city',
  iata_code: 'iataCode',
  faa_code: 'faaCode',
  region_code: 'regionCode',
  state: 'state',
  transition_level: 'transitionLevel',
  tower_service_type: 'towerServiceType',
  gui_label: 'guiLabel',
};

const NO_METADATA: AirportMetadata = {
  city: null,
  country: null,
  iataCode: null,
  faaCode: null,
  regionCode: null,
  state: null,
  transitionAlt: null,
  transitionLevel: null,
  towerServiceType: null,
  driveOnLeft: null,
  guiLabel: null,
};

/**
 * What a file says of one airport; a text when its position makes no sense, null when its header row names
 * no airport.
 */
export function toScannedAirport(
  { header, rows, start, end }: AptDatBlock,
  sourceFile: string,
): ScannedAirport | string | null {
  const airport = parseAirportHeader(header);
  if (!airport) return null;

  const fields = rows.map((row) => row.split(/\s+/));
  const ofCode = (code: string) => fields.filter(([rowCode]) => rowCode === code);
  const metadata = readMetadata(ofCode('1302'));
  const position = fields.map((row) => endPositions(row)[0]).find((found) => found !== undefined);
  // Half a datum names a place in another part of the world; zero stands for one that is not known.
  const hasDatum = metadata.datum.latitude !== 0 && metadata.datum.longitude !== 0;
  const { latitude, longitude } = (hasDatum ? metadata.datum : position) ?? metadata.datum;
  if (!isPosition(latitude, longitude)) {
    return `Invalid coordinates for ${airport.icao}: lat=${latitude}, lon=${longitude}`;
  }

  const runways = ofCode('100');
  return {
    ...airport,
    ...metadata.fields,
    latitude,
    longitude,
    runwayCount: runways.length || null,
    longestRunwayM: longestM(runways) ?? longestM(ofCode('101')),
    primarySurfaceType: lowestSurface(runways),
    maxStandCode: largestStand(ofCode('1301')),
    start,
    end,
    sourceFile,
  };
}

function parseAirportHeader(
  header: string,
): Pick<AirportRecord, 'icao' | 'name' | 'type' | 'elevation'> | null {
  const [code = '', elevation = '', , , icao = '', ...words] = header.split(/\s+/);
  const name = words.join(' ');
  const type = TYPES[code];
  if (!type || icao.length < 2 || icao.length > 7 || name === '') return null;
  return { icao, name, type, elevation: Number.parseInt(elevation, 10) || null };
}

function readMetadata(rows: string[][]): {
  fields: AirportMetadata;
  datum: { latitude: number; longitude: number };
} {
  const fields = { ...NO_METADATA };
  const datum = { latitude: 0, longitude: 0 };
  for (const [, key = '', ...words] of rows) {
    const value = words.join(' ').trim();
    if (value === '') continue;
    const textKey = TEXT_KEYS[key];
    if (textKey) Object.assign(fields, { [textKey]: value });
    else if (key === 'country') fields.country = normalizeCountry(value);
    else if (key === 'drive_on_left') fields.driveOnLeft = value === '1' ? 1 : 0;
    else if (key === 'transition_alt') fields.transitionAlt = positiveWholeNumber(value);
    else if (key === 'datum_lat') datum.latitude = Number.parseFloat(value) || 0;
    else if (key === 'datum_lon') datum.longitude = Number.parseFloat(value) || 0;
  }
  // Metadata hold as a whole or not at all.
  const isUsable = fields.iataCode === null || fields.iataCode.length === 3;
  return { fields: isUsable ? fields : NO_METADATA, datum };
}

function positiveWholeNumber(text: string): number | null {
  const number = Number.parseInt(text, 10);
  return number > 0 ? number : null;
}

/** Where the rows of runways, water runways and helipads hold a latitude; its longitude follows. */
const LATITUDE_FIELDS: Record<string, number[]> = { 100: [9, 18], 101: [4, 7], 102: [2] };

function endPositions(fields: string[]): Position[] {
  return (LATITUDE_FIELDS[fields[0] ?? ''] ?? [])
    .map((at) => ({
      latitude: Number.parseFloat(fields[at] ?? ''),
      longitude: Number.parseFloat(fields[at + 1] ?? ''),
    }))
    .filter(({ latitude, longitude }) => isPosition(latitude, longitude));
}

function longestM(runways: string[][]): number | null {
  const lengths = runways
    .map(endPositions)
    .map(([from, to]) =>
      from && to
        ? Math.round(haversineMetres(from.latitude, from.longitude, to.latitude, to.longitude))
        : 0,
    );
  return Math.max(0, ...lengths) || null;
}

const isPosition = (latitude: number, longitude: number) =>
  latitude >= -90 && latitude <= 90 && longitude >= -180 && longitude <= 180;

/** Surface codes rise from the hardest to the softest. */
function lowestSurface(runways: string[][]): number | null {
  const surfaces = runways
    .map(([, , surface = '']) => Number.parseInt(surface, 10))
    .filter((surface) => surface > 0);
  return surfaces.length > 0 ? Math.min(...surfaces) : null;
}

function largestStand(stands: string[][]): StandCode | null {
  const sizes = stands.map(([, size = '']) => size).filter(isStandCode);
  return sizes.sort().at(-1) ?? null;
}

const isStandCode = (text: string): text is StandCode => STAND_CODES.some((code) => code === text);
