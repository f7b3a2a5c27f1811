import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { TaxiDirection } from '@common/app/flightStrip';
import type { LoadedPlan } from '@common/plan/sharedPlan';
import { routeGate, routeStand } from '../routeGate';
import type { TaxiField } from '../taxiField';
import { useTaxiGuidanceStore } from '../useTaxiGuidanceStore';
import { type TaxiRouteFields, useTaxiRouteStore } from '../useTaxiRouteStore';
import { planTaxiRoute } from './planTaxiRoute';
import { restorePublishedRoute } from './restorePublishedRoute';

/** Shows the way that is published for the chosen stand, and plans the one that the flight plan needs. */
export function followPlanRunway(): void {
  const { graph: field, setSizeCode } = useTaxiRouteStore.getState();
  const { startPosition: start } = useAppStore.getState();
  if (!field || !start) return;
  setSizeCode(routeStand(field, routeGate(start)).sizeCode);
  const { going } = useTaxiGuidanceStore.getState();
  // A flight may end where it began.
  const directions: TaxiDirection[] = [going, going === 'arrival' ? 'departure' : 'arrival'];
  if (!isRouteBegun(useTaxiRouteStore.getState())) restorePublishedRoute(directions);
  const planned = planRunwayAt(field, useFlightPlanStore.getState(), directions);
  if (!planned || !shouldAutoRoute(useTaxiRouteStore.getState(), planned)) return;
  planTaxiRoute(planned.runway, 'auto', planned.direction);
}

interface PlanRunway {
  direction: TaxiDirection;
  runway: string;
}

/** The runway that the flight plan uses at an airport, if it has one of that name. */
export function planRunwayAt(
  { icao, runways }: TaxiField,
  plan: Pick<LoadedPlan, 'departure' | 'arrival'>,
  directions: readonly TaxiDirection[],
): PlanRunway | null {
  for (const direction of directions) {
    const end = plan[direction];
    if (end?.icao.toUpperCase() !== icao || !end.runway) continue;
    const { runway } = end;
    const isThere = runways.some(({ ends }) => ends.some(({ name }) => name === runway));
    return isThere ? { direction, runway } : null;
  }
  return null;
}

export const isRouteDrawn = ({
  networkNodeIds,
  waypoints,
}: Pick<TaxiRouteFields, 'networkNodeIds' | 'waypoints'>): boolean =>
  networkNodeIds.length > 0 || waypoints.length > 0;

/** Also before the first point of a line that the pilot draws by hand to a runway. */
const isRouteBegun = (route: TaxiRouteFields): boolean =>
  isRouteDrawn(route) || (route.mode === 'freehand' && route.selectedRunway !== null);

/** A route that the pilot made is never replaced. */
const shouldAutoRoute = (route: TaxiRouteFields, { direction, runway }: PlanRunway): boolean =>
  !isRouteBegun(route) ||
  (route.source === 'auto' && (route.direction !== direction || route.selectedRunway !== runway));
