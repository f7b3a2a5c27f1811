/*
 * Searches for a taxi route between the chosen stand and a runway end and stores the outcome in
 * the planner. The stand's size code and, where it counts, the position of the own aircraft go
 * into the search. A failed search is recorded too, with its runway and source, so a result of
 * false can still come with a changed store.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import type { OwnshipPosition } from '@app/stores/ownshipPosition';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import type { TaxiDirection } from '@common/app/flightStrip';
import { aircraftOnGround } from '../aircraftOnGround';
import { autoTaxiRoute } from '../autoTaxiRoute';
import { isAtStand } from '../isAtStand';
import { isRouteGate, routeGate, routeStand } from '../routeGate';
import type { TaxiField } from '../taxiField';
import { useTaxiGuidanceStore } from '../useTaxiGuidanceStore';
import { type TaxiRouteSource, useTaxiRouteStore } from '../useTaxiRouteStore';

/** Leads the route between the chosen stand and a runway end; false where no taxiway does. */
export function planTaxiRoute(
  runway: string,
  source: TaxiRouteSource,
  direction: TaxiDirection,
): boolean {
  const planner = useTaxiRouteStore.getState();
  const { startPosition: start } = useAppStore.getState();
  const { graph: field } = planner;
  if (!field || !start) return false;
  // The planner is a snapshot: its direction stays the old one after this call, while its actions
  // go on writing to the live store.
  if (direction !== planner.direction) planner.setDirection(direction);
  const aircraft = aircraftUnderWay(field, start, direction);
  const { sizeCode } = routeStand(field, routeGate(start));
  const route = autoTaxiRoute(field, { direction, stand: start, runway, sizeCode, aircraft });
  if (route) planner.setAutoRoute(route, route.runway, source);
  else {
    planner.setUnreachable(runway, source);
    trackEvent('taxi_route_auto_failed', {});
  }
  return route !== null;
}

/** The own aircraft, where it is on its way in, or out from this stand. */
function aircraftUnderWay(
  field: TaxiField,
  start: StartPosition,
  direction: TaxiDirection,
): OwnshipPosition | null {
  const { going, departure } = useTaxiGuidanceStore.getState();
  const aircraft = aircraftOnGround();
  if (!aircraft || going !== direction || isAtStand(field, aircraft)) return null;
  // A departure takes the aircraft into account only if the published route leaves from the chosen
  // stand. With one published from B 4 and B 5 chosen, the result is null.
  const isFromHere = departure !== null && isRouteGate(departure, start);
  return direction === 'arrival' || isFromHere ? aircraft : null;
}
