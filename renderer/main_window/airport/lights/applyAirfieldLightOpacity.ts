/*
 * Sets one opacity on all runway and taxiway light layers that are on the map.
 */
import type { Map as MapLibreMap } from 'maplibre-gl';
import { RUNWAY_LIGHT_LAYERS } from './runwayLightLayers';
import { TAXIWAY_LIGHT_LAYERS } from './taxiwayLightLayers';

/** Lights that are wholly dark cost the map nothing. */
export function applyAirfieldLightOpacity(map: MapLibreMap, intensity: number): void {
  // Rounded so that tiny changes of the sun cause no repaint: 0.503 and 0.498 both become 0.5.
  const opacity = Number(intensity.toFixed(2));
  for (const { id, type } of [...TAXIWAY_LIGHT_LAYERS, ...RUNWAY_LIGHT_LAYERS]) {
    const property = type === 'line' ? 'line-opacity' : 'circle-opacity';
    if (map.getLayer(id) && map.getPaintProperty(id, property) !== opacity) {
      map.setPaintProperty(id, property, opacity);
    }
  }
}
