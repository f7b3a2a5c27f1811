import { type CoordinateText, waypointText } from '@common/plan/coordinateText';
import type { FmsPlan } from '@common/plan/fmsPlan';
import { isAirwayVia } from '../route/isAirwayVia';

/** The fixes between the airports and how each is reached; of an airway, only where it is left. */
export function enrouteWords({ waypoints }: FmsPlan, coordinate: CoordinateText): string[] {
  const words: string[] = [];
  let airway: string | null = null;
  for (const waypoint of waypoints.slice(1, -1)) {
    const { via } = waypoint;
    const reachedBy = words.length > 0 && isAirwayVia(via) ? via : null;
    if (reachedBy !== null && reachedBy === airway) words.pop();
    else if (words.length > 0) words.push(reachedBy ?? 'DCT');
    words.push(waypointText(waypoint, coordinate));
    airway = reachedBy;
  }
  return words;
}

export const plainRunway = (runway: string): string => runway.toUpperCase().replace(/^RW/, '');
