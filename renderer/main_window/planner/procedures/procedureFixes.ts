import { greatCircleNm } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import { flightLevelText } from '@common/nav/flightLevel';
import { procedureRunway } from '@common/nav/procedureRunway';
import type { PathTerminator, Procedure, ProcedureLeg } from '@common/nav/procedures';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import {
  type FmsPlan,
  type FmsPlanArrival,
  type FmsPlanDeparture,
  type FmsPlanWaypoint,
  WAYPOINT_TYPES,
} from '@common/plan/fmsPlan';
import type { ResolvedProcedures } from '../planBuilderState';

/** The legs that end at a fix. */
const POSITIONED_LEGS: readonly PathTerminator[] = [
  'IF',
  'TF',
  'CF',
  'DF',
  'RF',
  'AF',
  'HA',
  'HF',
  'HM',
  'PI',
];

const isRouteFix = ({ fixType }: ProcedureLeg) => fixType !== 'C' && fixType !== 'A';

const FIX_TYPES: Partial<Record<ProcedureLeg['fixType'], number>> = {
  V: WAYPOINT_TYPES.vor,
  D: WAYPOINT_TYPES.vor,
  B: WAYPOINT_TYPES.ndb,
  N: WAYPOINT_TYPES.ndb,
};

export const fmsTypeForFixType = (fixType: ProcedureLeg['fixType']): number =>
  FIX_TYPES[fixType] ?? WAYPOINT_TYPES.fix;

export const formatConstraintAltitude = (ft: number, isFlightLevel: boolean): string =>
  isFlightLevel ? flightLevelText(ft) : String(ft);

/** "5000A" for at or above, "5000B" for at or below, "8000A/12000B" for between. */
export function constraintLabel({ altitude }: Pick<ProcedureLeg, 'altitude'>): string {
  if (!altitude) return '';
  const { descriptor, altitude1, altitude2, isFlightLevel } = altitude;
  const first = formatConstraintAltitude(altitude1, isFlightLevel);
  if (descriptor === '+') return `${first}A`;
  if (descriptor === '-') return `${first}B`;
  if (descriptor === 'B' && altitude2 !== null) {
    return `${formatConstraintAltitude(altitude2, isFlightLevel)}A/${first}B`;
  }
  return first;
}

/** The fixes of a procedure as points of a plan. */
export function procedureFixes({ name, waypoints }: Procedure): FmsPlanWaypoint[] {
  const fixes: FmsPlanWaypoint[] = [];
  for (const leg of waypoints) {
    const { fixId: id, latitude, longitude, altitude } = leg;
    // A plan ends with the landing.
    if (leg.isMissedApproach) break;
    if (!POSITIONED_LEGS.includes(leg.pathTerminator) || !isRouteFix(leg)) continue;
    if (!leg.resolved || latitude === undefined || longitude === undefined) continue;
    if (fixes.at(-1)?.id === id) continue;
    fixes.push({
      type: fmsTypeForFixType(leg.fixType),
      id,
      via: name,
      altitude: altitude?.altitude1 ?? 0,
      latitude,
      longitude,
      constraintLabel: constraintLabel(leg),
      ...(altitude && { constraint: altitude }),
    });
  }
  return fixes;
}

/** Where a SID ends. */
export const lastProcedureFix = (procedure: Procedure | undefined): FmsPlanWaypoint | undefined =>
  procedure && procedureFixes(procedure).at(-1);

/** Where a STAR or an approach begins. */
export const firstProcedureFix = (procedure: Procedure | undefined): FmsPlanWaypoint | undefined =>
  procedure && procedureFixes(procedure)[0];

interface SplitPlan {
  departure: FmsPlanWaypoint | undefined;
  /** From where the SID ends to where the STAR or the approach begins. */
  enroute: FmsPlanWaypoint[];
  arrival: FmsPlanWaypoint | undefined;
}

/** A resolved plan in its parts, the route cut where it meets the procedures. */
export function splitPlan({ waypoints }: FmsPlan, procedures: ResolvedProcedures): SplitPlan {
  const { sid, star, approach } = procedures;
  const isAirport = ({ via }: FmsPlanWaypoint) => via === 'ADEP' || via === 'ADES';
  return {
    departure: waypoints.find(({ via }) => via === 'ADEP'),
    enroute: trimEnroute(
      waypoints.filter((waypoint) => !isAirport(waypoint)),
      lastProcedureFix(sid),
      firstProcedureFix(star ?? approach),
    ),
    arrival: waypoints.find(({ via }) => via === 'ADES'),
  };
}

/** Further apart, two fixes of one name have nothing to do with each other. */
const MOST_MOVED_NM = 10;

function trimEnroute(
  route: FmsPlanWaypoint[],
  exit: FmsPlanWaypoint | undefined,
  entry: FmsPlanWaypoint | undefined,
): FmsPlanWaypoint[] {
  const placeOf = (fixes: FmsPlanWaypoint[], fix: FmsPlanWaypoint | undefined) =>
    fixes.findIndex((one) => fix && one.id === fix.id && greatCircleNm(one, fix) < MOST_MOVED_NM);
  const fromExit = route.slice(Math.max(0, placeOf(route, exit)));
  const entryPlace = placeOf(fromExit, entry);
  return entryPlace < 0 ? fromExit : fromExit.slice(0, entryPlace + 1);
}

