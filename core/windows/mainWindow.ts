/*
 * Opens the main window on demand and returns one handle that outlives any single window. latest
 * keeps the window opened last, and the other functions reach it through current, which gives it
 * only while it exists. open places the window from the saved state, attaches the watchers and
 * loads the page. News of the page and the window goes to the owner through the callbacks in deps,
 * while changes of focus and full screen go to the page as events.
 */
import type { DesktopSettings } from '@common/app/desktopSettings';
import { TITLE_BAR_COLORS } from '@common/app/titleBarColors';
import type { EventName } from '@common/bridge/table';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { CallContext, PayloadOf } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { BrowserWindow, BrowserWindowConstructorOptions } from 'electron';
import { guardPage, PAGE_ADDRESS, pagePreferences } from './appPage';
import { addDeveloperTools } from './developerTools';
import { logPageConsole } from './pageConsole';
import type { PageRecovery } from './pageRecovery';
import { showWhenReady } from './showWhenReady';
import { createWindowStateKeeper } from './windowStateKeeper';

interface MainWindowDeps {
  electron: Pick<
    typeof import('electron'),
    'app' | 'BrowserWindow' | 'Menu' | 'nativeTheme' | 'screen' | 'shell'
  >;
  platform: NodeJS.Platform;
  logger: Logger;
  recovery: Pick<PageRecovery, 'handleUnresponsive'>;
  /**
   * Asked again whenever it matters, at each close for example, so a changed setting counts for a
   * window that is already open.
   */
  desktopSettings: () => DesktopSettings;
  installationName: () => string;
  isQuitting: () => boolean;
  stateFile: string;
  icon: string;
  /** The page loads anew, has crashed or is gone: it can take no events until it asks for them. */
  onPageLeft(): void;
  onClosing(): void;
  onClosed(): void;
}

export type MainWindow = ReturnType<typeof createMainWindow>;

const DEFAULT_SIZE = { width: 1200, height: 800 };
const TITLE_BAR_HEIGHT = 36;
const BACKGROUND = '#0a0e13';
const CANCELLED_LOAD = -3;

