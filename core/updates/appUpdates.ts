/*
 * Ties the updates to this installation. createFeedOpener first settles whether the program can
 * replace itself. Its result, a function or null, goes into createUpdates and also decides the
 * install kind told to analytics and whether the automatic updater starts. Nothing is checked
 * until start is called, and start does nothing in a build that isn't packaged.
 */
import { join } from 'node:path';
import { errorText } from '@common/text/errors';
import type { AppAnalytics } from '@core/analytics/appAnalytics';
import type { OperationRegistry } from '@core/bridge/registry';
import type { Fetch } from '@core/http/outsideFetch';
import type { ProxyFetch } from '@core/http/proxyFetch';
import { SERVICES } from '@core/http/services';
import type { Logger } from '@core/logging/logger';
import type { MainWindow } from '@core/windows/mainWindow';
import type { App } from 'electron';
import { detectInstallKind } from './installKind';
import { findProgram } from './packages/program';
import { UPDATE_PUBLIC_KEY } from './packages/settings';
import { createUpdateManager } from './packages/updateManager';
import { createUpdates, type Updates, type UpdatesDeps } from './updates';

interface AppUpdatesDeps {
  electron: { app: Pick<App, 'isPackaged' | 'getVersion' | 'quit' | 'on'> };
  platform: NodeJS.Platform;
  userDataFolder: string;
  analytics: Pick<AppAnalytics, 'track' | 'setExtraProperties'>;
  mainWindow: Pick<MainWindow, 'requestAttention'>;
  broadcast: OperationRegistry['broadcast'];
  proxyFetch: ProxyFetch;
  fetch: Fetch;
  logger: Logger;
  /** The built script that puts a new version in place. */
  replaceScript: string;
}

const FIRST_CHECK_AFTER_MS = 5000;

/** The updates of this installation. */
export function createAppUpdates(deps: AppUpdatesDeps): Updates & { start(): void } {
  const { platform, userDataFolder, analytics, mainWindow, broadcast } = deps;
  const { app } = deps.electron;
  // Settled once for the whole run. In a packaged build this may try out a write in the program's
  // folder, so it is more than a look at settings.
  const openFeed = createFeedOpener(deps);
  const updates = createUpdates({
    ...deps,
    installedVersion: app.getVersion(),
    architecture: process.arch,
    address: SERVICES.downloads,
    openFeed,
    choiceFile: join(userDataFolder, 'update-channel.json'),
    onStatus: (status) => broadcast('app:updateStatus', status),
    requestAttention: mainWindow.requestAttention,
    // Called on app, because a bare app.quit would lose its this.
    quit: () => app.quit(),
  });
  const { isPackaged } = app;
  const { execPath, env } = process;
  const isManaged = openFeed !== null;
  const installKind = detectInstallKind({ isPackaged, isManaged, platform, execPath, env });
  // Passed as a function so that usageProperties can be asked again later, while the install kind
  // stays what was found above.
  analytics.setExtraProperties(() => ({
    install_kind: installKind,
    ...updates.usageProperties(),
  }));

  return {
    ...updates,

    /** Development builds look for updates only when they are asked to. */
    start(): void {
      if (!isPackaged) return;
      // Electron emits this once the windows are closed and the program is about to end, so a
      // ready update is also applied when the pilot simply quits.
      app.on('will-quit', updates.applyReadyUpdateOnExit);
      setTimeout(() => {
        // Only the automatic updater needs a program that can replace itself; the check after it
        // runs either way.
        if (isManaged) updates.startAutoUpdater();
        void updates.checkForUpdatesNow();
      }, FIRST_CHECK_AFTER_MS);
    },
  };
}

/** Null where the program can't replace itself. */
function createFeedOpener({
  electron: { app },
  platform,
  userDataFolder,
  fetch,
  logger,
  replaceScript,
}: AppUpdatesDeps): UpdatesDeps['openFeed'] {
  // Has to come before findProgram, which would otherwise try out a write beside the Electron of a
  // development build.
  if (!app.isPackaged) return null;
  try {
    // Thrown for the catch below, so that a missing key ends just like a folder that can't be
    // written: the reason is logged and the answer is null.
    if (UPDATE_PUBLIC_KEY === '') throw new Error('this build has no key to check packages with');
    // Built before the function is returned, so that findProgram throws inside this try and not
    // later, when a feed is opened. Every feed opened afterwards uses this same object.
    const manager = {
      address: `${SERVICES.downloads}/updates`,
      program: findProgram(process.execPath, platform),
      installedVersion: app.getVersion(),
      publicKey: UPDATE_PUBLIC_KEY,
      folder: join(userDataFolder, 'updates'),
      replaceScript,
      fetch,
      logger,
    };
    return (feed) => createUpdateManager(feed, manager);
  } catch (error) {
    logger.main.info(`Updates by download notice: ${errorText(error)}`);
    return null;
  }
}
