/*
 * Sends made-up end events through a plain emitter and checks three results together: which window
 * is recovered, which fingerprints reach the crash reporter, and what is logged. Two windows stand
 * for the main page and another page, so that recovery of the wrong one would show.
 */
import { EventEmitter } from 'node:events';
import { createTestLogger } from '@core/logging/testLogger';
import { createTestElectron } from '@core/windows/testElectron';
import type { WebContents } from 'electron';
import { expect, test, vi } from 'vitest';
import { watchEndedProcesses } from './endedProcesses';

test('reports what ended by itself, and recovers the main page only', () => {
  const { electron, windows } = createTestElectron();
  const [main, strip] = ['Main', 'Strip'].map((title) => new electron.BrowserWindow({ title }));
  if (!main || !strip) throw new Error('no windows');
  const app = new EventEmitter();
  const logger = createTestLogger();
  const fingerprints: unknown[] = [];
  const handleCrash = vi.fn(async () => undefined);
  // Read anew at each event by wasEndedHere, so the test can change it between two crashes.
  let endedHere: WebContents | null = null;
  watchEndedProcesses({
    // An emitter is all that is asked of the application.
    electron: { app: app as unknown as typeof electron.app },
    logger,
    crashReporter: {
      withDetails(details, run) {
        fingerprints.push(details.fingerprint);
        return run();
      },
    },
    mainWindow: { current: () => main },
    recovery: { handleCrash, wasEndedHere: (page) => page === endedHere },
    isQuitting: () => false,
  });
  const end = (page: WebContents, reason: string) =>
    app.emit('render-process-gone', {}, page, { reason, exitCode: 5 });

  end(main.webContents, 'clean-exit');
  // Logged as a warning but not recovered, since the strip isn't the main window.
  end(strip.webContents, 'killed');
  end(main.webContents, 'crashed');
  // From here the same crash counts as the program's own doing and leaves no trace.
  endedHere = main.webContents;
  end(main.webContents, 'crashed');
  app.emit('child-process-gone', {}, { type: 'GPU', reason: 'oom', exitCode: 9 });
  // A killed helper process isn't even logged, unlike a killed page.
  app.emit('child-process-gone', {}, { type: 'GPU', reason: 'killed', exitCode: 9 });

  expect(handleCrash.mock.calls).toEqual([[main]]);
  // The GPU event has no serviceName, and its place in the fingerprint is dropped instead of
  // staying undefined.
  expect(fingerprints).toEqual([
    ['render-process-gone', 'crashed'],
    ['child-process-gone', 'GPU', 'oom'],
  ]);
  expect(logger.lines).toEqual([
    '[warn] Renderer process killed, exitCode=5',
    `[error] Renderer process gone reason=crashed, exitCode=5, url=${windows[0]?.webContents.getURL()}`,
    '[error] Electron child process gone type=GPU, reason=oom, exitCode=9',
  ]);
});
