/*
 * Checks what happens to a page that crashes or hangs, using an event emitter as the page, a
 * mocked message box and a clock moved by hand. For a crash, the time since the one before decides
 * between a silent reload and a question. A hung page is first ended, and reloaded only once its
 * process has gone.
 */
import { EventEmitter } from 'node:events';
import { DEFAULT_NATIVE_LABELS } from '@common/app/nativeLabels';
import { createTestLogger } from '@core/logging/testLogger';
import type { BrowserWindow } from 'electron';
import { beforeEach, expect, test, vi } from 'vitest';
import { createPageRecovery, type PageRecovery } from './pageRecovery';

/**
 * The message box answers with the index of the pressed button; these are the ones the tests
 * press.
 */
const RELOAD = 0;
const QUIT_AFTER_CRASH = 1;

const page = Object.assign(new EventEmitter(), {
  reload: vi.fn(),
  forcefullyCrashRenderer: vi.fn(),
});
// Only what a recovery touches.
const window = { webContents: page, isDestroyed: () => false } as unknown as BrowserWindow;
const showMessageBox = vi.fn();
const quit = vi.fn();
let now: number;
let recovery: PageRecovery;

beforeEach(() => {
  vi.clearAllMocks();
  now = 1_000_000;
  recovery = createPageRecovery({
    electron: { app: { quit }, dialog: { showMessageBox } },
    logger: createTestLogger(),
    labels: () => DEFAULT_NATIVE_LABELS,
    isQuitting: () => false,
    now: () => now,
  });
});

test('reloads a crashed page, and asks when it crashes again within a minute', async () => {
  showMessageBox.mockResolvedValue({ response: QUIT_AFTER_CRASH });
  await recovery.handleCrash(window);
  now += 60_000;
  await recovery.handleCrash(window);
  expect(page.reload).toHaveBeenCalledTimes(2);
  expect(showMessageBox).not.toHaveBeenCalled();

  // Counted from the second crash. A gap of exactly 60,000 ms was still reloaded without asking;
  // one millisecond less is within the minute.
  now += 59_999;
  await recovery.handleCrash(window);
  expect(showMessageBox).toHaveBeenCalledTimes(1);
  expect(page.reload).toHaveBeenCalledTimes(2);
  expect(quit).toHaveBeenCalledTimes(1);
});

test('asks once about a hung page, and knows the exit that its reload causes', async () => {
  let answer: (choice: { response: number }) => void = () => undefined;
  // The promise stays open until answer is called, so the second report arrives while the question
  // is still on the screen.
  showMessageBox.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const first = recovery.handleUnresponsive(window);
  await recovery.handleUnresponsive(window);
  expect(showMessageBox).toHaveBeenCalledTimes(1);

  answer({ response: RELOAD });
  await first;
  expect(page.forcefullyCrashRenderer).toHaveBeenCalledTimes(1);
  // The process that is ending would take the reload with it.
  expect(page.reload).not.toHaveBeenCalled();
  page.emit('render-process-gone');
  expect(page.reload).toHaveBeenCalledTimes(1);
  // Asking uses up the mark, so the second call gives false and a later exit of the same page
  // counts as a crash.
  expect([recovery.wasEndedHere(window.webContents), recovery.wasEndedHere(window.webContents)]) //
    .toEqual([true, false]);
});
