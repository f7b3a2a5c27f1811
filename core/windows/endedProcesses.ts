/*
 * Listens for the end of page and helper processes and sorts them: expected ends are dropped, a
 * killed page gives a warning, and the rest goes to the crash reporter with a fingerprint. A page
 * that passes the first filter is also handed to recovery if it is the main window's.
 */
import type { CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import type { MainWindow } from '@core/windows/mainWindow';
import type { PageRecovery } from '@core/windows/pageRecovery';
import type { App, WebContents } from 'electron';

interface EndedProcessDeps {
  electron: { app: Pick<App, 'on'> };
  logger: Logger;
  crashReporter: Pick<CrashReporter, 'withDetails'>;
  mainWindow: Pick<MainWindow, 'current'>;
  recovery: Pick<PageRecovery, 'handleCrash' | 'wasEndedHere'>;
  isQuitting: () => boolean;
}

/** Reports pages and helper processes that end by themselves, and brings the main page back. */
export function watchEndedProcesses({
  electron: { app },
  logger,
  crashReporter,
  mainWindow,
  recovery,
  isQuitting,
}: EndedProcessDeps): void {
  app.on('render-process-gone', (_event, page, { reason, exitCode }) => {
    // Ends that the program caused itself must be dropped here, before recovery, or a page ended
    // on purpose would be brought back.
    if (recovery.wasEndedHere(page) || reason === 'clean-exit' || isQuitting()) return;
    if (reason === 'killed') {
      logger.warn(`Renderer process killed, exitCode=${exitCode}`);
    } else {
      const url = addressOf(page);
      report('Renderer process gone', ['render-process-gone', reason], { reason, exitCode, url });
    }
    // Reached after a kill as well as after a crash, so a killed main page is recovered too.
    const window = mainWindow.current();
    if (window?.webContents === page) void recovery.handleCrash(window);
  });

  app.on('child-process-gone', (_event, { type, reason, exitCode, serviceName, name }) => {
    if (['clean-exit', 'killed'].includes(reason) || isQuitting()) return;
    report('Electron child process gone', ['child-process-gone', type, reason, serviceName], {
      type,
      reason,
      exitCode,
      service: serviceName,
      name,
    });
  });

  function report(
    message: string,
    fingerprint: (string | undefined)[],
    details: Record<string, string | number | undefined>,
  ): void {
    // Compared with undefined, so that an exitCode of 0 is still reported.
    const known = Object.entries(details).filter(([, value]) => value !== undefined);
    const text = known.map(([key, value]) => `${key}=${value}`).join(', ');
    // The error is logged inside the callback, so that it goes out with this fingerprint. Neither
    // exitCode nor url is part of it, and crashes that differ just there share one.
    crashReporter.withDetails(
      { fingerprint: fingerprint.filter((part) => part !== undefined) },
      () => logger.error(message, new Error(text)),
    );
  }
}

/** A page whose process is gone may not tell its address any more. */
function addressOf(page: WebContents): string | undefined {
  return page.isDestroyed() ? undefined : page.getURL();
}
