/*
 * Builds the frameless, transparent strip window and returns the functions that steer it while it
 * is open. Helpers look after mouse, dragging, hiding and the saved state, and work on the same
 * window. The functions here share options, lastContent and home. A content report sets the size,
 * after which the strip is moved to where it has room and the wanted place is remembered. Closing
 * disposes of the mouse and auto-hide helpers, then tells the owner.
 */
import type {
  FlightStripContentSize,
  FlightStripDragPhase,
  FlightStripGrip,
  FlightStripWindowOptions,
} from '@common/app/flightStrip';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { Logger } from '@core/logging/logger';
import type { Point } from 'electron';
import { guardPage, PAGE_ADDRESS, pagePreferences } from '../appPage';
import { logPageConsole } from '../pageConsole';
import { showWhenReady } from '../showWhenReady';
import { createWindowStateKeeper } from '../windowStateKeeper';
import { createMousePassThrough } from './mousePassThrough';
import { createStripAutoHide } from './stripAutoHide';
import { clampStripBounds, fitStripSize, MIN_STRIP_SIZE, smallestStripSize } from './stripBounds';
import { createStripDrag } from './stripDrag';

export interface StripWindowDeps {
  electron: Pick<typeof import('electron'), 'app' | 'BrowserWindow' | 'screen' | 'shell'>;
  platform: NodeJS.Platform;
  logger: Logger;
  stateFile: string;
  icon: string;
}

export type StripWindow = ReturnType<typeof openStripWindow>;

const DEFAULT_SIZE = { width: 1000, height: 120 };
const HIDE_GRACE_MS = 2_000;

