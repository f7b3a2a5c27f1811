import type { TaxiDirection } from '@common/app/flightStrip';
import { taxiRoutePointCount } from './taxiRoutePointCount';
import type { TaxiRouteFields } from './useTaxiRouteStore';

type GuidanceChange = { type: 'publish' } | { type: 'clear'; direction: TaxiDirection };

const PUBLISHED_FIELDS = [
  'networkNodeIds',
  'graph',
  'direction',
  'selectedRunway',
  'mode',
  'source',
  'isDrawn',
  'standLink',
  'activeTaxiIcao',
] as const satisfies (keyof TaxiRouteFields)[];

/**
 * What a change of the planned route does to the guidance. A route that the pilot takes back is
 * withdrawn; turning to the other direction or closing the planner leaves it, as new scenery does.
 */
export function taxiGuidanceChange(
  previous: TaxiRouteFields,
  next: TaxiRouteFields,
): GuidanceChange | null {
  if (PUBLISHED_FIELDS.every((field) => previous[field] === next[field])) return null;
  const isOnOwnField = next.graph !== null && next.graph.icao === next.activeTaxiIcao;
  if (canBeFollowed(next) && isOnOwnField) return { type: 'publish' };
  // What is published leads to another stand or runway than the one that was chosen now.
  if (next.isUnreachable) return { type: 'clear', direction: next.direction };
  const isSamePlan =
    previous.activeTaxiIcao !== null &&
    previous.graph === next.graph &&
    previous.activeTaxiIcao === next.activeTaxiIcao &&
    previous.direction === next.direction;
  return canBeFollowed(previous) && isSamePlan
    ? { type: 'clear', direction: previous.direction }
    : null;
}

const canBeFollowed = (route: TaxiRouteFields): boolean =>
  route.mode === 'network' && taxiRoutePointCount(route) >= 2;
