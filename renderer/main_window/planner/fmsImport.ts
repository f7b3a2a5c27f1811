import { type FmsPlan, type FmsPlanWaypoint, WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import type { ProcedureChoice, RouteEndpoint } from '@common/plan/routeResolution';
import type { FmsPlanImport } from './planBuilderState';

/** The vias that name no airway. */
const NO_AIRWAY = ['DRCT', 'ADEP', 'ADES'];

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
    return { icao, name, latitude, longitude, ...(runway && { runway }) };
  };
  const departure = endpoint('ADEP', plan.departure.runway);
  const arrival = endpoint('ADES', plan.arrival.runway);
  if (!departure || !arrival) return null;

  const highestFt = Math.max(0, ...enrouteWaypoints(plan).map(({ altitude }) => altitude));
  const { sid, sidTransition } = plan.departure;
  const { star, starTransition, approach, approachTransition } = plan.arrival;
  return {
    departure,
    arrival,
    routeText: routeTextFromFms(plan),
    cruiseAltitudeFt: highestFt > 0 ? highestFt : null,
    filed: {
      sid: procedureChoice(sid, sidTransition),
      star: procedureChoice(star, starTransition),
      approach: procedureChoice(approach, approachTransition),
    },
  };
}

/** The route as a pilot writes it: of each stretch of an airway, only the fix where it is left. */
function routeTextFromFms(plan: FmsPlan): string {
  const words: string[] = [];
  let currentAirway: string | null = null;
  for (const waypoint of enrouteWaypoints(plan)) {
    const airway: string | null = NO_AIRWAY.includes(waypoint.via) ? null : waypoint.via;
    // An airway needs a fix at which the route joins it.
    const canJoin = airway !== null && words.length > 0;
    if (canJoin && airway === currentAirway) words.pop();
    else if (canJoin) words.push(airway);
    words.push(routeWord(waypoint));
    currentAirway = canJoin ? airway : null;
  }
  return words.join(' ') || 'DCT';
}

const enrouteWaypoints = ({ waypoints }: FmsPlan) =>
  waypoints.filter(({ via }) => via !== 'ADEP' && via !== 'ADES');

const routeWord = ({ type, id, latitude, longitude }: FmsPlanWaypoint) =>
  type === WAYPOINT_TYPES.latLon ? `${latitude}/${longitude}` : id;

const procedureChoice = (
  name: string | undefined,
  transition: string | undefined,
): ProcedureChoice | undefined => (name ? { name, transition: transition ?? null } : undefined);
