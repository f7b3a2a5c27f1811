import { pageRect } from '@app/ui/pagePixels';
import { findCornerPanels, findDocks } from '@app/ui/panels/docks';
import { setRootVariable } from '@app/ui/panels/setRootVariable';
import { DOCK_GAP, dockReach, MIN_CARD_PX } from './mapPadding';

/** In place of how far the compass is lifted by itself; see `useStripRoom`. */
const ABOVE_STRIP = 'calc(var(--map-compass-lift, 0px) + 32px - var(--map-strip-reach, 32px))';

/**
 * The vertical profile goes under a small planner or briefing, which in a low window would cover what
 * floats above it. Compass, chart and replay then stand beside that panel, and so does the flight strip
 * where the panel reaches down to it. All stay where they are if there is no room.
 */
export function standBesidePanels(root: HTMLElement): void {
  const screen = pageRect(root);
  const docks = findDocks(root);
  const corner = findCornerPanels(root);
  const reachOn = (side: string) =>
    docks.filter((dock) => dock.side === side).map((dock) => dockReach(screen, dock));
  // Offsets tell where these are by themselves: they leave out what moves them from there.
  const startPx = Math.min(...corner.map(({ offsetLeft }) => offsetLeft));
  const leftPx = Math.max(0, ...reachOn('left'));
  const hasRoom = screen.width - leftPx - Math.max(0, ...reachOn('right')) >= MIN_CARD_PX;
  const lowestPx = Math.max(
    ...docks
      .filter((dock) => dock.side === 'left' && dockReach(screen, dock) > startPx)
      .map(({ rect }) => rect.bottom),
  );
  const isCovered = (topPx: number) => hasRoom && topPx < lowestPx;

  const bars = docks.filter(({ side, isProfile }) => side === 'bottom' && !isProfile);
  const isStripCovered = bars.some(
    ({ element, rect }) => element.closest('[data-map-float]') && isCovered(rect.top),
  );
  const isCornerCovered =
    bars.some(({ rect }) => isCovered(rect.top)) ||
    corner.some(({ offsetTop }) => isCovered(screen.top + offsetTop));

  const besidePx = `${leftPx + DOCK_GAP - startPx}px`;
  setRootVariable(root, '--map-strip-x', isStripCovered ? besidePx : '');
  setRootVariable(root, '--map-corner-x', isCornerCovered ? besidePx : '');
  setRootVariable(root, '--map-corner-y', isCornerCovered ? ABOVE_STRIP : '');
}

/** Has all stand where they are by themselves. */
export function putBack(root: HTMLElement): void {
  for (const name of ['strip-x', 'corner-x', 'corner-y'])
    setRootVariable(root, `--map-${name}`, '');
}
