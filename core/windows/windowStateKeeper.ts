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
  const isReachable =
    saved && screen.getAllDisplays().some(({ workArea }) => overlap(saved, workArea));

  return {
    /** The window's first bounds: a place that has no display any more is left to the system. */
    bounds: isReachable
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

function overlap(a: Rectangle, b: Rectangle): boolean {
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}
