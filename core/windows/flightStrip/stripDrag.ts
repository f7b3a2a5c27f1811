/*
 * Each move places the window by how far the cursor has gone since the start, not since the last
 * move, so rounding and clamping don't add up. A move without a start before it, or after the end,
 * does nothing.
 */
import type { BrowserWindow, Point, Rectangle, Screen } from 'electron';
import { clampStripBounds } from './stripBounds';

interface DragDeps {
  window: BrowserWindow;
  screen: Pick<Screen, 'getCursorScreenPoint' | 'getDisplayNearestPoint'>;
}

/** Moves the frameless strip with the cursor. */
export function createStripDrag({ window, screen }: DragDeps) {
  let from: { bounds: Rectangle; cursor: Point } | null = null;

  return {
    start(): void {
      from = { bounds: window.getBounds(), cursor: screen.getCursorScreenPoint() };
    },
    move(): void {
      if (!from) return;
      const cursor = screen.getCursorScreenPoint();
      const moved = {
        ...from.bounds,
        x: Math.round(from.bounds.x + cursor.x - from.cursor.x),
        y: Math.round(from.bounds.y + cursor.y - from.cursor.y),
      };
      // The display under the cursor sets the limits, so the strip can cross to another one.
      window.setBounds(clampStripBounds(moved, screen.getDisplayNearestPoint(cursor).workArea));
    },
    end(): void {
      from = null;
    },
  };
}
