import type { TaxiEdge } from '@common/airports/airportData';
import { oncePerObject } from '@common/collections/oncePerObject';

/** Both ends of a runway have the same key, as 09L and 27R have 09L/27R. */
export function runwayPairKey(name: string): string {
  const reciprocal = reciprocalRunway(name);
  return reciprocal === null ? name : [name, reciprocal].sort().join('/');
}

const OTHER_SIDE: Record<string, string> = { L: 'R', R: 'L' };

/** The designator of the other end; null for what names no runway. */
function reciprocalRunway(designator: string): string | null {
  const [, digits, side = ''] = /^(\d{1,2})([LCRT]?)$/.exec(designator) ?? [];
  const number = Number(digits);
  if (!(number >= 1 && number <= 36)) return null;
  const reciprocal = number > 18 ? number - 18 : number + 18;
  return `${String(reciprocal).padStart(2, '0')}${OTHER_SIDE[side] ?? side}`;
}

/** The keys of the runways that an edge lies on, or whose departures and arrivals it is in the way of. */
export const edgeRunways = oncePerObject((edge: TaxiEdge): readonly string[] => {
  const zones = edge.activeZones?.filter(({ type }) => type !== 'ils') ?? [];
  const ownNames = edge.widthClass === 'runway' && edge.name ? edge.name.split('/') : [];
  return [...new Set([...zones.flatMap(({ runways }) => runways), ...ownNames].map(runwayPairKey))];
});