/** The plan with the fixes of its procedures, each join listed once. */
export function splicePlanWithProcedures(plan: FmsPlan, procedures: ResolvedProcedures): FmsPlan {
  const { departure, enroute, arrival } = splitPlan(plan, procedures);
  const fixesOf = (kind: keyof ResolvedProcedures) => {
    const procedure = procedures[kind];
    return procedure ? procedureFixes(procedure) : [];
  };
  const start = departure ? [departure] : [];
  const outbound = mergeFixes(mergeFixes(start, fixesOf('sid')), enroute);
  const inbound = joinFixes(joinFixes(outbound, fixesOf('star')), fixesOf('approach'));
  return {
    ...plan,
    ...planWithProcedureNames(plan, procedures),
    waypoints: arrival ? [...inbound, arrival] : inbound,
  };
}

/** Closer together, two fixes are one place under two names. */
const SAME_PLACE_NM = 0.1;

const isSamePoint = (one: FmsPlanWaypoint | undefined, other: FmsPlanWaypoint): boolean =>
  one !== undefined &&
  one.via !== 'ADEP' &&
  (one.id === other.id || greatCircleNm(one, other) < SAME_PLACE_NM);

/** One point after the other; a fix that both lists hold where they meet becomes one. */
function mergeFixes(list: FmsPlanWaypoint[], added: FmsPlanWaypoint[]): FmsPlanWaypoint[] {
  const merged = [...list];
  for (const fix of added) {
    const last = merged.at(-1);
    if (last && isSamePoint(last, fix)) {
      merged[merged.length - 1] = {
        ...last,
        altitude: last.altitude || fix.altitude,
        constraintLabel: fix.constraintLabel || last.constraintLabel,
        constraint: fix.constraint ?? last.constraint,
      };
    } else {
      merged.push(fix);
    }
  }
  return merged;
}

/** A STAR or an approach that begins elsewhere than the list ends is joined directly. */
function joinFixes(list: FmsPlanWaypoint[], added: FmsPlanWaypoint[]): FmsPlanWaypoint[] {
  const [first, ...others] = added;
  if (!first || isSamePoint(list.at(-1), first)) return mergeFixes(list, added);
  return mergeFixes([...list, { ...first, via: 'DRCT' }], others);
}

/** The plan's two ends with the names of its procedures and the runways that these imply. */
export function planWithProcedureNames(
  { departure, arrival }: FmsPlan,
  { sid, star, approach }: ResolvedProcedures,
): { departure: FmsPlanDeparture; arrival: FmsPlanArrival } {
  return {
    departure: {
      ...departure,
      runway: departure.runway ?? runwayFromProcedures(sid),
      ...(sid && { sid: sid.name, sidTransition: sid.transition ?? undefined }),
    },
    arrival: {
      ...arrival,
      runway: arrival.runway ?? runwayFromProcedures(approach, star),
      ...(star && { star: star.name, starTransition: star.transition ?? undefined }),
      ...(approach && {
        approach: approach.name,
        approachTransition: approach.transition ?? undefined,
      }),
    },
  };
}

/** The first runway that is one and not a pair. */
function runwayFromProcedures(...procedures: (Procedure | undefined)[]): string | null {
  for (const procedure of procedures) {
    const runway = (procedure && procedureRunway(procedure))?.toUpperCase();
    if (runway && /^(RW)?\d{2}[LCRT]?$/.test(runway)) return runway.replace('RW', '');
  }
  return null;
}

/** A plan of known fixes as the map draws it; the stations' names and frequencies come later. */
export function enrichLocally(
  plan: FmsPlan,
  extras: Partial<EnrichedFlightPlan> = {},
): EnrichedFlightPlan {
  const { cycle, waypoints } = plan;
  return {
    ...plan,
    ...extras,
    waypoints: waypoints.map((waypoint) => ({
      ...waypoint,
      found: true,
      constraintLabel: waypoint.constraintLabel ?? '',
    })),
    resolution: {
      total: waypoints.length,
      found: waypoints.length,
      notFound: 0,
      ourCycle: cycle,
      fmsCycle: cycle,
      cycleMatch: true,
    },
  };
}

const CLIMB_FT_PER_NM = 300;
const INTERCEPT_NM = 3;
const CLIMB_TO_ALTITUDE: readonly PathTerminator[] = ['CA', 'VA', 'FA'];
const FLY_A_DISTANCE: readonly PathTerminator[] = ['CD', 'VD', 'FD', 'FC'];
const FLY_TO_INTERCEPT: readonly PathTerminator[] = ['CI', 'VI', 'CR', 'VR'];

/** How far a SID leads straight on before its first fix; undefined when that can't be told. */
export function initialClimbDistanceNm(
  sid: Procedure | undefined,
  runwayLengthNm = 1.5,
): number | undefined {
  const legs = sid?.waypoints.filter(isRouteFix) ?? [];
  const firstFix = legs.findIndex(({ pathTerminator }) => POSITIONED_LEGS.includes(pathTerminator));
  const distances = (firstFix < 0 ? legs : legs.slice(0, firstFix))
    .map((leg) => climbLegNm(leg, runwayLengthNm))
    .filter((distance) => distance !== null);
  if (distances.length === 0) return undefined;
  return clamp(
    distances.reduce((sum, distance) => sum + distance, 0),
    2,
    20,
  );
}

function climbLegNm(
  { pathTerminator, altitude, distance }: ProcedureLeg,
  runwayLengthNm: number,
): number | null {
  if (CLIMB_TO_ALTITUDE.includes(pathTerminator) && altitude) {
    return altitude.altitude1 / CLIMB_FT_PER_NM;
  }
  if (FLY_A_DISTANCE.includes(pathTerminator) && distance !== null) {
    return Math.max(0, distance - runwayLengthNm / 2);
  }
  return FLY_TO_INTERCEPT.includes(pathTerminator) ? INTERCEPT_NM : null;
}
