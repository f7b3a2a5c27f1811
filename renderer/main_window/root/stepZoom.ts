import { ZOOM_RANGE } from '@app/stores/settings/interfaceScale';
import { useSettingsStore } from '@app/stores/useSettingsStore';

/** Zooms the interface one step in (1) or out (-1), or back to its normal size (0). */
export function stepZoom(direction: -1 | 0 | 1): void {
  const { appearance, setZoomLevel } = useSettingsStore.getState();
  setZoomLevel(direction === 0 ? 1 : appearance.zoomLevel + direction * ZOOM_RANGE.step);
}
