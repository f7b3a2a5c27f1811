/*
 * Turns the text of an airport's procedure file into flyable variants. Its lines become flat
 * records, which are gathered by kind and procedure name; each such group is then split into its
 * parts, and the legs of each part are sorted, parsed and marked before the parts are joined end
 * to end. A SID or STAR yields one variant for each pair of runway and enroute transition, an
 * approach one for each transition. No state outlives a call, and the legs carry names of fixes
 * but no positions yet.
 */
import type { AirportProcedures, Procedure, ProcedureLeg } from '@common/nav/procedures';
import { eachLine } from '../readers/lines';
import { parseCifpLeg } from './parseCifpLeg';

interface CifpRecord {
  /** What begins the line, such as "SID". */
  kind: string;
  /**
   * Kept untrimmed and complete, since parseCifpLeg reads them by position and blanks carry
   * meaning in one of them.
   */
  fields: string[];
  /**
   * Orders the legs within a part; 0 when the field holds no number.
   */
  sequence: number;
  routeType: string;
  procedure: string;
  /**
   * A runway such as "RW04", the name of an enroute transition, "ALL" or nothing.
   */
  transition: string;
}

/** A SID is flown from the runway part to the enroute part, a STAR the other way. */
type RoutePart = 'runway' | 'common' | 'enroute';

/** By route type; all others are common. */
const ROUTE_PARTS: Record<'SID' | 'STAR', Partial<Record<string, RoutePart>>> = {
  SID: {
    1: 'runway',
    3: 'enroute',
    4: 'runway',
    6: 'enroute',
    F: 'runway',
    S: 'enroute',
    T: 'runway',
    V: 'enroute',
  },
  STAR: {
    1: 'enroute',
    3: 'runway',
    4: 'enroute',
    6: 'runway',
    7: 'enroute',
    9: 'runway',
    F: 'enroute',
    S: 'runway',
  },
};
/**
 * Approach records of any other route type, a blank one included, count as the final part.
 */
const APPROACH_TRANSITION = 'A';
/** Rows of runways count too, but the usual ones are too short to be a leg. */
const APPROACH_KIND = /^(APPCH$|FINAL$|RWY)/;

/** Reads an airport's procedure file: a variant for each runway and transition, its legs unplaced. */
export function parseCifpFile(text: string, icao: string): AirportProcedures {
  const records = readRecords(text);
  const variants = (
    isKind: (kind: string) => boolean,
    build: (name: string, records: CifpRecord[]) => Procedure[],
  ) => {
    // A Map keeps the names in the order of the file; a plain object would move names that look
    // like integers to the front.
    const byName = Map.groupBy(
      records.filter(({ kind }) => isKind(kind)),
      ({ procedure }) => procedure,
    );
    return [...byName].flatMap(([name, ofProcedure]) => build(name, ofProcedure));
  };
  return {
    icao,
    sids: variants((kind) => kind === 'SID', buildSidStarVariants('SID')),
    stars: variants((kind) => kind === 'STAR', buildSidStarVariants('STAR')),
    approaches: variants((kind) => APPROACH_KIND.test(kind), buildApproachVariants),
  };
}

function readRecords(text: string): CifpRecord[] {
  const records: CifpRecord[] = [];
  eachLine(text, (line) => {
    const colon = line.indexOf(':');
    if (colon < 0) return;
    // The closing semicolon would otherwise cling to the last field, which approachAttributes
    // compares with "H".
    const fields = line
      .slice(colon + 1)
      .replace(/;$/, '')
      .split(',');
    const [sequence = '', routeType = '', procedure = '', transition = ''] = fields;
    records.push({
      kind: line.slice(0, colon).trim(),
      fields,
      sequence: Number.parseInt(sequence, 10) || 0,
      routeType: routeType.trim(),
      procedure: procedure.trim(),
      transition: transition.trim(),
    });
  });
  return records;
}

const buildSidStarVariants =
  (type: 'SID' | 'STAR') =>
  (name: string, records: CifpRecord[]): Procedure[] => {
    const {
      runway = [],
      common = [],
      enroute = [],
    } = Object.groupBy(records, ({ routeType, transition }): RoutePart => {
      // Such a record serves all transitions, so it is common whatever its route type says: a SID
      // record of type 4 belongs to the runway part for "RW04" but to the common part for "ALL".
      const isForAll = transition === '' || transition === 'ALL';
      return (!isForAll && ROUTE_PARTS[type][routeType]) || 'common';
    });
    const commonLegs = legsFromRecords(common);
    const enrouteParts = legsByTransition(enroute);
    // Pairs each runway with each enroute transition: two runways and three transitions make six
    // variants. A part without records still gives one nameless entry, without which the product
    // would be empty.
    return legsByTransition(runway).flatMap(([runwayId, runwayLegs]) =>
      enrouteParts.flatMap(([transition, enrouteLegs]) => {
        const parts = [runwayLegs, commonLegs, enrouteLegs];
        // Joins in the order of flight, so a STAR starts with its enroute legs. Reversing in place
        // is harmless, as the array is built anew for each pair.
        const waypoints = (type === 'SID' ? parts : parts.reverse()).reduce(joinLegs);
        if (waypoints.length === 0) return [];
        // The id is null only when there are no runway records; then the common route may still
        // name one. "RW04L" becomes "04L".
        const runway = (runwayId ?? commonRunway(common))?.replace(/^RW/, '') ?? null;
        return [{ type, name, runway, transition, waypoints }];
      }),
    );
  };

