/*
 * Turns a route request into a plan with its lookup results and adds the enriched form of that
 * plan. Plans built from a route text and plans handed in ready-made pass through the same
 * enriching step.
 */
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { FmsPlan } from '@common/plan/fmsPlan';
import type { RouteRequest, RouteResolution } from '@common/plan/routeResolution';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { FaaProcedures } from '@core/navdata/procedures/faaProcedures';
import type { OceanicTracks } from '../natTracks/oceanicTracks';
import { enrichFlightPlan } from './enrichFlightPlan';
import { resolveRoute } from './resolveRoute';

interface RouteServiceDeps {
  dataManager: XPlaneDataManager;
  faaProcedures: FaaProcedures;
  oceanicTracks: OceanicTracks;
}

export type RouteService = ReturnType<typeof createRouteService>;

/** Looks up routes and plans in the navigation data that are loaded. */
export function createRouteService({
  dataManager,
  faaProcedures,
  oceanicTracks,
}: RouteServiceDeps) {
  // Asked anew at each use, so the cycle is that of the data sources at that moment. It is null
  // when there are none.
  const ourCycle = () => dataManager.getDataSources()?.global.cycle ?? null;
  const enrich = (plan: FmsPlan): EnrichedFlightPlan =>
    enrichFlightPlan(plan, ourCycle(), dataManager);

  return {
    enrich,
    async resolve(request: RouteRequest): Promise<RouteResolution> {
      // Has to finish first: resolveRoute is synchronous and reads the tracks as they stand. A
      // rejection here ends resolve without a result.
      await oceanicTracks.refreshForRoute(request);
      const resolution = resolveRoute(request, ourCycle(), {
        queries: dataManager,
        faaProcedures,
        oceanicTracks,
        getAirportElevation: dataManager.getAirportElevation,
      });
      return { ...resolution, enriched: enrich(resolution.plan) };
    },
  };
}
