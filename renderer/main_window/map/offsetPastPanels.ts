/*
 * Takes the map's container less its padding as the free room, and looks for a floating panel over
 * the middle of it, margin included. If there is one, the offset leads from that middle to the
 * centre of the widest strip beside the panel; otherwise it is zero. The first match in document
 * order counts, and others are not looked at.
 */
import { pageRect } from '@app/ui/pagePixels';
import type { Map as MapLibreMap } from 'maplibre-gl';

/** Around a place that is shown. */
const MARGIN_PX = 24;

/** How far from the middle of the free map a place is seen that a floating panel would cover there. */
export function offsetPastPanels(map: MapLibreMap): [x: number, y: number] {
  const screen = pageRect(map.getContainer());
  const { left = 0, right = 0, top = 0, bottom = 0 } = map.getPadding();
  const room = new DOMRect(
    screen.x + left,
    screen.y + top,
    screen.width - left - right,
    screen.height - top - bottom,
  );
  const x = room.x + room.width / 2;
  const y = room.y + room.height / 2;
  const panel = [...document.querySelectorAll('[data-map-float]')]
    .map(pageRect)
    .find(
      (rect) =>
        Math.abs(rect.x + rect.width / 2 - x) < rect.width / 2 + MARGIN_PX &&
        Math.abs(rect.y + rect.height / 2 - y) < rect.height / 2 + MARGIN_PX,
    );
  if (!panel) return [0, 0];

  const besides = [
    { widthPx: panel.left - room.left, offset: [(room.left + panel.left) / 2 - x, 0] },
    { widthPx: room.right - panel.right, offset: [(panel.right + room.right) / 2 - x, 0] },
    { widthPx: panel.top - room.top, offset: [0, (room.top + panel.top) / 2 - y] },
    { widthPx: room.bottom - panel.bottom, offset: [0, (panel.bottom + room.bottom) / 2 - y] },
  ] satisfies { widthPx: number; offset: [number, number] }[];
  // A later strip must be strictly wider to win, so equal ones are settled in the order left,
  // right, above, below.
  return besides.reduce((one, other) => (other.widthPx > one.widthPx ? other : one)).offset;
}