/** The one runway that the whole common route is for. */
function commonRunway(common: CifpRecord[]): string | null {
  // The set folds repeats: records all for "RW22" give that runway, while "RW22" beside "ALL"
  // gives null.
  const [first, ...others] = new Set(common.map(({ transition }) => transition));
  return first !== undefined && others.length === 0 && /^RW\d\d[A-Z]?$/.test(first) ? first : null;
}

/**
 * Without transitions there is one variant, of the final legs alone. With them, each transition
 * gets its own copy of the list of final legs, and no variant starts at the final part.
 */
function buildApproachVariants(name: string, records: CifpRecord[]): Procedure[] {
  const { transitions = [], final = [] } = Object.groupBy(records, ({ routeType }) =>
    routeType === APPROACH_TRANSITION ? 'transitions' : 'final',
  );
  const finalLegs = legsFromRecords(final);
  // Rows with a blank route type would otherwise supply the approach type or pass their last
  // fields off as qualifiers.
  const attributes = approachAttributes(final.filter(({ routeType }) => routeType !== ''));
  return legsByTransition(transitions).flatMap(([transition, legs]) => {
    const waypoints = joinLegs(legs, finalLegs);
    if (waypoints.length === 0) return [];
    return [{ type: 'APPROACH', name, runway: null, transition, waypoints, ...attributes }];
  });
}

/** The last two fields qualify an approach. */
function approachAttributes(
  records: CifpRecord[],
): Pick<Procedure, 'approachType' | 'approachQualifier2' | 'helicopter'> {
  // Pairs of ["", ""] and ["S", "H"] give the qualifier "S" and mark a helicopter approach.
  // Attributes that are not found are left out, not set to null.
  const qualifiers = records.map(({ fields }) => fields.slice(-2).map((field) => field.trim()));
  const approachType = records[0]?.routeType;
  const approachQualifier2 = qualifiers.find(([first]) => first?.length === 1)?.[0];
  return {
    ...(approachType && { approachType }),
    ...(approachQualifier2 && { approachQualifier2 }),
    ...(qualifiers.some(([, last]) => last === 'H') && { helicopter: true }),
  };
}

/** The legs of each transition, or one nameless transition without any. */
function legsByTransition(
  records: CifpRecord[],
): [transition: string | null, legs: ProcedureLeg[]][] {
  if (records.length === 0) return [[null, []]];
  const byTransition = Map.groupBy(records, ({ transition }) => transition);
  return [...byTransition].map(([transition, ofIt]) => [transition, legsFromRecords(ofIt)]);
}

function legsFromRecords(records: CifpRecord[]): ProcedureLeg[] {
  const legs = records
    .toSorted((a, b) => a.sequence - b.sequence)
    .map(({ fields }) => parseCifpLeg(fields))
    .filter((leg) => leg !== null);
  // Only the first missed leg is marked in the file, so the mark spreads to all after it: found at
  // index 3 of five legs, it covers 3 and 4. The result is -1 without a mark, and the test for
  // zero below keeps that from marking every leg.
  const missedFrom = legs.findIndex(({ isMissedApproach }) => isMissedApproach);
  return legs.map((leg, index) => ({
    ...leg,
    isMissedApproach: missedFrom >= 0 && index >= missedFrom,
  }));
}

/** Where one part of a procedure ends, the next begins: the fix they share stands once. */
function joinLegs(first: ProcedureLeg[], second: ProcedureLeg[]): ProcedureLeg[] {
  // Undefined for an empty part, which then shares nothing and leaves the other part whole.
  const lastFix = first.at(-1)?.fixId;
  // Legs without a fix share none.
  const isShared = Boolean(lastFix) && lastFix === second[0]?.fixId;
  // A-B and B-C become A-B-C. The leg to B that stays is that of the first part, with its own
  // altitude and speed.
  return [...first, ...(isShared ? second.slice(1) : second)];
}
