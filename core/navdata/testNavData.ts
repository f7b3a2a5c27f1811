/*
 * Puts the navigation data back end together for tests, with a test logger, a test registry and a
 * test Electron object in place of the application's own. The X-Plane path is written to the
 * configuration first, because the set-up receives that configuration. The caller gets the result
 * of the set-up along with the means to call operations and look at events.
 */
import { existsSync, rmSync } from 'node:fs';
import type { LoadingProgress } from '@common/app/loading';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { createConfigStore } from '@core/config/configStore';
import type { Foundation } from '@core/foundation';
import { createCrashReporter } from '@core/logging/crashReporter';
import { createTestLogger } from '@core/logging/testLogger';
import { createTestElectron } from '@core/windows/testElectron';
import { startSourceWorker } from '../../dev/source/startSourceWorker';
import { validateXPlanePath } from './installations/validateXPlanePath';
import { NO_FAA_PROCEDURES } from './procedures/testFaaProcedures';
import { setUpNavdata } from './setUpNavdata';

interface StartOptions {
  userDataFolder: string;
  xplanePath: string;
  onProgress?: (progress: LoadingProgress) => void;
}

export type TestNavData = Awaited<ReturnType<typeof startNavData>>;

/** The part of the back end that reads and answers navigation data, threads included. */
export async function startNavData({ userDataFolder, xplanePath, onProgress }: StartOptions) {
  const logger = createTestLogger();
  const config = createConfigStore({ folder: userDataFolder, logger, validateXPlanePath });
  const { errors } = config.writeXPlanePath(xplanePath);
  // Stops at a rejected path with the reasons in the message, before any thread is started.
  if (errors.length > 0) throw new Error(errors.join(', '));

  const { registry, call, events } = createTestRegistry(logger);
  // Passes each broadcast on to the test registry and then hands loading progress to the caller.
  // It replaces the method only in the copy of the registry given to the set-up, so a broadcast on
  // the original object doesn't reach `onProgress`.
  const broadcast: Foundation['registry']['broadcast'] = (name, ...payload) => {
    registry.broadcast(name, ...payload);
    // The bridge table types this payload.
    if (name === 'loading-progress') onProgress?.(payload[0] as LoadingProgress);
  };
  const { electron } = createTestElectron();
  const window = new electron.BrowserWindow({ title: 'Corvane' });
  const navdata = await setUpNavdata(
    {
      electron: Object.assign(electron, {
        session: { defaultSession: { clearCache: async () => undefined } },
      }),
      userDataFolder,
      cliFlags: { help: false, version: false, resetCache: false, xpArgs: [] },
      isQuitting: () => false,
      logger,
      crashReporter: createCrashReporter(),
      config,
      registry: { ...registry, broadcast },
      // Whatever the outer call is given, the loading worker is started from its TypeScript
      // source.
      startThread: () => (options) =>
        startSourceWorker('core/navdata/loading/loadingWorker.ts', options),
    },
    {
      mainWindow: { current: () => window, showInstallation: () => undefined },
      faaProcedures: NO_FAA_PROCEDURES,
    },
  );
  if (!navdata) throw new Error('The database could not be opened');
  return { ...navdata, call, events, config, logger };
}

/** A loading thread that ends clears files of its own away, which can cut the removal short. */
export function removeUserData(folder: string): void {
  // With `force`, a path that has vanished in the meantime is no error. The loop ends only once
  // the folder is gone.
  while (existsSync(folder)) rmSync(folder, { recursive: true, force: true });
}
