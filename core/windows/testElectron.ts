/*
 * Imitates the part of Electron that the window code touches, so that tests run without a screen.
 * `createTestElectron` returns an `electron` whose `BrowserWindow` records each new window in
 * `windows`; a test drives those windows by calling their methods or emitting events, then reads
 * plain fields such as `isShown` or `bounds`. Events are emitted synchronously, so their effects
 * can be checked on the next line.
 */
import { EventEmitter } from 'node:events';
import type { CallContext } from '@core/bridge/registry';
import type { BrowserWindow, Rectangle, TitleBarOverlayOptions } from 'electron';

const WORK_AREA = { x: 0, y: 0, width: 1920, height: 1080 };

/**
 * Counts on across calls of `createTestElectron`, so two pages in one test file never share an id.
 */
let lastPageId = 0;

/** A page that notes the events sent to it. */
class TestPage extends EventEmitter {
  readonly id = ++lastPageId;
  readonly sent: unknown[][] = [];
  /**
   * Keeps the channel and its arguments together as one entry, in the order of sending.
   */
  readonly send = (...event: unknown[]) => void this.sent.push(event);
  isDestroyed = () => false;
  getURL = () => 'app://corvane/index.html';
  getZoomFactor = () => 1;
  setWindowOpenHandler = () => undefined;
}

/** A window without a screen: it remembers what was done to it. */
export class TestWindow extends EventEmitter {
  readonly webContents = new TestPage();
  bounds: Rectangle;
  isOpen = true;
  isShown = false;
  isWholeScreen = false;
  title: string;
  /** Whether clicks go through to what lies below. */
  ignoresMouse = false;

  constructor(options: Partial<Rectangle> & { title: string }) {
    super();
    // Given only a title and a width of 300, the window gets 0, 0, 300 × 600.
    this.bounds = { x: 0, y: 0, width: 800, height: 600, ...pickBounds(options) };
    this.title = options.title;
  }

  /**
   * Asks the listeners first, as Electron does: if one calls `preventDefault`, the window stays
   * open and `closed` is not emitted.
   */
  close = () => {
    let isPrevented = false;
    this.emit('close', {
      preventDefault: () => {
        isPrevented = true;
      },
    });
    if (isPrevented) return;
    this.isOpen = false;
    this.emit('closed');
  };
  isDestroyed = () => !this.isOpen;
  show = () => {
    // Emits `show` only on the change from hidden to shown; a second call goes unnoticed.
    if (this.isShown) return;
    this.isShown = true;
    this.emit('show');
  };
  /**
   * Fields are set from top to bottom, so an alias like this has to stand below the method it
   * refers to, or it would be undefined.
   */
  showInactive = this.show;
  /** The window had the focus, which it loses. */
  hide = () => {
    this.isShown = false;
    this.emit('blur');
  };
  isVisible = () => this.isShown;
  isFocused = () => false;
  isMinimized = () => false;
  isMaximized = () => false;
  isFullScreen = () => this.isWholeScreen;
  setFullScreen = (isOn: boolean) => {
    this.isWholeScreen = isOn;
    this.emit(isOn ? 'enter-full-screen' : 'leave-full-screen');
  };
  getBounds = () => this.bounds;
  getNormalBounds = this.getBounds;
  getContentBounds = this.getBounds;
  setBounds = (bounds: Rectangle) => {
    this.bounds = bounds;
  };
  setContentSize = (width: number, height: number) => {
    this.bounds = { ...this.bounds, width, height };
  };
  setTitle = (title: string) => {
    this.title = title;
  };
  setIgnoreMouseEvents = (ignores: boolean) => {
    this.ignoresMouse = ignores;
  };
  loadURL = async () => undefined;
  focus = () => undefined;
  flashFrame = () => undefined;
  /** Shows a hidden window too. */
  moveTop = this.show;
  setAlwaysOnTop = () => undefined;
  setAspectRatio = () => undefined;
  setMinimumSize = () => undefined;
  setSheetOffset = () => undefined;
  overlay: TitleBarOverlayOptions = {};
  setTitleBarOverlay = (overlay: TitleBarOverlayOptions) => {
    this.overlay = overlay;
  };
  setVisibleOnAllWorkspaces = () => undefined;
}

/** The parts of the application shell that windows are made with. */
export function createTestElectron() {
  const windows: TestWindow[] = [];
  const cursor = { x: 0, y: 0 };
  const display = { workArea: WORK_AREA };
  const displays = [display];

  class OpenedWindow extends TestWindow {
    constructor(options: { title: string }) {
      super(options);
      // Closed windows stay in this list, so a test can still inspect them; `getAllWindows` leaves
      // them out.
      windows.push(this);
    }
    static getAllWindows = () => windows.filter(({ isOpen }) => isOpen);
  }

  const electron = {
    app: { getVersion: () => '1.2.3', isPackaged: true },
    BrowserWindow: OpenedWindow,
    screen: {
      // Hands out the same array that the test receives, so a display added there is seen by the
      // next call.
      getAllDisplays: () => displays,
      getDisplayMatching: () => display,
      getDisplayNearestPoint: () => display,
      // Answers a copy: a point read earlier keeps its place when the test moves `cursor`.
      getCursorScreenPoint: () => ({ ...cursor }),
    },
    nativeTheme: { shouldUseDarkColors: true },
    shell: { openExternal: async () => undefined },
    // The stand-in has only what the windows' own code calls.
  } as unknown as typeof import('electron');
  return { electron, windows, cursor, displays };
}

/** A call that the window's own page makes. */
export function callFrom({
  webContents,
}: Pick<TestWindow | BrowserWindow, 'webContents'>): CallContext {
  return { sender: webContents };
}

/**
 * Drops the missing sides, because spreading `x: undefined` over the defaults would replace the 0
 * with undefined.
 */
function pickBounds({ x, y, width, height }: Partial<Rectangle>): Partial<Rectangle> {
  return Object.fromEntries(
    Object.entries({ x, y, width, height }).filter(([, value]) => value !== undefined),
  );
}
