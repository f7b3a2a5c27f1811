import { readFileSync, writeFileSync } from 'node:fs';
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
});

interface KeeperDeps {
  file: string;
  defaultSize: { width: number; height: number };
  screen: Pick<Screen, 'getAllDisplays'>;
  logger: Logger;
}

/** Brings a window back where and as it was, and notes its place when it closes. */
export function createWindowStateKeeper({ file, defaultSize, screen, logger }: KeeperDeps) {
  const saved = readState(file);
  const isReachable =
    saved && screen.getAllDisplays().some(({ workArea }) => overlap(saved, workArea));

  return {
    /** The window's first bounds: a place that has no display any more is left to the system. */
    bounds: isReachable
      ? { x: saved.x, y: saved.y, width: saved.width, height: saved.height }
      : defaultSize,

    restoreMode(window: BrowserWindow): void {
      if (saved?.isMaximized) window.maximize();
      if (saved?.isFullScreen) window.setFullScreen(true);
    },

    follow(window: BrowserWindow): void {
      window.on('close', () => {
        const state = {
          ...window.getNormalBounds(),
          isMaximized: window.isMaximized(),
          isFullScreen: window.isFullScreen(),
        };
        try {
          writeFileSync(file, JSON.stringify(state));
        } catch (error) {
          logger.main.warn('Could not save the window position', error);
        }
      });
    },
  };
}

function readState(file: string) {
  try {
    return savedState.safeParse(JSON.parse(readFileSync(file, 'utf8'))).data;
  } catch {
    return undefined; // No file yet, or one that can't be used: the defaults hold.
  }
}

function overlap(a: Rectangle, b: Rectangle): boolean {
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}
