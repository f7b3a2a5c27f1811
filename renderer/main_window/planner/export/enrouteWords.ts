import type { FmsPlan } from '@common/plan/fmsPlan';
import { isAirwayVia } from '../route/isAirwayVia';

/** The fixes between the airports and how each is reached; of an airway, only where it is left. */
export function enrouteWords({ waypoints }: FmsPlan): string[] {
  const words: string[] = [];
  let airway: string | null = null;
  for (const { id, via } of waypoints.slice(1, -1)) {
    const reachedBy = words.length > 0 && isAirwayVia(via) ? via : null;
    if (reachedBy !== null && reachedBy === airway) words.pop();
    else if (words.length > 0) words.push(reachedBy ?? 'DCT');
    words.push(id);
    airway = reachedBy;
  }
  return words;
}

export const plainRunway = (runway: string): string => runway.toUpperCase().replace(/^RW/, '');
