/*
 * Passes route requests to the automatic router and supplies the ocean tracks with their points
 * resolved against the navigation data. Both handlers give an answer of a known shape where they
 * can't do the work: null for an incomplete request, and an empty feed with an error text for
 * failed tracks.
 */
import type { AutoRouteRequest } from '@common/plan/autoRoute';
import type { NatTrackFeed } from '@common/plan/natTracks';
import { errorText } from '@common/text/errors';
import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { OceanicTracks } from '@core/navdata/natTracks/oceanicTracks';
import type { AutoRouter } from '@core/navdata/router/autoRouter';
import { hasBothEnds } from './checks';

interface AutoRouteOperationDeps {
  autoRouter: Pick<AutoRouter, 'autoRoute'>;
  dataManager: Pick<XPlaneDataManager, 'getWaypointNearestById'>;
  oceanicTracks: Pick<OceanicTracks, 'refreshOceanicTracks' | 'resolvedFeed'>;
  logger: Logger;
}

const SEARCH_RADIUS_NM = 1500;

/** The automatic router, and the ocean tracks that it can take. */
export function registerAutoRouteOperations(
  registry: OperationRegistry,
  { autoRouter, dataManager, oceanicTracks, logger }: AutoRouteOperationDeps,
): void {
  registry.handle('flightplan:autoRoute', (_context, request) =>
    hasBothEnds<AutoRouteRequest>(request) ? autoRouter.autoRoute(request) : null,
  );
  registry.handle('flightplan:oceanicTracks', async (): Promise<NatTrackFeed> => {
    try {
      // Has to finish first, as the feed is resolved from what the refresh leaves behind.
      await oceanicTracks.refreshOceanicTracks();
      // The position goes along with the identifier because the same name can belong to several
      // waypoints around the world.
      return oceanicTracks.resolvedFeed((id, { latitude, longitude }) =>
        dataManager.getWaypointNearestById(id, latitude, longitude, SEARCH_RADIUS_NM),
      );
    } catch (error) {
      logger.main.error('Failed to load NAT tracks', error);
      return { messages: [], fetchedAt: null, error: errorText(error) };
    }
  });
}
