import { flightLevelText } from '@common/nav/flightLevel';
import { routeCoordinate } from '@common/plan/coordinateText';
import type { FmsPlan } from '@common/plan/fmsPlan';
import { enrouteWords, plainRunway } from './enrouteWords';

interface RouteStringOptions {
  /** Whether the procedures stand as the words "SID" and "STAR", or by their names. */
  procedures: 'generic' | 'named';
  departureRunway?: boolean;
  flightLevelFt?: number | null;
}

/** A plan on one line, as several add-on aircraft read it; empty without two ends. */
export function writeRouteString(plan: FmsPlan, options: RouteStringOptions): string {
  const [first, last] = [plan.waypoints[0], plan.waypoints.at(-1)];
  if (!first || !last || first === last) return '';
  const { procedures, departureRunway = false, flightLevelFt = null } = options;
  const { departure, arrival } = plan;
  const route = enrouteWords(plan, routeCoordinate);

  const sid = procedures === 'generic' ? ['SID'] : [departure.sid, departure.sidTransition];
  const star = procedures === 'generic' ? ['STAR'] : [arrival.star, arrival.starTransition];
  const needsDirect = route.length > 0 ? !sid[0] : !sid[0] && !star[0];
  const words = [
    first.id,
    departureRunway && departure.runway && plainRunway(departure.runway),
    ...sid,
    needsDirect && 'DCT',
    ...route,
    ...star,
    last.id,
    flightLevelFt !== null && flightLevelText(flightLevelFt - (flightLevelFt % 100)),
  ].filter((word) => typeof word === 'string' && word !== '');
  // A SID's transition is often the first fix of the route.
  return words.filter((word, index) => word !== words[index - 1]).join(' ');
}
