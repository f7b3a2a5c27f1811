/*
 * Registers the search for a route and the list of ocean tracks. A route request is checked
 * against its schema before the router sees it. Tracks are refreshed first, and their points are
 * then looked up in the navigation data.
 */
import { autoRouteRequestSchema } from '@common/plan/autoRouteRequestSchema';
import { errorText } from '@common/text/errors';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { z } from 'zod';
import type { OceanicTracks } from './natTracks/oceanicTracks';
import type { AutoRouter } from './router/autoRouter';

interface AutoRouteOperationDeps {
  autoRouter: Pick<AutoRouter, 'autoRoute'>;
  dataManager: Pick<XPlaneDataManager, 'getWaypointNearestById'>;
  oceanicTracks: Pick<OceanicTracks, 'refreshOceanicTracks' | 'resolvedFeed'>;
  logger: Logger;
}

const SEARCH_RADIUS_NM = 1500;

/** The automatic router, and the ocean tracks that it can take. */
export function registerAutoRouteOperations(
  { handle }: Registrar,
  { autoRouter, dataManager, oceanicTracks, logger }: AutoRouteOperationDeps,
): void {
  // The last argument is the answer for a request that the schema refuses.
  handle(
    'flightplan:autoRoute',
    z.tuple([autoRouteRequestSchema]),
    ([request]) => autoRouter.autoRoute(request),
    { answer: null },
  );
  handle('flightplan:oceanicTracks', async () => {
    try {
      // Awaited before the feed is read, so that the answer reflects this refresh.
      await oceanicTracks.refreshOceanicTracks();
      // An identifier can occur in several places, so the point nearest to the given position is
      // taken, within the search radius.
      return oceanicTracks.resolvedFeed((id, { latitude, longitude }) =>
        dataManager.getWaypointNearestById(id, latitude, longitude, SEARCH_RADIUS_NM),
      );
    } catch (error) {
      logger.main.error('Failed to load NAT tracks', error);
      return { messages: [], fetchedAt: null, error: errorText(error) };
    }
  });
}
