/*
 * Runs two separate effects: one watches the service of the elevations for as long as the map
 * stays the same, the other sets the terrain layers anew for each style, switch or kind of base
 * map.
 */
import { forEachStyle } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { isTileUrlPattern } from '@app/stores/settings/mapStyleUrl';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';
import { showTerrainLayers } from './terrainLayers';
import { watchElevations } from './watchElevations';

/** Shows hillshade and contour lines while enabled, but not over a base map of pictures. */
export function useTerrainShading(): void {
  const map = useMap();
  useEffect(() => watchElevations(map), [map]);

  const isEnabled = useMapStore((state) => state.terrainShadingEnabled);
  // The selector yields a boolean, so going from one tile pattern to another doesn't run the
  // effect again.
  const isImagery = useSettingsStore((state) => isTileUrlPattern(state.map.mapStyleUrl));
  useEffect(
    () => forEachStyle(map, () => showTerrainLayers(map, isEnabled && !isImagery)),
    [map, isEnabled, isImagery],
  );
}
