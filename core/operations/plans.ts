/*
 * Looks up the procedures of an airport, resolves a route between two ends and enriches a finished
 * plan. The procedure lookup and the route service are built once from the same dependencies and
 * serve every call. Input that cannot be used gives null in all three handlers; failures of the
 * route service are logged and give null too.
 */
import { isPlainObject } from '@common/collections/isPlainObject';
import type { FmsPlan } from '@common/plan/fmsPlan';
import type { RouteRequest } from '@common/plan/routeResolution';
import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { OceanicTracks } from '@core/navdata/natTracks/oceanicTracks';
import { createAirportProcedures } from '@core/navdata/procedures/airportProcedures';
import type { FaaProcedures } from '@core/navdata/procedures/faaProcedures';
import { createRouteService } from '@core/navdata/routes/routeService';
import { hasBothEnds, isValidIcao } from './checks';

interface PlanOperationDeps {
  dataManager: XPlaneDataManager;
  faaProcedures: FaaProcedures;
  logger: Logger;
  oceanicTracks: OceanicTracks;
}

/** What a plan is made of: the procedures of its airports, and its route. */
export function registerPlanOperations(registry: OperationRegistry, deps: PlanOperationDeps): void {
  const { logger } = deps;
  const getAirportProcedures = createAirportProcedures(deps);
  const routes = createRouteService(deps);

  registry.handle('nav:getAirportProcedures', async (_context, icao) => {
    if (!isValidIcao(icao)) return null;
    // There is no catch here, so a failing lookup rejects to the caller, unlike the two route
    // handlers below. A lookup that finds nothing is returned as it is and leaves no line in the
    // log.
    const procedures = await getAirportProcedures(icao.toUpperCase());
    if (procedures) {
      const { sids, stars, approaches } = procedures;
      logger.main.info(
        `[User] Loaded procedures for ${procedures.icao}: ${sids.length} SIDs, ${stars.length} STARs, ${approaches.length} approaches`,
      );
    }
    return procedures;
  });

  registry.handle('flightplan:resolveRoute', async (_context, request) => {
    // A request without both ends gives null without a log line, since it is turned away before
    // the try.
    if (!hasBothEnds<RouteRequest>(request)) return null;
    try {
      // Awaited here so that a rejection reaches the catch; returned bare, it would pass the catch
      // by.
      return await routes.resolve(request);
    } catch (error) {
      logger.main.error('Failed to resolve route', error);
      return null;
    }
  });
  registry.handle('flightplan:enrich', (_context, plan) => {
    try {
      // Thrown inside the try on purpose: a value that is no plan then takes the same way out as a
      // failing enrich, one log line and null.
      if (!isPlan(plan)) throw new Error('Not a flight plan');
      return routes.enrich(plan);
    } catch (error) {
      logger.main.error('Failed to enrich flight plan', error);
      return null;
    }
  });
}

/**
 * A plan with no waypoints passes, as every holds for an empty list. Of each waypoint only its
 * being an object is checked, not its fields.
 */
const isPlan = (plan: unknown): plan is FmsPlan =>
  isPlainObject(plan) && Array.isArray(plan.waypoints) && plan.waypoints.every(isPlainObject);
