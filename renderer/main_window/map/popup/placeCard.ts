import { clamp } from '@common/math/clamp';
import type { Map as MapLibreMap, Popup } from 'maplibre-gl';

const GAP_PX = 14;
/** What stands at the bottom of the map itself. */
const CREDITS_PX = 36;

/**
 * Has the map put a card above or below its place, or beside it where neither has room for it between
 * the panels.
 */
export function placeCard(map: MapLibreMap, popup: Popup): void {
  const heightPx = popup.getElement()?.offsetHeight ?? 0;
  const { clientWidth, clientHeight } = map.getContainer();
  const { top = 0, bottom: panels = 0, left = 0, right = 0 } = map.getPadding();
  const bottom = panels + CREDITS_PX;
  const { x, y } = map.project(popup.getLngLat());
  const end = clientHeight - bottom;
  const hasRoom = Math.max(y - top, end - y) >= heightPx + GAP_PX;
  popup.setPadding({ left, right, top, bottom });
  if (hasRoom) {
    popup.options.anchor = undefined;
    popup.setOffset(GAP_PX);
    return;
  }
  const isOnRight = x < (left + clientWidth - right) / 2;
  popup.options.anchor = isOnRight ? 'left' : 'right';
  const middle = clamp(y, top + heightPx / 2, Math.max(top, end - heightPx / 2));
  popup.setOffset([isOnRight ? GAP_PX : -GAP_PX, middle - y]);
}
