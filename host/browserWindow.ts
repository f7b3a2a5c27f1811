/*
 * Offers Electron's BrowserWindow on top of a Chromium window that is steered through its page's
 * DevTools session. The constructor returns while the page is still opening, and WebContents and
 * WindowPlace both get the promise of it. Title, focus and visibility are remembered here, so that
 * the getters can answer at once, and #receive brings focus and title up to date from the page's
 * messages. The set of open windows decides what is alive: a window that has left it is destroyed.
 */
import { EventEmitter, once } from 'node:events';
import type * as Electron from 'electron';
import { ignoreGone } from './chromium/devtools';
import { emitPreventable } from './emitPreventable';
import type { PageMessage } from './pages/messages';
import { runningHost } from './runningHost';
import { centred, noteCursor } from './screen';
import { WebContents } from './webContents';
import { WindowPlace } from './windowPlace';

type Api = Pick<
  Electron.BrowserWindow,
  | 'id'
  | 'loadURL'
  | 'close'
  | 'destroy'
  | 'isDestroyed'
  | 'show'
  | 'showInactive'
  | 'hide'
  | 'isVisible'
  | 'focus'
  | 'isFocused'
  | 'minimize'
  | 'isMinimized'
  | 'maximize'
  | 'unmaximize'
  | 'isMaximized'
  | 'setFullScreen'
  | 'isFullScreen'
  | 'restore'
  | 'getBounds'
  | 'getNormalBounds'
  | 'getContentBounds'
  | 'setBounds'
  | 'setContentSize'
  | 'setTitle'
  | 'setAlwaysOnTop'
  | 'moveTop'
  | 'setIgnoreMouseEvents'
  | 'setVisibleOnAllWorkspaces'
  | 'setAspectRatio'
  | 'setMinimumSize'
  | 'setSheetOffset'
  | 'setTitleBarOverlay'
  | 'setProgressBar'
  | 'flashFrame'
>;

const DEFAULT_SIZE = { width: 800, height: 600 };
const inVain = () => undefined;

const openWindows = new Set<BrowserWindow>();
/**
 * Called in the order they were added, and only for windows opened afterwards.
 */
const openedListeners: ((window: BrowserWindow) => void)[] = [];
let lastId = 0;

/** Has other parts of the host take care of each new window. */
export function onWindowOpened(listener: (window: BrowserWindow) => void): void {
  openedListeners.push(listener);
}

/**
 * A window of Chromium. What such a window can't do (stay on top, let clicks through, go without a
 * frame) is asked for in vain: it is an ordinary one.
 */
export class BrowserWindow extends EventEmitter implements Api {
  /**
   * A copy, so that callers can close windows while they walk through it.
   */
  static getAllWindows = () => [...openWindows];
  static getFocusedWindow = () => [...openWindows].find((window) => window.isFocused()) ?? null;

  /**
   * Counts up from 1, and the number of a destroyed window is not given out again.
   */
  readonly id = ++lastId;
  readonly webContents: WebContents;
  readonly #place: WindowPlace;
  #title: string;
  #isShown: boolean;
  /** Whether it was minimized to hide it, which the system may tell much later. */
  #isHidden = false;
  /**
   * What the page last told, so focus() doesn't change it until a message comes back.
   */
  #isFocused = false;

