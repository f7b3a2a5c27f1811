/*
 * Checks both ways through the opening of the database: a failure that the second try makes good,
 * and one that it doesn't. `openWith` records the log, the error box and the quitting.
 */
import { createTestLogger } from '@core/logging/testLogger';
import { expect, test, vi } from 'vitest';
import { openDatabaseOrQuit } from './openDatabaseOrQuit';

function openWith(open: () => Promise<string>) {
  const electron = { app: { quit: vi.fn() }, dialog: { showErrorBox: vi.fn() } };
  const logger = createTestLogger();
  return { electron, logger, opened: openDatabaseOrQuit({ open, logger, electron }) };
}

test('a second try opens what the first one could not', async () => {
  // The rejection is used up by the first call, and the second gets `'cache'`.
  const open = vi.fn(async () => 'cache').mockRejectedValueOnce(new Error('no such table'));
  const { electron, logger, opened } = openWith(open);
  expect(await opened).toBe('cache');
  expect(logger.lines).toEqual([
    '[error] Database init failed, deleting and retrying: no such table',
  ]);
  expect(electron.app.quit).not.toHaveBeenCalled();
});

test('after two failures the pilot learns why, and the program ends', async () => {
  const { electron, opened } = openWith(() => Promise.reject(new Error('disk is full')));
  // Quitting doesn't stop the running code, so the caller learns from `null` that there is no
  // database to go on with.
  expect(await opened).toBeNull();
  expect(electron.dialog.showErrorBox).toHaveBeenCalledExactlyOnceWith(
    'Corvane — Fatal Error',
    'Failed to initialize the database. Please restart the app or reinstall.\n\ndisk is full',
  );
  expect(electron.app.quit).toHaveBeenCalledTimes(1);
});
