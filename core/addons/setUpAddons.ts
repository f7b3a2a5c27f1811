/*
 * Builds the add-on manager: one task queue, one work journal, and one set of locks and backups,
 * which the operations registered here share. Whatever depends on the X-Plane folder is opened for
 * each question with the path of that moment, so a change of folder needs no new set-up. Changes
 * to sceneries run through the same queue as the others, but resync the airports afterwards. The
 * object that is returned only serves launch reports, which it adds scenery packs to.
 */
import { join } from 'node:path';
import { packForAirport } from '@common/addons/packForAirport';
import { withTimeout } from '@common/async/withTimeout';
import type { Foundation } from '@core/foundation';
import { SERVICES } from '@core/http/services';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { DataRefresh } from '@core/navdata/dataRefresh';
import { createTaskQueue, type TaskQueue } from '@core/navdata/loading/taskQueue';
import { outlineFlight } from '@core/sim/launcher/flightOutline';
import type { LaunchReportContext } from '@core/sim/launcher/launchReports';
import { createAddonBackups } from './backups/addonBackups';
import { registerBackupOperations } from './backups/backupOperations';
import { createAddonBrowser } from './browser/addonBrowser';
import { createAddonLocks } from './browser/addonLocks';
import { createAddonUpdates } from './browser/addonUpdates';
import { registerBrowserOperations } from './browser/browserOperations';
import { createFailureReports } from './failureReports';
import { registerGatewayOperations } from './gateway/gatewayOperations';
import { createGatewayScenery } from './gateway/gatewayScenery';
import { registerInstallerOperations } from './installer/installerOperations';
import { setUpInstaller } from './installer/setUpInstaller';
import { createPackContentsThreads } from './scenery/packContentsThreads';
import { createSceneryManager } from './scenery/sceneryManager';
import { registerSceneryOperations } from './scenery/sceneryOperations';
import { createTakeAway } from './takeAway';
import { createWorkJournal } from './workJournal';

type AddonFoundation = Pick<
  Foundation,
  | 'electron'
  | 'userDataFolder'
  | 'startThread'
  | 'registry'
  | 'logger'
  | 'crashReporter'
  | 'fetch'
  | 'http'
  | 'platform'
  | 'appVersion'
>;

interface AddonNeeds {
  dataManager: Pick<XPlaneDataManager, 'getXPlanePath'>;
  dataRefresh: DataRefresh;
}

/**
 * The longest a launch report waits for the scenery analysis.
 */
const SCENERY_ANALYSIS_TIMEOUT_MS = 5000;
/**
 * For one scenery of the gateway: three minutes, and 512 MiB or 536,870,912 bytes.
 */
const GATEWAY_LIMITS = { timeoutMs: 180_000, maxBytes: 512 * 1024 * 1024 };

