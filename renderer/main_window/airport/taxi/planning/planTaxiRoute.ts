import { trackEvent } from '@app/analytics/trackEvent';
import { useAppStore } from '@app/stores/useAppStore';
import type { TaxiDirection } from '@common/app/flightStrip';
import { autoTaxiRoute } from '../autoTaxiRoute';
import { type TaxiRouteSource, useTaxiRouteStore } from '../useTaxiRouteStore';
import { aircraftOnItsWay } from './aircraftOnItsWay';

/** Leads the route between the chosen stand and a runway end; false where no taxiway does. */
export function planTaxiRoute(
  runway: string,
  source: TaxiRouteSource,
  direction: TaxiDirection,
): boolean {
  const planner = useTaxiRouteStore.getState();
  const { startPosition: start, selectedAirportData: airport } = useAppStore.getState();
  if (!planner.graph || !start || !airport) return false;
  if (direction !== planner.direction) planner.setDirection(direction);
  const aircraft = aircraftOnItsWay(start, airport);
  const { graph, sizeCode } = planner;
  const clearance = { direction, stand: start, runway, sizeCode, aircraft };
  const route = autoTaxiRoute(graph, airport, clearance);
  if (route) planner.setAutoRoute(route, runway, source);
  else {
    planner.setUnreachable(runway, source);
    trackEvent('taxi_route_auto_failed', {});
  }
  return route !== null;
}
