import type { TFunction } from 'i18next';
import type { Map as MapLibreMap } from 'maplibre-gl';

/** By the class that the library gives each of its buttons. */
const NAMES = {
  'maplibregl-ctrl-zoom-in': 'profile.zoomIn',
  'maplibregl-ctrl-zoom-out': 'profile.zoomOut',
  'maplibregl-ctrl-compass': 'navigation.faceNorth',
} as const;

/** Names the library's buttons in the pilot's language; it would do so only once. */
export function nameMapButtons(map: MapLibreMap, t: TFunction): void {
  for (const [className, key] of Object.entries(NAMES)) {
    const button = map.getContainer().querySelector<HTMLButtonElement>(`.${className}`);
    if (button) button.title = button.ariaLabel = t(key);
  }
}
