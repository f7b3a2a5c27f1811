import type { TFunction } from 'i18next';
import type { Map as MapLibreMap } from 'maplibre-gl';

/** By the class that the library gives each of its buttons. */
const NAMES = {
  'maplibregl-ctrl-zoom-in': 'profile.zoomIn',
  'maplibregl-ctrl-zoom-out': 'profile.zoomOut',
  'maplibregl-ctrl-compass': 'navigation.faceNorth',
  'maplibregl-ctrl-attrib-button': 'navigation.credits',
} as const;

/** Names the map and its own buttons in the pilot's language; the library would do so only once. */
export function nameMapButtons(map: MapLibreMap, t: TFunction): void {
  map.getCanvas().ariaLabel = t('navigation.map');
  for (const [className, key] of Object.entries(NAMES)) {
    const button = map.getContainer().querySelector<HTMLElement>(`.${className}`);
    if (button) button.title = button.ariaLabel = t(key);
  }
}