/** Opens the strip's window; what it answers lives exactly as long as the window. */
export function openStripWindow(
  { electron, platform, logger, stateFile, icon }: StripWindowDeps,
  firstOptions: FlightStripWindowOptions,
  onClosed: () => void,
) {
  const { screen } = electron;
  const keeper = createWindowStateKeeper({
    file: stateFile,
    defaultSize: DEFAULT_SIZE,
    screen,
    logger,
  });
  const window = new electron.BrowserWindow({
    ...keeper.bounds,
    title: 'Corvane flight strip',
    minWidth: MIN_STRIP_SIZE.width,
    minHeight: MIN_STRIP_SIZE.height,
    maximizable: false,
    fullscreenable: false,
    acceptFirstMouse: true,
    frame: false,
    autoHideMenuBar: true,
    show: false,
    transparent: true,
    backgroundColor: '#00000000',
    icon,
    // A panel lies over full-screen programs without the change of process that hides the Dock icon.
    ...(platform === 'darwin' && { type: 'panel' }),
    webPreferences: pagePreferences(electron.app.isPackaged),
  });
  const mouse = createMousePassThrough({ window, screen, platform });
  const drag = createStripDrag({ window, screen });
  const autoHide = createStripAutoHide({
    graceMs: HIDE_GRACE_MS,
    // A strip hidden while its page still loads would otherwise appear as soon as the page is
    // ready. callOffShowing is declared further down, so this may run only once the whole setup is
    // through.
    hide: () => {
      callOffShowing();
      window.hide();
    },
    // showInactive leaves the keyboard focus with the program that has it. The options are applied
    // again because raise doesn't move a hidden strip to the top.
    show: () => {
      window.showInactive();
      applyOptions(options);
    },
  });
  let options = firstOptions;
  let lastContent: FlightStripContentSize | null = null;
  /** Where the pilot has put the strip, while what opened below it has no room there. */
  let home: Point | null = null;

  // Keeps the options and brings window level, mouse and page in line with them.
  function applyOptions(next: FlightStripWindowOptions): void {
    options = next;
    if (options.alwaysOnTop) raise();
    else window.setAlwaysOnTop(false);
    mouse.setLocked(options.locked);
    sendToPage(window.webContents, 'app:flightStripWindowOptions', options);
  }

  /** At this level the strip stays above a simulator that fills the screen. */
  function raise(): void {
    window.setAlwaysOnTop(true, 'screen-saver');
    // On Windows, this shows a hidden strip too.
    if (window.isVisible()) window.moveTop();
  }

  /** What the pilot enlarged stays as large when there comes to be more or less of it. */
  const scaleNow = () =>
    lastContent ? window.getContentBounds().width / lastContent.width : undefined;

  // Moves the strip to where it has room and keeps the wanted place in home. While home is set,
  // the check starts from there and not from where the strip was pushed. With a work area that
  // ends at 1080, a strip at y 950 that grows to height 500 goes to 580 and home keeps 950; back
  // at height 100 it fits at 950, and home is cleared.
  function keepWithinReach(): void {
    const bounds = { ...window.getBounds(), ...home };
    const place = clampStripBounds(bounds, screen.getDisplayMatching(bounds).workArea);
    const hasRoom = place.x === bounds.x && place.y === bounds.y;
    // While home is set the strip lies elsewhere, so it has to be moved even when there is room.
    if (!hasRoom || home) window.setBounds(place);
    home = hasRoom ? null : { x: bounds.x, y: bounds.y };
  }

  keepWithinReach();
  // On opening, the corrected place counts as the strip's own; otherwise the strip would later
  // jump back to the saved one.
  home = null;
  window.setVisibleOnAllWorkspaces(true, {
    visibleOnFullScreen: true,
    skipTransformProcessType: true,
  });
  keeper.follow(window, scaleNow);
  guardPage(window, electron.shell);
  logPageConsole(window.webContents, logger, electron.app.isPackaged);
  applyOptions(options);

  const callOffShowing = showWhenReady(window, () => window.show());
  // The program that takes the focus may come up in front, so the strip is raised again.
  window.on('blur', () => {
    if (options.alwaysOnTop) raise();
  });
  window.on('closed', () => {
    mouse.dispose();
    autoHide.dispose();
    onClosed();
  });
  void window.loadURL(`${PAGE_ADDRESS}?view=flight-strip`);

  return {
    window,
    applyOptions,
    setSimulatorConnected: autoHide.update,

    // Leaves a visible strip alone. Otherwise the auto-hide hears of the pilot's wish before the
    // window appears, and show, unlike showInactive, gives it the focus.
    showForPilot(): void {
      if (window.isVisible()) return;
      autoHide.shownByPilot();
      window.show();
    },

    // Only the start is refused while locked, so a drag already under way can still be ended.
    // Dragging clears home because the pilot is choosing a new place. The phases carry the names
    // of the drag helper's methods.
    drag(phase: FlightStripDragPhase): void {
      if (phase === 'start' && options.locked) return;
      home = null;
      drag[phase]();
    },

    /** The page gives the grips in its own pixels, the cursor is compared in the screen's. */
    setGrips(grips: FlightStripGrip[]): void {
      const pageZoom = window.webContents.getZoomFactor();
      // A zoom that isn't a positive, finite number would spoil the grips, so 1 is used instead.
      // At zoom 1.5, a grip 40 wide covers 60 screen pixels.
      const zoom = Number.isFinite(pageZoom) && pageZoom > 0 ? pageZoom : 1;
      mouse.setGrips(
        grips.map(({ x, y, width, height }) => ({
          x: x * zoom,
          y: y * zoom,
          width: width * zoom,
          height: height * zoom,
        })),
      );
    },

    // Sizes the window for the page's content without losing the scale in use. The first report
    // has no earlier content to compare with, so it takes the saved scale or else works one out: a
    // window 1500 wide with content 1000 wide gives 1.5.
    fitContent(content: FlightStripContentSize): void {
      const firstScale = keeper.scale ?? window.getContentBounds().width / content.width;
      // The scale must be read before lastContent is replaced. A window 1000 wide showing content
      // 1000 wide has scale 1; measured against new content 500 wide it would come out as 2.
      const fitted = fitStripSize(content, scaleNow() ?? firstScale);
      const smallest = smallestStripSize(content);
      lastContent = content;
      // The new minimum goes before the new size, so the old one can't hold back a strip that
      // shrinks.
      window.setMinimumSize(smallest.width, smallest.height);
      window.setAspectRatio(content.width / content.height);
      window.setContentSize(fitted.width, fitted.height);
      keepWithinReach();
    },
  };
}
