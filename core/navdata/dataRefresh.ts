import { isDeepStrictEqual } from 'node:util';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from './dataManager';
import { detectNavDataSources } from './sources/navDataSources';

interface RefreshDeps {
  dataManager: Pick<
    XPlaneDataManager,
    'getXPlanePath' | 'countCustomAirports' | 'loadsOf' | 'loadAll' | 'getDataSources'
  >;
  registry: Pick<Registrar, 'broadcast'>;
  logger: Logger;
}

export type DataRefresh = ReturnType<typeof createDataRefresh>;

const NOT_SYNCED = { synced: false, count: 0, diff: 0 };

/** Follows what changes in the X-Plane folder while the program runs. What fails is logged. */
export function createDataRefresh({ dataManager, registry, logger }: RefreshDeps) {
  /** What is still valid is not read again. */
  async function reloadChangedData(): Promise<void> {
    try {
      await dataManager.loadAll();
      registry.broadcast('airports-updated');
    } catch (error) {
      logger.main.error('Could not load the new navigation data', error);
    }
  }

  return {
    /** After new navigation data. */
    reloadChangedData,

    /** After changes of scenery packs, their order and switches included. */
    async resyncAirports() {
      const folder = dataManager.getXPlanePath();
      if (!folder) return NOT_SYNCED;
      try {
        const before = dataManager.countCustomAirports();
        const { breakdown, fromCache } = await dataManager.loadsOf(folder).syncAirports();
        // An airport that was there already can have other stands now.
        if (!fromCache) registry.broadcast('airports-updated');
        // Pilots also put other navigation data there by hand.
        const known = dataManager.getDataSources();
        if (known && !isDeepStrictEqual(known, detectNavDataSources(folder))) {
          await reloadChangedData();
        }
        const count = breakdown.customScenery;
        return { synced: true, count, diff: count - before };
      } catch (error) {
        logger.main.error('Custom scenery resync failed', error);
        return NOT_SYNCED;
      }
    },
  };
}
