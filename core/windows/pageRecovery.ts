import type { NativeLabels } from '@common/app/nativeLabels';
import { msSince } from '@common/async/msSince';
import type { Logger } from '@core/logging/logger';
import type { App, BrowserWindow, Dialog, WebContents } from 'electron';

interface RecoveryDeps {
  electron: { app: Pick<App, 'quit'>; dialog: Pick<Dialog, 'showMessageBox'> };
  logger: Logger;
  labels: () => NativeLabels;
  isQuitting: () => boolean;
  now?: () => number;
}

const LOOP_WINDOW_MS = 60_000;

export type PageRecovery = ReturnType<typeof createPageRecovery>;

/** Brings the main window's page back after it crashed or stopped answering. */
export function createPageRecovery({
  electron,
  logger,
  labels,
  isQuitting,
  now = Date.now,
}: RecoveryDeps) {
  let lastCrashAt: number | null = null;
  let isAsking = false;
  /** The page whose process was ended here because it hung. */
  let endedPage: WebContents | null = null;

  async function handleCrash(window: BrowserWindow): Promise<void> {
    if (isQuitting()) return;
    const crashedAt = now();
    const isLoop = lastCrashAt !== null && msSince(lastCrashAt, crashedAt) < LOOP_WINDOW_MS;
    lastCrashAt = crashedAt;
    if (!isLoop) {
      logger.main.warn('Reloading the main window after a renderer crash');
      window.webContents.reload();
      return;
    }
    const { crash } = labels();
    const { response } = await electron.dialog.showMessageBox(window, {
      type: 'error',
      message: crash.title,
      detail: crash.message,
      buttons: [crash.reload, crash.quit],
      defaultId: 0,
      cancelId: 1,
    });
    if (response === 1) electron.app.quit();
    else if (!window.isDestroyed()) window.webContents.reload();
  }

  async function handleUnresponsive(window: BrowserWindow): Promise<void> {
    if (isQuitting() || isAsking || window.isDestroyed()) return;
    const { crash, unresponsive } = labels();
    isAsking = true;
    try {
      const { response } = await electron.dialog.showMessageBox(window, {
        type: 'warning',
        message: unresponsive.title,
        detail: unresponsive.message,
        buttons: [crash.reload, unresponsive.wait, crash.quit],
        defaultId: 1,
        cancelId: 1,
      });
      if (response === 0 && !window.isDestroyed()) reloadHungPage(window.webContents);
      if (response === 2) electron.app.quit();
    } finally {
      isAsking = false;
    }
  }

  function reloadHungPage(page: WebContents): void {
    logger.main.warn('Reloading the main window after it stopped responding');
    endedPage = page;
    // Sooner, the reload would go to the process that is ending, and leave the window empty.
    page.once('render-process-gone', () => page.reload());
    page.forcefullyCrashRenderer();
  }

  return {
    handleCrash,
    handleUnresponsive,
    /** True once for the exit of a page that was ended here; it is not a crash. */
    wasEndedHere(page: WebContents): boolean {
      if (page !== endedPage) return false;
      endedPage = null;
      return true;
    },
  };
}
