/*
 * Plays short sequences of window events against `showWhenReady` and checks whether the window
 * ends up shown. Each row names the expected result and then the steps, which are looked up in
 * `steps` and run in order on fake timers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { showWhenReady } from './showWhenReady';
import { createTestElectron, type TestWindow } from './testElectron';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const steps = {
  isReady: (window: TestWindow) => void window.emit('ready-to-show'),
  loads: (window: TestWindow) => void window.webContents.emit('did-finish-load'),
  // As long as the delay that `showWhenReady` starts after a load, so one step is enough to fire
  // it.
  waits: () => void vi.advanceTimersByTime(2_000),
  isShown: (window: TestWindow) => window.show(),
  isHidden: (window: TestWindow) => window.hide(),
  isClosed: (window: TestWindow) => window.close(),
};

// Rows that end hidden also prove that the listener is gone: after `isClosed` the timer still
// emits `ready-to-show`, but nothing answers it.
test.each<[isShown: boolean, ...(keyof typeof steps)[]]>([
  [false, 'loads'],
  [true, 'isReady'],
  [true, 'loads', 'waits'],
  [false, 'isReady', 'loads', 'isHidden', 'waits'],
  [false, 'isShown', 'isHidden', 'loads', 'waits'],
  [false, 'loads', 'isClosed', 'waits'],
  // The page of a hidden window is loaded anew, for another installation or after a crash.
  [false, 'loads', 'waits', 'isHidden', 'isReady'],
])('a new window is on the screen: %s, after %s %s %s %s %s', (isShown, ...names) => {
  const { electron, windows } = createTestElectron();
  const window = new electron.BrowserWindow({ title: 'New' });
  showWhenReady(window, () => window.show());
  const [opened] = windows;
  if (!opened) throw new Error('no window');
  for (const name of names) steps[name](opened);
  expect(opened.isShown).toBe(isShown);
});
