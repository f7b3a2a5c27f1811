import { normalizeRunwayDesignator } from '@common/nav/readRunwayEnds';
import {
  type FmsPlan,
  type FmsPlanWaypoint,
  isFixName,
  WAYPOINT_TYPES,
} from '@common/plan/fmsPlan';
import type { ProcedureChoice, RouteEndpoint } from '@common/plan/routeResolution';
import type { FmsPlanImport } from './planBuilderState';
import { isNamedVia } from './route/isAirwayVia';

/** What the builder takes over from a plan file; null when the file lacks one of its airports. */
export function planFromFms(
  plan: FmsPlan,
  airportName: (icao: string) => string | undefined,
): FmsPlanImport | null {
  const endpoint = (via: string, runway: string | null): RouteEndpoint | null => {
    const airport = plan.waypoints.find((waypoint) => waypoint.via === via);
    if (!airport) return null;
    const { id: icao, latitude, longitude } = airport;
    const name = airportName(icao) ?? '';
    const designator = normalizeRunwayDesignator(runway);
    return { icao, name, latitude, longitude, ...(designator && { runway: designator }) };
  };
  const departure = endpoint('ADEP', plan.departure.runway);
  const arrival = endpoint('ADES', plan.arrival.runway);
  if (!departure || !arrival) return null;

  const { sid, sidTransition } = plan.departure;
  const { star, starTransition, approach, approachTransition } = plan.arrival;
  const procedures = [sid, star, approach];
  const enroute = plan.waypoints
    .filter(({ via }) => via !== 'ADEP' && via !== 'ADES')
    // Some programs name the procedure that leads to a fix.
    .map((fix) => (procedures.includes(fix.via) ? { ...fix, via: 'DRCT' } : fix));
  const highestFt = Math.max(0, ...enroute.map(({ altitude }) => altitude));
  return {
    departure,
    arrival,
    routeText: routeTextFromWaypoints(enroute),
    cruiseAltitudeFt: highestFt > 0 ? highestFt : null,
    filed: {
      sid: procedureChoice(sid, sidTransition),
      star: procedureChoice(star, starTransition),
      approach: procedureChoice(approach, approachTransition),
      enroute,
    },
  };
}

/** The route as a pilot writes it: of each stretch of an airway, only the fix where it is left. */
export function routeTextFromWaypoints(enroute: readonly FmsPlanWaypoint[]): string {
  const words: string[] = [];
  let currentAirway: string | null = null;
  for (const waypoint of enroute) {
    const airway = isNamedVia(waypoint.via) ? waypoint.via : null;
    // An airway needs a fix at which the route joins it.
    const canJoin = airway !== null && words.length > 0;
    if (canJoin && airway === currentAirway) words.pop();
    else if (canJoin) words.push(airway);
    words.push(routeWord(waypoint));
    currentAirway = canJoin ? airway : null;
  }
  return words.join(' ') || 'DCT';
}

const routeWord = ({ type, id, latitude, longitude }: FmsPlanWaypoint) =>
  type === WAYPOINT_TYPES.latLon && !isFixName(id) ? `${latitude}/${longitude}` : id;

const procedureChoice = (
  name: string | undefined,
  transition: string | undefined,
): ProcedureChoice | undefined => (name ? { name, transition: transition ?? null } : undefined);
