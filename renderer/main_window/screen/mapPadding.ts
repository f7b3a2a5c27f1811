import type { DockRect, DockSide } from '@app/ui/panels/docks';

export type MapPadding = Record<DockSide, number>;

/** Room between a dock and what the camera frames, in pixels. */
export const DOCK_GAP = 12;
/** What the report of a landing needs beside a panel, and the flight strip with what floats above it. */
export const MIN_CARD_PX = 288;
const MAX_SIDES_SHARE = 0.75;
const MAX_TOP_SHARE = 1 / 3;
const MAX_HEIGHT_SHARE = 2 / 3;

/** How far a dock reaches into the screen from its own side. */
export function dockReach(root: DOMRectReadOnly, { side, rect }: DockRect): number {
  if (rect.width <= 0 || rect.height <= 0) return 0;
  const reach = {
    left: rect.right - root.left,
    right: root.right - rect.left,
    top: rect.bottom - root.top,
    bottom: root.bottom - rect.top,
  }[side];
  return Math.max(0, reach);
}

/** The part of the map that docks cover, side by side, as padding for its camera. */
export function computeMapPadding(
  root: DOMRectReadOnly,
  docks: DockRect[],
  gap = DOCK_GAP,
): MapPadding {
  const padding: MapPadding = { top: 0, bottom: 0, left: 0, right: 0 };
  for (const dock of docks) {
    const reach = dockReach(root, dock);
    if (reach > 0) padding[dock.side] = Math.max(padding[dock.side], reach + gap);
  }
  const sides = padding.left + padding.right;
  const sidesAllowed = root.width * MAX_SIDES_SHARE;
  if (sides > sidesAllowed) {
    padding.left *= sidesAllowed / sides;
    padding.right *= sidesAllowed / sides;
  }
  padding.top = Math.min(padding.top, root.height * MAX_TOP_SHARE);
  // Taken from both, what the docks leave keeps its middle, where a followed aircraft is.
  const excess = padding.top + padding.bottom - root.height * MAX_HEIGHT_SHARE;
  if (excess > 0) {
    padding.top = Math.max(0, padding.top - excess / 2);
    padding.bottom = root.height * MAX_HEIGHT_SHARE - padding.top;
  }
  return padding;
}
