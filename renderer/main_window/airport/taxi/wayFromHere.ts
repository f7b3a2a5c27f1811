/*
 * Replaces a guidance route by one from where the aircraft is, or from the stand data alone when
 * no aircraft is given. A drawn route that still lies on the field is continued by findNewWay; any
 * other is searched afresh by autoTaxiRoute.
 */
import type { GuidanceRoute } from '@common/app/flightStrip';
import { autoTaxiRoute } from './autoTaxiRoute';
import { buildGuidanceRoute } from './buildGuidanceRoute';
import { findNewWay } from './findNewWay';
import { liesOnField } from './liesOnField';
import { routeStand } from './routeGate';
import { runwayBelow, startsAhead, type TaxiingAircraft } from './startsAhead';
import type { TaxiField } from './taxiField';

/** A route to the same goal from where the aircraft is; null where no taxiway leads there. */
export function wayFromHere(
  field: TaxiField,
  route: GuidanceRoute,
  aircraft: TaxiingAircraft | null,
  /** The last segment of the route that the aircraft was near. */
  segment = 0,
): GuidanceRoute | null {
  if (aircraft && !isOnField(field, aircraft)) return null;
  const { place: stand, sizeCode } = routeStand(field, route);
  // Without an aircraft a drawn route takes the automatic search below as well, and is then no
  // longer marked as drawn.
  if (aircraft && route.isDrawn && liesOnField(field, route)) {
    const way = findNewWay(field, route, segment, aircraft, sizeCode);
    return way && buildGuidanceRoute(field, way.nodeIds, { ...route, ...way });
  }
  const { direction, runway } = route;
  if (!stand || runway === null) return null;
  const way = autoTaxiRoute(field, { direction, stand, runway, sizeCode, aircraft });
  if (!way) return null;
  const { nodeIds, from = null, to = null } = way;
  // The old route is spread first, so the runway, anchors and stand link of the new way win. Nodes
  // 4, 5, 9 would give the anchors 4 and 9.
  return buildGuidanceRoute(field, nodeIds, {
    ...route,
    runway: way.runway,
    isDrawn: false,
    anchorNodeIds: [...nodeIds.slice(0, 1), ...nodeIds.slice(-1)],
    standLink: { from, to },
  });
}

const isOnField = (field: TaxiField, aircraft: TaxiingAircraft): boolean =>
  runwayBelow(field.runways, aircraft) !== null || startsAhead(field, aircraft).length > 0;
