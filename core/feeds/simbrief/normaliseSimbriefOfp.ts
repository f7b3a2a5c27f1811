import { isPlainObject } from '@common/collections/isPlainObject';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { simbriefOfpSchema } from '@common/plan/simbriefOfpSchema';

type JsonObject = Record<string, unknown>;

/**
 * Brings SimBrief's briefing into one form: where it has one record or a list, there is a list. The
 * large parts that nobody reads are left out.
 */
export const normaliseSimbriefOfp = (briefing: JsonObject): SimbriefOfp =>
  simbriefOfpSchema.parse({
    ...briefing,
    navlog: recordList(briefing.navlog, 'fix'),
    origin: normaliseAirport(briefing.origin),
    destination: normaliseAirport(briefing.destination),
    alternate: recordList(briefing.alternate).map(normaliseAirport),
    atc: { ...toObject(briefing.atc), fir_enroute: regionList(toObject(briefing.atc).fir_enroute) },
    sigmets: recordList(briefing.sigmets, 'sigmet'),
    tlr: normaliseRunwayReports(toObject(briefing.tlr)),
  });

/** SimBrief writes a list of one as its only entry, and an empty one as an empty object. */
function asSimbriefList(value: unknown, itemKey?: string): unknown[] {
  if (Array.isArray(value)) return value;
  if (!isPlainObject(value) || Object.keys(value).length === 0) return [];
  return itemKey && itemKey in value ? asSimbriefList(value[itemKey]) : [value];
}

const recordList = (value: unknown, itemKey?: string): JsonObject[] =>
  asSimbriefList(value, itemKey).filter(isPlainObject);

/** Their entries are texts. */
const regionList = (regions: unknown): unknown[] =>
  typeof regions === 'string' && regions ? [regions] : asSimbriefList(regions);

function normaliseAirport(airport: unknown): JsonObject {
  const { atis: _unread, ...rest } = toObject(airport);
  return { ...rest, notam: recordList(rest.notam) };
}

/** Take-off and landing; absent when SimBrief has worked out neither. */
function normaliseRunwayReports({ takeoff, landing }: JsonObject): JsonObject | undefined {
  const reports = Object.entries({ takeoff, landing }).flatMap(([name, report]) =>
    recordList(report).map((found) => [name, { ...found, runway: recordList(found.runway) }]),
  );
  return reports.length > 0 ? Object.fromEntries(reports) : undefined;
}

const toObject = (value: unknown): JsonObject => (isPlainObject(value) ? value : {});
