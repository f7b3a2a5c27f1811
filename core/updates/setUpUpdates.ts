/*
 * Ties the updates of this installation to the running program. It first tries to get a feed
 * opener, and whether that is null decides if the program counts as able to replace itself. Then
 * it creates the updates object, hands its state to analytics and its operations to the registry.
 * In a packaged build it also plans the first look and the install on exit.
 */
import { join } from 'node:path';
import { errorText } from '@common/text/errors';
import type { Foundation } from '@core/foundation';
import { SERVICES } from '@core/http/services';
import type { MainWindow } from '@core/windows/mainWindow';
import { detectInstallKind } from './installKind';
import { findProgram, startFileOf } from './packages/program';
import { holdProgram } from './packages/programLock';
import { UPDATE_PUBLIC_KEY } from './packages/settings';
import { createUpdateManager } from './packages/updateManager';
import { registerUpdateOperations } from './updateOperations';
import { createUpdates, type Updates, type UpdatesDeps } from './updates';

/**
 * Counted from the moment Electron is ready, not from the call of `setUpUpdates`.
 */
const FIRST_CHECK_AFTER_MS = 5000;

/** New versions of this installation. Development builds look for them only when asked to. */
export function setUpUpdates(
  foundation: Foundation,
  { mainWindow }: { mainWindow: Pick<MainWindow, 'isCaller' | 'requestAttention'> },
): Updates {
  const { electron, platform, appVersion, userDataFolder, registry, analytics } = foundation;
  const { app } = electron;
  const { isPackaged } = app;
  const { execPath, env } = process;
  const openFeed = createFeedOpener(foundation);
  const isManaged = openFeed !== null;
  const updates = createUpdates({
    ...foundation,
    installedVersion: appVersion,
    architecture: process.arch,
    address: SERVICES.downloads,
    openFeed,
    choiceFile: join(userDataFolder, 'update-channel.json'),
    onStatus: (status) => registry.broadcast('app:updateStatus', status),
    requestAttention: mainWindow.requestAttention,
    quit: () => app.quit(),
  });
  const installKind = detectInstallKind({ isPackaged, isManaged, platform, execPath, env });
  // Passed as a function, so `usageProperties` is read when it is called and not fixed at this
  // point.
  analytics.setExtraProperties(() => ({
    install_kind: installKind,
    ...updates.usageProperties(),
  }));
  registerUpdateOperations(registry, { updates, mainWindow });

  if (isPackaged) {
    // The process that puts the new version in place waits for this one to end, so it is started
    // only when the program is on its way out.
    app.on('will-quit', updates.applyReadyUpdateOnExit);
    void app.whenReady().then(() => setTimeout(lookByItself, FIRST_CHECK_AFTER_MS));
  }
  function lookByItself(): void {
    // Without a feed opener there is nothing to start; the check alone still learns of a newer
    // version.
    if (isManaged) updates.startAutoUpdater();
    void updates.checkForUpdatesNow();
  }
  return updates;
}

/** Null where the program can't replace itself. */
function createFeedOpener({
  electron: { app },
  platform,
  appVersion,
  userDataFolder,
  fetch,
  logger,
}: Foundation): UpdatesDeps['openFeed'] {
  if (!app.isPackaged) return null;
  try {
    // Whatever is thrown in this block ends in the catch below: the program still starts, but
    // without updates by download.
    if (UPDATE_PUBLIC_KEY === '') throw new Error('this build has no key to check packages with');
    // `holdProgram` and, through the manager, the replacing process must get this same path.
    const lockFile = join(userDataFolder, 'program-lock');
    if (!holdProgram(lockFile)) {
      // The files are others now, and may have other names.
      const args = process.argv.slice(1);
      app.relaunch({ execPath: startFileOf(process.execPath, platform), args });
      app.exit();
    }
    const manager = {
      address: `${SERVICES.downloads}/updates`,
      program: findProgram(process.execPath, platform),
      installedVersion: appVersion,
      publicKey: UPDATE_PUBLIC_KEY,
      folder: join(userDataFolder, 'updates'),
      replaceScript: join(import.meta.dirname, 'replaceProgramWorker.js'),
      lockFile,
      switches: process.argv.slice(1).filter(isLastingSwitch),
      fetch,
      logger,
    };
    // The managers of all channels share one download folder, so a check on one clears what
    // another has left there.
    return (feed) => createUpdateManager(feed, manager);
  } catch (error) {
    logger.main.info(`Updates by download notice: ${errorText(error)}`);
    return null;
  }
}

/** Links and files were opened by now, and a cache needs clearing only once. */
const isLastingSwitch = (arg: string) => arg.startsWith('-') && arg !== '--reset-cache';
