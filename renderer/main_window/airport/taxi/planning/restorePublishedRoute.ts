/*
 * Looks up the guidance route that belongs to the chosen stand and loads it into the planner, or
 * plans anew to its runway when it doesn't lie on the loaded field.
 */
import { useAppStore } from '@app/stores/useAppStore';
import type { TaxiDirection } from '@common/app/flightStrip';
import { liesOnField } from '../liesOnField';
import { isRouteGate } from '../routeGate';
import { useTaxiGuidanceStore } from '../useTaxiGuidanceStore';
import { useTaxiRouteStore } from '../useTaxiRouteStore';
import { planTaxiRoute } from './planTaxiRoute';

/** Brings the first route back to the planner that guides the pilot to or from the chosen stand. */
export function restorePublishedRoute(directions: readonly TaxiDirection[]): void {
  const { startPosition: start } = useAppStore.getState();
  const { graph: field, restoreRoute } = useTaxiRouteStore.getState();
  const guidance = useTaxiGuidanceStore.getState();
  // The order of the directions decides: with routes both ways for this stand, the first one
  // listed wins.
  const published = directions
    .map((direction) => guidance[direction])
    .find((route) => route && start && isRouteGate(route, start));
  if (!published || !field) return;
  const { runway, source, direction } = published;
  // A route that doesn't fit the field and has no runway is left alone, as there is nothing to
  // plan towards.
  if (liesOnField(field, published)) restoreRoute(published);
  else if (runway) planTaxiRoute(runway, source, direction);
}
