import { signedAngle } from '@common/geo/angles';
import type { ApproachPerformance, Navaid, NavaidType } from '@common/nav/navaid';
import { z } from 'zod';
import type { NavParseResult } from './parseResult';
import { readHeaderedRows } from './rows';
import { latitude, longitude, realNumber, wholeNumber } from './values';

export const EarthNavRowCode = {
  NDB: 2,
  VOR: 3,
  LOC: 4,
  LOC_STANDALONE: 5,
  GS: 6,
  OM: 7,
  MM: 8,
  IM: 9,
  /** The distance part of a VOR or ILS, which has its own row. Not read. */
  DME_COMPONENT: 12,
  DME_STANDALONE: 13,
  FPAP: 14,
  GLS: 15,
  LTP_FTP: 16,
} as const;

const Code = EarthNavRowCode;

const TYPES_BY_CODE = new Map<number, NavaidType>([
  [Code.NDB, 'NDB'],
  [Code.VOR, 'VOR'],
  [Code.LOC, 'ILS'],
  [Code.LOC_STANDALONE, 'LOC'],
  [Code.GS, 'GS'],
  [Code.OM, 'OM'],
  [Code.MM, 'MM'],
  [Code.IM, 'IM'],
  [Code.DME_STANDALONE, 'DME'],
  [Code.FPAP, 'FPAP'],
  [Code.GLS, 'GLS'],
  [Code.LTP_FTP, 'LTP'],
]);

/** Reads `earth_nav.dat` and `user_nav.dat`. */
export function parseEarthNav(text: string): NavParseResult<Navaid[]> {
  return readHeaderedRows(text, { minFields: 10, readRow: readNavaid });
}

function readNavaid(fields: string[]): Navaid | string | null {
  const rowCode = wholeNumber(fields[0]);
  if (!TYPES_BY_CODE.has(rowCode)) return null;
  return parseEarthNavRow(fields, rowCode) ?? `row code ${rowCode} failed validation`;
}

/** The kind of aid, which the name refines; null for rows that are not read. */
function navaidTypeForRow(rowCode: number, name: string): NavaidType | null {
  if (rowCode === Code.VOR && /VORTAC|TACAN/.test(name)) return 'VORTAC';
  if (rowCode === Code.VOR && /VOR[/-]DME/.test(name)) return 'VOR-DME';
  if (rowCode === Code.DME_STANDALONE && name.includes('TACAN')) return 'TACAN';
  if (rowCode === Code.LTP_FTP && name.includes('FTP')) return 'FTP';
  return TYPES_BY_CODE.get(rowCode) ?? null;
}

const numberRules = z.object({
  latitude,
  longitude,
  elevation: z.number(),
  frequency: z.number(),
  range: z.number(),
});

/** The navaid of one row; null when the row is damaged or of a kind that is not read. */
function parseEarthNavRow(fields: string[], rowCode: number): Navaid | null {
  const numbers = numberRules.safeParse({
    latitude: realNumber(fields[1]),
    longitude: realNumber(fields[2]),
    elevation: wholeNumber(fields[3]),
    frequency: wholeNumber(fields[4]),
    range: wholeNumber(fields[5]),
  });
  const direction = realNumber(fields[6]);
  if (!numbers.success || Number.isNaN(direction)) return null;

  const details = isStation(rowCode)
    ? stationDetails(fields, direction)
    : approachDetails(fields, rowCode, direction);
  const type = details && navaidTypeForRow(rowCode, details.name);
  return type ? { type, ...numbers.data, ...details } : null;
}

type Details = Omit<Navaid, 'type' | keyof z.infer<typeof numberRules>>;

const NO_DETAILS = {
  magneticVariation: 0,
  bearing: null,
  associatedAirport: null,
  associatedRunway: null,
  glidepathAngle: null,
  course: null,
  lengthOffset: null,
  thresholdCrossingHeight: null,
  refPathIdentifier: null,
  approachPerformance: null,
};

const isStation = (rowCode: number) =>
  rowCode === Code.NDB || rowCode === Code.VOR || rowCode === Code.DME_STANDALONE;

/** VORs, NDBs and DMEs: the variation, and no runway. */
function stationDetails(fields: string[], magneticVariation: number): Details | null {
  const [id = '', region = '', country = '', ...name] = fields.slice(7);
  if (name.length === 0) return null;
  return { ...NO_DETAILS, id, name: name.join(' '), region, country, magneticVariation };
}

/** Everything that serves one runway. */
function approachDetails(fields: string[], rowCode: number, direction: number): Details | null {
  const [id = '', associatedAirport = '', region = '', associatedRunway, ...words] =
    fields.slice(7);
  const isThresholdPoint = rowCode === Code.LTP_FTP;
  if (associatedRunway === undefined || (words.length === 0 && !isThresholdPoint)) return null;

  const name = isThresholdPoint ? (words[0] ?? 'LTP') : words.join(' ');
  return {
    ...NO_DETAILS,
    id,
    name,
    region,
    country: region,
    associatedAirport,
    associatedRunway,
    ...directionDetails(rowCode, direction),
    ...(rowCode === Code.FPAP && {
      lengthOffset: realNumber(fields[5]),
      approachPerformance: approachPerformance(name),
    }),
    ...(isThresholdPoint && {
      thresholdCrossingHeight: realNumber(fields[5]),
      refPathIdentifier: words[0] ?? null,
    }),
  };
}

/** Field 7 packs up to two values into one number, by the kind of row. */
function directionDetails(rowCode: number, value: number): Partial<Details> {
  switch (rowCode) {
    case Code.LOC:
    case Code.LOC_STANDALONE:
      return localizerDirection(value);
    case Code.GS:
      return { glidepathAngle: packedAngle(value), bearing: withoutNoise(value % 1000) };
    case Code.GLS:
    case Code.LTP_FTP:
      return { glidepathAngle: packedAngle(value), course: withoutNoise(value % 1000) };
    case Code.FPAP:
      return { course: value };
    default:
      return { bearing: value };
  }
}

/** The magnetic course times 360 plus the true bearing. */
function localizerDirection(value: number): Partial<Details> {
  const bearing = withoutNoise(value % 360);
  const course = Math.floor(value / 360);
  const variation = signedAngle(bearing - course);
  return { bearing, course, magneticVariation: Math.round(variation * 1000) / 1000 };
}

/** The glide path angle in hundredths of a degree, times 1000, in front of a direction. */
const packedAngle = (value: number) => Math.floor(value / 1000) / 100;

/** Remainders of decimal fractions carry digits that the file never held. */
const withoutNoise = (value: number) => Math.round(value * 1e6) / 1e6;

// "LPV" stands first, as it contains "LP".
const PERFORMANCES: ApproachPerformance[] = ['LPV', 'APV-II', 'GLS', 'LP'];

const approachPerformance = (name: string) =>
  PERFORMANCES.find((performance) => name.includes(performance)) ?? null;
