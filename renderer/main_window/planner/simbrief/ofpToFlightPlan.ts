/*
 * Turns a SimBrief briefing into the plan that the map draws, with positions taken from the
 * briefing itself. The navigation log is first cut down to the fixes that have a position, and
 * that one list feeds both the waypoints and the procedure paths. The origin and destination are
 * added around it as first and last waypoint. Altitudes that can't be read become 0, and missing
 * texts become null or undefined as the plan's fields ask.
 */
import type {
  EnrichedFlightPlan,
  EnrichedWaypoint,
  ProcedurePath,
} from '@common/plan/enrichedPlan';
import { WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import type { SimbriefAirport, SimbriefFix, SimbriefOfp } from '@common/plan/simbriefOfp';
import { firstAlternate, hasPosition, ofpInteger, ofpNumber, ofpPosition } from './ofpValues';

/**
 * Types that aren't listed, and fixes without one, become a plain fix in toWaypoint.
 */
const FIX_TYPES: Partial<Record<string, number>> = {
  apt: WAYPOINT_TYPES.airport,
  ndb: WAYPOINT_TYPES.ndb,
  vor: WAYPOINT_TYPES.vor,
  ltlg: WAYPOINT_TYPES.latLon,
};

/** A briefing as the plan that the map draws. */
export function ofpToFlightPlan(ofp: SimbriefOfp): EnrichedFlightPlan {
  const { params, general, origin, destination } = ofp;
  const ends = [origin.icao_code, destination.icao_code];
  const navlog = ofp.navlog.filter(hasPosition);
  // The log's own entries for the two ends are left out, or each would appear twice. Both type and
  // ident must match: a stop at another airport stays, and so does a navaid that shares an end's
  // code.
  const waypoints = [
    airportWaypoint(origin, 'ADEP', 'CLB'),
    ...navlog.filter(({ type, ident }) => type !== 'apt' || !ends.includes(ident)).map(toWaypoint),
    airportWaypoint(destination, 'ADES', 'DSC'),
  ];
  const alternate = firstAlternate(ofp);
  // An empty text has to become null as well, which ?? would let through; the runways and
  // procedure names below use || for the same reason.
  const cycle = params.airac || null;
  return {
    version: 1100,
    cycle,
    departure: {
      icao: origin.icao_code,
      runway: origin.plan_rwy || null,
      sid: general.sid_ident || undefined,
      sidTransition: general.sid_trans || undefined,
    },
    arrival: {
      icao: destination.icao_code,
      runway: destination.plan_rwy || null,
      star: general.star_ident || undefined,
      starTransition: general.star_trans || undefined,
    },
    waypoints,
    ...(alternate &&
      hasPosition(alternate) && {
        alternate: { icao: alternate.icao_code, ...ofpPosition(alternate) },
      }),
    procedurePaths: ofpProcedurePaths(navlog, general.sid_ident, general.star_ident),
    resolution: {
      total: waypoints.length,
      found: waypoints.length,
      notFound: 0,
      ourCycle: null,
      fmsCycle: cycle,
      cycleMatch: true,
    },
  };
}

const airportWaypoint = (
  airport: SimbriefAirport,
  via: 'ADEP' | 'ADES',
  stage: EnrichedWaypoint['stage'],
): EnrichedWaypoint => ({
  type: WAYPOINT_TYPES.airport,
  id: airport.icao_code,
  via,
  altitude: ofpInteger(airport.elevation) || 0,
  ...ofpPosition(airport),
  found: true,
  stage,
});

/**
 * A frequency of "0" is parsed to 0 and then dropped, so a waypoint carries either a real figure
 * or none.
 */
const toWaypoint = (fix: SimbriefFix): EnrichedWaypoint => ({
  type: FIX_TYPES[fix.type ?? ''] ?? WAYPOINT_TYPES.fix,
  id: fix.ident,
  via: airwayTo(fix) ?? 'DRCT',
  altitude: ofpInteger(fix.altitude_feet) || 0,
  ...ofpPosition(fix),
  found: true,
  stage: flightStage(fix.stage),
  frequency: ofpNumber(fix.frequency) || undefined,
});

/** The airway or procedure that leads to a fix; null for a direct leg. */
const airwayTo = ({ via_airway }: SimbriefFix): string | null =>
  via_airway && via_airway !== 'DCT' ? via_airway : null;

export const flightStage = (stage: string | undefined): EnrichedWaypoint['stage'] =>
  stage === 'CLB' || stage === 'CRZ' || stage === 'DSC' ? stage : undefined;

/**
 * The SID and the STAR as runs of fixes that one procedure leads to. Of a run that bears neither name
 * the place tells: the departure's is the one before the first en-route leg.
 */
export function ofpProcedurePaths(
  navlog: readonly SimbriefFix[],
  sid: string | undefined,
  star: string | undefined,
): ProcedurePath[] {
  // Runs are kept in flying order. While current is set it names the procedure of the last run,
  // the one that receives the next fix.
  const runs: ProcedurePath[] = [];
  let current: string | null = null;
  let hasLeftDeparture = false;

  for (const fix of navlog) {
    const via = airwayTo(fix);
    // A direct leg, or an airway that is neither marked nor the current procedure, closes the run.
    // An unmarked fix on the current procedure stays in it: after "D via STAR1" with the mark, "E
    // via STAR1" without it still counts.
    if (via === null || (fix.is_sid_star !== '1' && via !== current)) {
      current = null;
      hasLeftDeparture = true;
      continue;
    }
    if (via !== current) {
      // Names go before place: the SID's name is a departure even after an en-route leg, and the
      // STAR's an arrival even without one. Any other name is an arrival only once a leg has
      // closed the departure.
      const isArrival = via !== sid && (via === star || hasLeftDeparture);
      runs.push({ via, kind: isArrival ? 'star' : 'sid', path: [] });
      current = via;
    }
    runs.at(-1)?.path.push(ofpPosition(fix));
  }
  // A single fix makes no line, so its run is dropped.
  return runs.filter(({ path }) => path.length > 1);
}
