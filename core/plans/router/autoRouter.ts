import type { AutoRouteRequest, AutoRouteResult } from '@common/plan/autoRoute';
import { errorText } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';
import type { CacheDatabase } from '@core/navdata/cache/cacheDatabase';
import type { OceanicTracks } from '../natTracks/oceanicTracks';
import { toAutoRouteInput } from './autoRouteInput';
import { createDataGeneration, type RouteDataSource } from './routeDataSource';
import { createRouterThread, type RouterThreadDeps } from './routerThread';
import { type AutoRouteSearch, createRouteSearch } from './runAutoRoute';

interface AutoRouterDeps extends Pick<RouterThreadDeps, 'startWorker'> {
  /** Must be open. */
  cache: Pick<CacheDatabase, 'getDb' | 'getDbPath'>;
  /** Reads the same data in this thread. */
  dataManager: RouteDataSource;
  oceanicTracks: Pick<OceanicTracks, 'refreshForRoute' | 'tracksForRouting'>;
  logger: Logger;
}

export type AutoRouter = ReturnType<typeof createAutoRouter>;

/** Finds airway routes between two airports, in a thread of its own as long as that works. */
export function createAutoRouter({
  cache,
  dataManager,
  oceanicTracks,
  logger,
  startWorker,
}: AutoRouterDeps) {
  const thread = createRouterThread({ startWorker, databasePath: cache.getDbPath() });
  const searchHere = createRouteSearch(dataManager);
  const dataGeneration = createDataGeneration(cache.getDb());

  async function search(wanted: AutoRouteSearch) {
    const startedAt = performance.now();
    try {
      return { ...(await thread.runAutoRouteInWorker(wanted)), place: 'worker' };
    } catch (error) {
      const elapsedMs = Math.round(performance.now() - startedAt);
      logger.main.warn(
        `Auto route worker failed after ${elapsedMs}ms, routing in-process: ${errorText(error)}`,
      );
      return { ...searchHere(wanted), place: 'in-process' };
    }
  }

  async function findRoute(request: AutoRouteRequest): Promise<AutoRouteResult | null> {
    await oceanicTracks.refreshForRoute(request);
    const startedAt = performance.now();
    const input = toAutoRouteInput(request);
    const { result, trace, place } = await search({
      input,
      tracks: oceanicTracks.tracksForRouting(input.track),
      generation: dataGeneration(),
    });
    for (const line of trace) logger.main.debug(`Auto route pass ${line}`);
    const { departure, arrival } = request;
    const elapsedMs = Math.round(performance.now() - startedAt);
    logger.main.info(
      `Auto route ${departure.icao}-${arrival.icao}: ${result ? 'found' : 'none'} in ${elapsedMs}ms (${place})`,
    );
    return result;
  }

  return {
    /** Null when there is no route, or when the search failed. */
    async autoRoute(request: AutoRouteRequest): Promise<AutoRouteResult | null> {
      try {
        return await findRoute(request);
      } catch (error) {
        logger.main.error('Auto route failed', error);
        return null;
      }
    },
    stop: thread.stopAutoRouteWorker,
  };
}
