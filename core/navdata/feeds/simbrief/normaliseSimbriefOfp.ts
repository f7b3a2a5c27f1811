import { isPlainObject } from '@common/collections/isPlainObject';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';

type JsonObject = Record<string, unknown>;

/** Large parts of a briefing that nobody reads. */
const UNREAD_PARTS = [
  'notams',
  'text',
  'images',
  'etops',
  'alternate_navlog',
  'takeoff_altn',
  'enroute_altn',
  'enroute_station',
  'crew',
];

/** Brings SimBrief's briefing into one form: where it has one record or a list, there is a list. */
export function normaliseSimbriefOfp(briefing: JsonObject): SimbriefOfp {
  const { atc, files, tlr } = briefing;
  // The rest is as SimBrief has it, for the page to read field by field.
  return {
    ...without(briefing, ...UNREAD_PARTS),
    navlog: asSimbriefList(briefing.navlog, 'fix'),
    origin: normaliseAirport(briefing.origin),
    destination: normaliseAirport(briefing.destination),
    alternate: asSimbriefList(briefing.alternate).map(normaliseAirport),
    atc: { ...toObject(atc), fir_enroute: regionList(toObject(atc).fir_enroute) },
    sigmets: asSimbriefList(briefing.sigmets, 'sigmet').map(normaliseSigmet),
    tlr: normaliseRunwayReports(toObject(tlr)),
    files: without(toObject(files), 'file'),
  } as unknown as SimbriefOfp;
}

/** SimBrief writes a list of one as its only entry, and an empty one as an empty object. */
function asSimbriefList(value: unknown, itemKey?: string): unknown[] {
  if (Array.isArray(value)) return value;
  if (!isPlainObject(value) || Object.keys(value).length === 0) return [];
  return itemKey && itemKey in value ? asSimbriefList(value[itemKey]) : [value];
}

/** Their entries are texts. */
const regionList = (regions: unknown): unknown[] =>
  typeof regions === 'string' && regions ? [regions] : asSimbriefList(regions);

const normaliseAirport = (airport: unknown): JsonObject => ({
  ...without(toObject(airport), 'atis'),
  notam: asSimbriefList(toObject(airport).notam),
});

function normaliseSigmet(sigmet: unknown): JsonObject {
  const { qualifier, hazard, ...rest } = toObject(sigmet);
  return { ...rest, qualifier: toText(qualifier), hazard: toText(hazard) };
}

/** Take-off and landing; absent when SimBrief has worked out neither. */
function normaliseRunwayReports({ takeoff, landing }: JsonObject): JsonObject | undefined {
  const reports = Object.entries({ takeoff, landing }).flatMap(([name, report]) =>
    asSimbriefList(report).map((found) => [
      name,
      { ...toObject(found), runway: asSimbriefList(toObject(found).runway) },
    ]),
  );
  return reports.length > 0 ? Object.fromEntries(reports) : undefined;
}

const toObject = (value: unknown): JsonObject => (isPlainObject(value) ? value : {});

const toText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

const without = (object: JsonObject, ...keys: string[]): JsonObject =>
  Object.fromEntries(Object.entries(object).filter(([key]) => !keys.includes(key)));