/** The application's one main window, which can be closed and opened again. */
export function createMainWindow(deps: MainWindowDeps) {
  const { electron, platform, logger, desktopSettings, isQuitting } = deps;
  const appTitle = `Corvane v${electron.app.getVersion()}`;
  // Stays set after the window has closed: ensure tells by it whether there was ever a window to
  // bring back.
  let latest: BrowserWindow | null = null;

  // Calls on a destroyed window throw, so the functions below ask here first. Before the first
  // open, the comparison is undefined === false, which gives null too.
  const current = () => (latest?.isDestroyed() === false ? latest : null);

  function send<Name extends EventName>(name: Name, ...args: PayloadOf<Name>): void {
    const window = current();
    if (window) sendToPage(window.webContents, name, ...args);
  }

  function open(): BrowserWindow {
    // A new keeper for each window, so that it starts from the state the last one left in the
    // file.
    const keeper = createWindowStateKeeper({
      file: deps.stateFile,
      defaultSize: DEFAULT_SIZE,
      screen: electron.screen,
      logger,
    });
    const window = new electron.BrowserWindow({
      ...keeper.bounds,
      title: `${appTitle} — [${deps.installationName()}]`,
      minWidth: 1024,
      minHeight: 640,
      show: false,
      backgroundColor: BACKGROUND,
      icon: deps.icon,
      acceptFirstMouse: true,
      ...titleBarOptions(platform),
      webPreferences: pagePreferences(electron.app.isPackaged),
    });
    // Set before the watchers are attached, because paintButtons and send find the window through
    // current.
    latest = window;

    guardPage(window, electron.shell);
    logPageConsole(window.webContents, logger, electron.app.isPackaged);
    if (!electron.app.isPackaged) addDeveloperTools(window, electron.Menu);
    watchPage(window);
    watchFocus(window);
    keeper.follow(window);
    // The mode is restored before the window shows, so that it appears full screen at once if the
    // last one was.
    showWhenReady(window, () => {
      keeper.restoreMode(window);
      window.show();
    });
    window.on('close', (event) => {
      // On macOS a close only hides the window while the application is to keep running. During a
      // quit it must go through, since preventing the close would also stop the quit. On the other
      // platforms the close goes ahead, and onClosing is told first.
      if (platform !== 'darwin') deps.onClosing();
      else if (!isQuitting() && desktopSettings().keepRunningOnClose) {
        event.preventDefault();
        hideOnMac(window);
      }
    });
    window.on('closed', () => {
      deps.onPageLeft();
      deps.onClosed();
    });
    // Lets macOS sheets hang below the page's title bar and not cover it.
    if (platform === 'darwin') window.setSheetOffset(TITLE_BAR_HEIGHT);

    void window.loadURL(PAGE_ADDRESS);
    return window;
  }

  function watchPage(window: BrowserWindow): void {
    const page = window.webContents;
    // A change within the same document, such as a new hash, leaves the page's listeners in place,
    // and a frame inside the page doesn't concern them. Only a new main document counts as
    // leaving.
    page.on('did-start-navigation', ({ isMainFrame, isSameDocument }) => {
      if (isMainFrame && !isSameDocument) deps.onPageLeft();
    });
    page.on('render-process-gone', deps.onPageLeft);
    page.on('did-fail-load', (_event, code, description, url, isMainFrame) => {
      // A load that was called off, by another navigation for instance, is no failure, and a frame
      // that fails leaves the page itself standing.
      if (!isMainFrame || code === CANCELLED_LOAD) return;
      const cause = new Error(`code=${code} ${description} url=${url}`);
      logger.main.error('Main window failed to load', cause);
    });
    window.on('unresponsive', () => {
      logger.main.warn('Main window is not responding');
      void deps.recovery.handleUnresponsive(window);
    });
    window.on('responsive', () => logger.main.info('Main window is responding again'));
  }

  function watchFocus(window: BrowserWindow): void {
    window.on('focus', () => {
      // Ends the flashing that requestAttention may have started.
      if (platform !== 'darwin') window.flashFrame(false);
      paintButtons();
      send('app:windowFocus', true);
    });
    window.on('blur', () => {
      paintButtons();
      send('app:windowFocus', false);
    });
    window.on('enter-full-screen', () => send('app:fullScreen', true));
    window.on('leave-full-screen', () => send('app:fullScreen', false));
  }

  /** The system's window buttons stand on the page's title bar, and are to look like a part of it. */
  function paintButtons(): void {
    const window = current();
    // On macOS the window is made without an overlay, so there is nothing to paint.
    if (!window || platform === 'darwin') return;
    const theme = electron.nativeTheme.shouldUseDarkColors ? 'dark' : 'light';
    const { ground, symbols, inactiveSymbols } = TITLE_BAR_COLORS[theme];
    const symbolColor = window.isFocused() ? symbols : inactiveSymbols;
    window.setTitleBarOverlay({ color: ground, symbolColor });
  }

  function focus(): void {
    const window = current();
    if (!window) return;
    if (window.isMinimized()) window.restore();
    // For a window that is still loading, the event runs the callback from open, which restores
    // the mode and then shows it. The plain show below also brings back a window that was hidden
    // after loading.
    if (!window.isVisible()) {
      // One that is still loading comes as the pilot left it.
      window.emit('ready-to-show');
      window.show();
    }
    window.focus();
  }

  return {
    /** The window while it exists. */
    current,
    open,
    send,
    focus,
    paintButtons,

    /** Brings the window to the front, or back when it was closed. Start-up opens the first one. */
    ensure(): void {
      if (current()) focus();
      else if (latest) open();
    },

    // Without a window the right side is undefined, which equals no sender's id, so the answer is
    // false.
    isCaller({ sender, remote }: CallContext): boolean {
      return !remote && sender.id === current()?.webContents.id;
    },

    /** Draws the pilot's eye to the window while another program has the focus. */
    requestAttention(): void {
      const window = current();
      if (!desktopSettings().attention || !window || window.isFocused()) return;
      // The informational bounce ends by itself, whereas the flashing is switched off when the
      // window gets the focus.
      if (platform === 'darwin') electron.app.dock?.bounce('informational');
      else window.flashFrame(true);
    },

    /** Starts the page afresh for another X-Plane installation. */
    showInstallation(name: string): void {
      // The reload starts a navigation to a new document, so onPageLeft is called as for any other
      // load. With no window open nothing happens, and the next one takes its title from
      // installationName.
      const window = current();
      window?.setTitle(`${appTitle} — ${name}`);
      window?.webContents.reload();
    },
  };
}

function titleBarOptions(platform: NodeJS.Platform): BrowserWindowConstructorOptions {
  if (platform === 'darwin') return { titleBarStyle: 'hiddenInset' };
  return {
    titleBarStyle: 'hidden',
    titleBarOverlay: {
      height: TITLE_BAR_HEIGHT,
      // As the page begins; it tells which theme the pilot has.
      color: TITLE_BAR_COLORS.dark.ground,
      symbolColor: TITLE_BAR_COLORS.dark.symbols,
    },
  };
}

/** A full-screen window can be hidden only once it has left its space. */
function hideOnMac(window: BrowserWindow): void {
  if (!window.isFullScreen()) {
    window.hide();
    return;
  }
  // The listener is attached before full screen is left, so the event can't be missed.
  window.once('leave-full-screen', () => window.hide());
  window.setFullScreen(false);
}