/** What is installed beside X-Plane's own: aircraft, sceneries, plugins, and how more gets there. */
export function setUpAddons(foundation: AddonFoundation, { dataManager, dataRefresh }: AddonNeeds) {
  const { userDataFolder, registry, logger, fetch, http, startThread } = foundation;
  // Called without its object from here on, so it can't rely on `this`.
  const { getXPlanePath } = dataManager;
  const failureReports = createFailureReports({ ...foundation, dataManager });
  const locks = createAddonLocks(userDataFolder, logger);
  const updates = createAddonUpdates(fetch);
  // One for all: deleting an add-on while a new version takes its place would leave half of each.
  const inTurn = createTaskQueue();
  /** Packs that are switched, moved or deleted bring other airports to the map. */
  const inTurnWithAirports: TaskQueue = (change) =>
    inTurn(change).finally(() => void dataRefresh.resyncAirports());
  // There must be one journal for this file. Each save writes all notes that the journal holds in
  // memory, so a second journal on the same path would overwrite the notes of the first.
  const journal = createWorkJournal(join(userDataFolder, 'addon-work.json'), logger);
  // Needs the X-Plane folder because what is taken away is first renamed into a folder right below
  // it. That only works on the same volume; otherwise the place beside the removed folder is used.
  const takeAwayFor = (xplanePath: string) => createTakeAway(journal, xplanePath);
  const backups = createAddonBackups(userDataFolder, logger);
  const createInstaller = setUpInstaller(foundation, {
    journal,
    backups,
    locks,
    inTurn,
    dataRefresh,
  });
  // Made once and handed to each scenery manager, since managers are created again and again.
  const readPackFolders = createPackContentsThreads(startThread('packContentsWorker.js'));

  /** The pilot can choose another X-Plane folder at any time, so each question opens its own. */
  const forXPlaneFolder =
    <Service>(open: (xplanePath: string) => Service) =>
    (): Service | null => {
      // Read when the service is asked for, not when it is registered. Without an X-Plane folder
      // the answer is null, which callers have to expect.
      const xplanePath = getXPlanePath();
      return xplanePath === null ? null : open(xplanePath);
    };
  // Takes a path rather than asking for it, so that the gateway below can open its scenery
  // manager, installer and the rest for one and the same folder. The queue given here resyncs the
  // airports once a change has settled, even one that failed, and the change doesn't wait for
  // that.
  const openSceneryOf = (xplanePath: string) =>
    createSceneryManager({
      xplanePath,
      takeAway: takeAwayFor(xplanePath),
      inTurn: inTurnWithAirports,
      readPackFolders,
      logger,
    });
  const openScenery = forXPlaneFolder(openSceneryOf);

  const deps = { failureReports, getXPlanePath, logger };
  registerInstallerOperations(registry, { ...foundation, ...deps, dataManager, createInstaller });
  // Gets the plain queue: its work keeps its turn with installs and removals, but brings no resync
  // of the airports.
  registerBackupOperations(registry, { ...deps, backups, takeAwayFor, inTurn });
  registerSceneryOperations(registry, { ...deps, openScenery });
  registerBrowserOperations(registry, {
    ...deps,
    locks,
    updates,
    openBrowser: forXPlaneFolder((xplanePath) =>
      createAddonBrowser({
        xplanePath,
        locks,
        takeAway: takeAwayFor(xplanePath),
        inTurn,
      }),
    ),
  });
  registerGatewayOperations(registry, {
    ...deps,
    openGateway: forXPlaneFolder((xplanePath) =>
      createGatewayScenery({
        xplanePath,
        sceneryManager: openSceneryOf(xplanePath),
        installer: createInstaller(xplanePath),
        takeAway: takeAwayFor(xplanePath),
        // Goes through the proxy fetch with limits of its own, as a scenery is a whole archive and
        // not a short answer.
        fetchScenery: (sceneryId) =>
          http.proxyFetch(`${SERVICES.sceneryGateway}/apiv1/scenery/${sceneryId}`, GATEWAY_LIMITS),
        logger,
      }),
    ),
  });

  return {
    /** Adds which scenery packs hold the start airport. Never rejects. */
    async addSceneryPackContext(
      context: LaunchReportContext,
      flight: unknown,
    ): Promise<LaunchReportContext> {
      // Covers reading the flight as well as the analysis: a launch report must go out even where
      // either throws, then with the context it came with.
      try {
        const { airport } = outlineFlight(flight);
        // Without a start airport nothing is opened. Both that and a missing X-Plane folder leave
        // the context as it is.
        const scenery = airport && openScenery();
        if (!scenery) return context;
        const packs = await withTimeout(
          scenery.analyze(),
          SCENERY_ANALYSIS_TIMEOUT_MS,
          'The scenery analysis',
        );
        if (!packs.ok) return context;
        // An airport that no pack holds is a result too: winner null and count 0. A context
        // without `xplanePacks` means instead that nothing could be found out.
        const xplanePacks = packForAirport(packs.value, airport) ?? { winner: null, count: 0 };
        return { ...context, xplanePacks };
      } catch (error) {
        logger.launcher.warn('Could not read the scenery packs for a launch report', error);
        return context;
      }
    },
  };
}