  constructor(options: Electron.BrowserWindowConstructorOptions = {}) {
    super();
    const { width, height, show = true, title = '' } = { ...DEFAULT_SIZE, ...options };
    this.#isShown = show;
    this.#title = title;
    // Stands in for each coordinate on its own: with x 100 and no y, the window lies at 100 and
    // only y is the centred one.
    const middle = centred({ width, height });
    const page = runningHost().chromium.openPage();
    this.webContents = new WebContents(page, options.webPreferences?.preload);
    this.#place = new WindowPlace(
      this,
      page.then(({ session }) => session),
      { ...middle, x: options.x ?? middle.x, y: options.y ?? middle.y },
      { width: options.minWidth ?? 0, height: options.minHeight ?? 0 },
    );
    this.#watchPage();
    // Goes before the listeners, for which the window would otherwise count as destroyed.
    openWindows.add(this);
    for (const listener of openedListeners) listener(this);
  }

  loadURL = (address: string) => this.webContents.loadURL(address);

  close(): void {
    if (this.isDestroyed() || emitPreventable(this, 'close')) return;
    this.destroy();
  }

  destroy(): void {
    // Only the first call gets past this, so 'closed' comes once. The window has left the set by
    // then, and App counts on that to notice the last one.
    if (!openWindows.delete(this)) return;
    this.#isFocused = false;
    this.webContents.destroy();
    this.emit('closed');
  }

  isDestroyed = () => !openWindows.has(this);

  show(): void {
    this.showInactive();
    this.focus();
  }

  showInactive(): void {
    if (this.#isShown) return;
    this.#isShown = true;
    // A window made with show: false was never minimized by hide(). Restoring it would undo a
    // maximize() asked for in the meantime.
    if (this.#isHidden) this.restore();
    this.#isHidden = false;
    this.emit('show');
  }

  /** Shows a hidden window too. */
  moveTop = () => this.showInactive();

  hide(): void {
    if (!this.#isShown) return;
    this.#isShown = false;
    // Has to be noted, since minimizing is all that hiding does and the mode alone doesn't tell
    // the two apart.
    this.#isHidden = true;
    this.minimize();
  }

  isVisible = () => this.#isShown;

  focus(): void {
    this.webContents.tell(({ session }) => session.send('Page.bringToFront'));
  }

  isFocused = () => this.#isFocused;

  minimize = () => this.#place.setMode('minimized');
  maximize = () => this.#place.setMode('maximized');
  setFullScreen = (isOn: boolean) => this.#place.setMode(isOn ? 'fullscreen' : 'normal');
  unmaximize = () => this.#place.setMode('normal');
  restore = () => this.#place.setMode('normal');
  /**
   * There is one mode at a time, so a maximized window that gets minimized no longer counts as
   * maximized.
   */
  isMinimized = () => this.#place.mode === 'minimized';
  isMaximized = () => this.#place.mode === 'maximized';
  isFullScreen = () => this.#place.mode === 'fullscreen';

  /**
   * Copies, so that a caller who changes the result leaves the window's own bounds alone.
   */
  getBounds = () => ({ ...this.#place.bounds });
  getNormalBounds = () => ({ ...this.#place.normalBounds });
  setBounds = (bounds: Partial<Electron.Rectangle>) => this.#place.setBounds(bounds);

  getContentBounds = () => this.#place.contentBounds();
  setContentSize = (width: number, height: number) => this.#place.setContentSize(width, height);

  setTitle(title: string): void {
    // Noted first: when the page reports this title back, #keepTitle finds nothing new and stops.
    this.#title = title;
    // JSON.stringify turns the title into a quoted literal, so quotes and line breaks in it stay
    // text and don't end the script.
    const expression = `document.title = ${JSON.stringify(title)}`;
    this.webContents.tell(({ session }) => session.send('Runtime.evaluate', { expression }));
  }

  setAlwaysOnTop = inVain;
  setIgnoreMouseEvents = inVain;
  setVisibleOnAllWorkspaces = inVain;
  setAspectRatio = inVain;
  setMinimumSize = inVain;
  setSheetOffset = inVain;
  setTitleBarOverlay = inVain;
  setProgressBar = inVain;
  flashFrame = inVain;

  #watchPage(): void {
    const page = this.webContents;
    page.on('closed-by-pilot', () => this.#closedByPilot());
    for (const event of ['unresponsive', 'responsive']) page.on(event, () => this.emit(event));
    page.on('page-message', (message: PageMessage) => this.#receive(message));
    // Whichever event comes first counts, and once only, however often the page loads again.
    const isShown = ['first-paint', 'did-finish-load'].map((event) => once(page, event));
    void Promise.race(isShown).then(() => this.emit('ready-to-show'));
  }

  #closedByPilot(): void {
    if (this.isDestroyed()) return;
    // The answer is left aside: listeners hear of the closing, but can't prevent it here.
    emitPreventable(this, 'close');
    this.destroy();
  }

  /** The title bar shows the page's title, so the window's own has to become that. */
  #keepTitle(pageTitle: string): void {
    if (pageTitle === this.#title || this.isDestroyed()) return;
    // If the window is called Map and its page turns to Loading, a listener that prevents this has
    // Map written back into the page. Otherwise Loading becomes the window's title.
    if (emitPreventable(this, 'page-title-updated', {}, pageTitle, true))
      this.setTitle(this.#title);
    else this.#title = pageTitle;
  }

  #receive(message: PageMessage): void {
    // Taken from each message, whatever its type, before the types part ways.
    noteCursor(message.cursor);
    if (message.type === 'title') this.#keepTitle(message.title);
    if (message.type !== 'window') return;
    // Comes before the check of the focus, as a message with the same focus may still mean that
    // the window has moved. Nobody waits for it, so a page that goes meanwhile is no error.
    void this.#place.refresh().catch(ignoreGone);
    // Repeated messages with the same state end here, so 'focus' and 'blur' take turns.
    if (message.isFocused === this.#isFocused) return;
    this.#isFocused = message.isFocused;
    this.emit(message.isFocused ? 'focus' : 'blur');
  }
}
