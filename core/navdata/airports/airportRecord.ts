import { type AirportType, STAND_CODES, type StandCode } from '@common/airports/airport';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AptDatBlock, AptDatRange } from './aptDatReader';
import { normalizeCountry } from './countries';
import { isPosition, type RunwayFacts, readRunways } from './runwayFacts';

/** What the rows with code 1302 say of an airport. */
interface AirportMetadata {
  city: string | null;
  country: string | null;
  /** Where the simulator lists the airport under a code of its own. */
  icaoCode: string | null;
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
export interface AirportRecord extends AirportMetadata, RunwayFacts {
  icao: string;
  name: string;
  latitude: number;
  longitude: number;
  type: AirportType;
  /** Feet; null at sea level. */
  elevation: number | null;
  maxStandCode: StandCode | null;
  /** The airport's rows of its `apt.dat` file. */
  data: string;
  sourceFile: string;
}

/** An airport whose data are still in the file. */
export type ScannedAirport = Omit<AirportRecord, 'data'> & AptDatRange;

/** Amsterdam's first runway lies 4 miles from the datum. Where it is further, the datum is wrong. */
const MOST_RUNWAY_NM = 5;

const TYPES: Record<string, AirportType> = { 1: 'land', 16: 'seaplane', 17: 'heliport' };

/** Metadata that are kept as they are written. */
const TEXT_KEYS: Record<string, keyof AirportMetadata> = {
  city: 'city',
  icao_code: 'icaoCode',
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
  icaoCode: null,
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
  const { place: runwayPlace, ...runwayFacts } = readRunways(fields);
  const { latitude, longitude } = placeOf(metadata.datum, runwayPlace);
  if (!isPosition(latitude, longitude)) {
    return `Invalid coordinates for ${airport.icao}: lat=${latitude}, lon=${longitude}`;
  }

  return {
    ...airport,
    ...metadata.fields,
    icaoCode: otherCode(metadata.fields.icaoCode, airport.icao),
    latitude,
    longitude,
    ...runwayFacts,
    maxStandCode: largestStand(ofCode('1301')),
    start,
    end,
    sourceFile,
  };
}

const otherCode = (code: string | null, icao: string) =>
  code && code !== icao && /^[A-Z]{4}$/.test(code) ? code : null;

/** Half a datum names a place in another part of the world; zero stands for one that is not known. */
function placeOf(datum: Position, runwayPlace: Position | null): Position {
  const hasDatum = datum.latitude !== 0 && datum.longitude !== 0;
  if (!runwayPlace) return datum;
  return hasDatum && greatCircleNm(datum, runwayPlace) <= MOST_RUNWAY_NM ? datum : runwayPlace;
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

function largestStand(stands: string[][]): StandCode | null {
  const sizes = stands.map(([, size = '']) => size).filter(isStandCode);
  return sizes.sort().at(-1) ?? null;
}

const isStandCode = (text: string): text is StandCode => STAND_CODES.some((code) => code === text);
