import type { GuidancePoint, GuidanceRoute } from '@common/app/flightStrip';
import { oncePerObject } from '@common/collections/oncePerObject';
import {
  type GuidanceEvent,
  guidanceEvents,
  type HoldBar,
  holdBarSegments,
} from './guidanceEvents';
import { type RouteGeometry, routeGeometry, sliceRoute } from './routeGeometry';

export interface GuidanceAnalysis {
  geometry: RouteGeometry;
  /** In the order in which they come up. */
  events: readonly GuidanceEvent[];
  holdBars: readonly HoldBar[];
  /** Metres along the route where its line ends: a departure's at the hold short. */
  drawEnd: number;
  drawn: readonly GuidancePoint[];
}

/** Everything about a published route that does not depend on where the aircraft is. */
export const analyzeGuidanceRoute = oncePerObject((route: GuidanceRoute): GuidanceAnalysis => {
  const geometry = routeGeometry(route);
  const events = guidanceEvents(route, geometry);
  const holdShort = events.find(({ kind }) => kind === 'holdShort');
  const drawEnd = route.direction === 'departure' && holdShort ? holdShort.at : geometry.total;
  return {
    geometry,
    events,
    holdBars: holdBarSegments(geometry, events),
    drawEnd,
    drawn: sliceRoute(geometry, 0, drawEnd),
  };
});
