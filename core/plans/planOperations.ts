import type { AirportProcedures } from '@common/nav/procedures';
import { fmsPlanSchema } from '@common/plan/fmsPlanSchema';
import { routeRequestSchema } from '@common/plan/routeRequestSchema';
import { airportIdent } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import type { RouteService } from './routes/routeService';

interface PlanOperationDeps {
  getAirportProcedures: (icao: string) => Promise<AirportProcedures | null>;
  routes: RouteService;
  logger: Logger;
}

const NOTHING = { answer: null };

/** What a plan is made of: the procedures of its airports, and its route. */
export function registerPlanOperations(
  { handle }: Registrar,
  { getAirportProcedures, routes, logger }: PlanOperationDeps,
): void {
  handle(
    'nav:getAirportProcedures',
    z.tuple([airportIdent]),
    async ([icao]) => {
      const procedures = await getAirportProcedures(icao);
      if (procedures) {
        const { sids, stars, approaches } = procedures;
        logger.main.info(
          `[User] Loaded procedures for ${procedures.icao}: ${sids.length} SIDs, ${stars.length} STARs, ${approaches.length} approaches`,
        );
      }
      return procedures;
    },
    NOTHING,
  );

  handle(
    'flightplan:resolveRoute',
    z.tuple([routeRequestSchema]),
    async ([request]) => {
      try {
        return await routes.resolve(request);
      } catch (error) {
        logger.main.error('Failed to resolve route', error);
        return null;
      }
    },
    NOTHING,
  );
  handle(
    'flightplan:enrich',
    z.tuple([fmsPlanSchema]),
    ([plan]) => {
      try {
        return routes.enrich(plan);
      } catch (error) {
        logger.main.error('Failed to enrich flight plan', error);
        return null;
      }
    },
    NOTHING,
  );
}
