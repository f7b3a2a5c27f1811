import { jsonFile } from '@core/files/jsonFile';
import type { Logger } from '@core/logging/logger';
import type { BrowserWindow, Rectangle, Screen } from 'electron';
import { z } from 'zod';

const savedState = z.object({
  x: z.number(),
  y: z.number(),
  width: z.number().positive(),
  height: z.number().positive(),
  isMaximized: z.boolean(),
  isFullScreen: z.boolean(),
  scale: z.number().positive().optional(),
});

interface KeeperDeps {
  file: string;
  defaultSize: { width: number; height: number };
  screen: Pick<Screen, 'getAllDisplays'>;
  logger: Logger;
}

/** Brings a window back where and as it was, and notes its place when it closes. */
export function createWindowStateKeeper({ file, defaultSize, screen, logger }: KeeperDeps) {
  const state = jsonFile(file, savedState, logger.main);
  const saved = state.read();
  const areas = screen.getAllDisplays().map(({ workArea }) => workArea);
  const isUsable =
    saved && areas.some((area) => showsTitleBar(saved, area)) && hasRoom(saved, areas);

  return {
    /** The window's first bounds: where the saved ones fit no display any more, the system decides. */
    bounds: isUsable
      ? { x: saved.x, y: saved.y, width: saved.width, height: saved.height }
      : defaultSize,

    /** How much a window that takes the size of its content enlarged it. */
    scale: saved?.scale,

    restoreMode(window: BrowserWindow): void {
      if (saved?.isMaximized) window.maximize();
      if (saved?.isFullScreen) window.setFullScreen(true);
    },

    follow(window: BrowserWindow, scaleNow?: () => number | undefined): void {
      window.on('close', () =>
        state.write({
          ...window.getNormalBounds(),
          isMaximized: window.isMaximized(),
          isFullScreen: window.isFullScreen(),
          scale: scaleNow?.(),
        }),
      );
    },
  };
}

const TITLE_BAR_HEIGHT = 30;
/** As much of the title bar as a mouse needs to drag the window back. */
const GRIP_WIDTH = 120;
/** Windows counts the borders that nobody sees, also of windows that fill the screen. */
const INVISIBLE_BORDER = 16;

/** Whether the pilot could drag the window from there. */
function showsTitleBar({ x, y, width }: Rectangle, area: Rectangle): boolean {
  const visibleWidth = Math.min(x + width, area.x + area.width) - Math.max(x, area.x);
  return (
    visibleWidth >= GRIP_WIDTH &&
    y >= area.y - INVISIBLE_BORDER &&
    y + TITLE_BAR_HEIGHT <= area.y + area.height
  );
}

/** Whether the pilot could see all of the window, on one display or stretched over several. */
function hasRoom({ width, height }: Rectangle, areas: Rectangle[]): boolean {
  const extent = (start: 'x' | 'y', size: 'width' | 'height') =>
    Math.max(...areas.map((area) => area[start] + area[size])) -
    Math.min(...areas.map((area) => area[start]));
  return (
    width <= extent('x', 'width') + INVISIBLE_BORDER &&
    height <= extent('y', 'height') + INVISIBLE_BORDER
  );
}
