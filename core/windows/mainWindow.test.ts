/*
 * Runs the main window on a fake Electron whose windows and displays the tests can read and
 * change. Several tests open a window, alter it, close it and look at what the next one takes over
 * through the state file, which lies in a folder made anew for each test. The platform is chosen
 * per test, since closing and the title bar work differently on macOS.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DEFAULT_DESKTOP_SETTINGS } from '@common/app/desktopSettings';
import { TITLE_BAR_COLORS } from '@common/app/titleBarColors';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createMainWindow } from './mainWindow';
import { callFrom, createTestElectron, type TestWindow } from './testElectron';

const onPageLeft = vi.fn();
const onClosing = vi.fn();
const onClosed = vi.fn();
let folder: string;
let windows: TestWindow[];
let electron: typeof import('electron');
/**
 * The same array that the fake screen uses, so a push or pop connects or removes a display.
 */
let displays: { workArea: Electron.Rectangle }[];
let desktopSettings = DEFAULT_DESKTOP_SETTINGS;

beforeEach(() => {
  vi.clearAllMocks();
  folder = mkdtempSync(join(tmpdir(), 'main-window-'));
  ({ electron, windows, displays } = createTestElectron());
  desktopSettings = DEFAULT_DESKTOP_SETTINGS;
});
afterEach(() => rmSync(folder, { recursive: true }));

function createOn(platform: NodeJS.Platform) {
  return createMainWindow({
    electron,
    platform,
    logger: createTestLogger(),
    recovery: { handleUnresponsive: vi.fn() },
    // Reads the variable at each call, so a test can change the settings while a window is open.
    desktopSettings: () => desktopSettings,
    installationName: () => 'Main',
    isQuitting: () => false,
    stateFile: join(folder, 'state.json'),
    icon: '',
    onPageLeft,
    onClosing,
    onClosed,
  });
}

test('start-up opens the first window; later ones come back where the last one was', () => {
  const mainWindow = createOn('win32');
  mainWindow.ensure();
  // ensure brings back only a window that was opened before, and none was.
  expect(windows).toHaveLength(0);

  mainWindow.open();
  const [first] = windows;
  expect(first?.title).toBe('Corvane v1.2.3 — [Main]');
  first?.setBounds({ x: 300, y: 200, width: 1100, height: 700 });
  first?.close();
  expect([onClosing.mock.calls.length, onClosed.mock.calls.length]).toEqual([1, 1]);
  expect(mainWindow.current()).toBeNull();

  mainWindow.ensure();
  expect(windows[1]?.bounds).toEqual({ x: 300, y: 200, width: 1100, height: 700 });
  // The second window still exists, so it is brought to the front and no third one opens.
  mainWindow.ensure();
  expect(windows).toHaveLength(2);
});

// Each row has the bounds at closing and whether the next window gets them again; if not, it opens
// at the default size. What counts is whether enough of the title bar is within reach. The next
// test puts its second display at x 1920; measured up to there, a window at x 1400 leaves 520
// pixels of its title bar on the display, and one at x 1900 only 20.
test.each([
  ['snapped to a side by Windows', { x: -7, y: 0, width: 974, height: 1087 }, true],
  ['half beside the display', { x: 1400, y: 300, width: 1100, height: 700 }, true],
  ['with its title bar above the display', { x: 300, y: -60, width: 1100, height: 700 }, false],
  ['with its title bar below the display', { x: 300, y: 1070, width: 1100, height: 700 }, false],
  ['with a corner of its title bar left', { x: 1900, y: 300, width: 1100, height: 700 }, false],
  ['of a larger display', { x: 0, y: 0, width: 2560, height: 1440 }, false],
])('a window that was %s', (_where, bounds, comesBack) => {
  const mainWindow = createOn('linux');
  mainWindow.open();
  windows[0]?.setBounds(bounds);
  windows[0]?.close();
  mainWindow.ensure();
  expect(windows[1]?.bounds).toEqual(comesBack ? bounds : { x: 0, y: 0, width: 1200, height: 800 });
});

test('a window stretched over two displays comes back so while both are there', () => {
  const bounds = { x: 300, y: 0, width: 3000, height: 1000 };
  // The window reaches from x 300 to 3300 and so lies on both displays.
  displays.push({ workArea: { x: 1920, y: -200, width: 2560, height: 1440 } });
  const mainWindow = createOn('linux');
  mainWindow.open();
  windows[0]?.setBounds(bounds);
  windows[0]?.close();
  mainWindow.open();
  expect(windows[1]?.bounds).toEqual(bounds);
  windows[1]?.close();
  // With one display left, a width of 3000 no longer fits and the default size is used.
  displays.pop();
  mainWindow.open();
  expect(windows[2]?.bounds).toMatchObject({ width: 1200, height: 800 });
});

test('a window that is asked for while it loads fills the screen as the last one did', () => {
  const mainWindow = createOn('win32');
  mainWindow.open();
  windows[0]?.setFullScreen(true);
  windows[0]?.close();
  mainWindow.open();
  // The window hasn't become ready yet. ensure sends it the ready event itself, so the saved mode
  // is restored before the window shows.
  mainWindow.ensure();
  expect([windows[1]?.isShown, windows[1]?.isWholeScreen]).toEqual([true, true]);
});

test('a page that has crashed takes no links until it is back', () => {
  createOn('linux').open();
  // A crash starts no navigation, so this event has to report by itself that the page has gone.
  windows[0]?.webContents.emit('render-process-gone');
  expect(onPageLeft).toHaveBeenCalledOnce();
});

test('on macOS, closing hides the window while the application keeps running', () => {
  const mainWindow = createOn('darwin');
  mainWindow.open();
  const [window] = windows;
  window?.show();
  window?.setFullScreen(true);
  window?.close();
  // Still open because the close was prevented, out of full screen because that has to be left
  // first, and then hidden.
  expect([window?.isOpen, window?.isWholeScreen, window?.isShown]).toEqual([true, false, false]);

  // The setting is read at each close, so the change counts for the window that is already open.
  desktopSettings = { ...desktopSettings, keepRunningOnClose: false };
  window?.close();
  expect(window?.isOpen).toBe(false);
});

test("the system's buttons look like a part of the title bar in either theme", () => {
  const mainWindow = createOn('linux');
  mainWindow.open();
  for (const theme of ['dark', 'light'] as const) {
    // Object.assign gets round the property being read-only in Electron's types.
    Object.assign(electron.nativeTheme, { shouldUseDarkColors: theme === 'dark' });
    mainWindow.paintButtons();
    const { ground, inactiveSymbols } = TITLE_BAR_COLORS[theme];
    // The window doesn't have the focus, hence the inactive symbols in both themes.
    expect(windows[0]?.overlay).toEqual({ color: ground, symbolColor: inactiveSymbols });
  }
});

test('tells its own page from other callers', () => {
  const mainWindow = createOn('linux');
  const window = mainWindow.open();
  const other = new electron.BrowserWindow({ title: 'Other' });
  // A remote caller is told by its flag, before any ids are compared.
  const tablet = { sender: { ...callFrom(window).sender, id: 'remote:1' }, remote: true } as const;
  // isCaller doesn't use this, so it can be handed to map as it is.
  expect([callFrom(window), callFrom(other), tablet].map(mainWindow.isCaller)) //
    .toEqual([true, false, false]);
});
