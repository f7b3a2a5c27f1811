import type { MapState } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { addElevations, TERRAIN_SOURCE_ID } from './terrainLayers';

/** Whether mountains rise: if the pilot wants them, and the simulator can spare the graphics card. */
export const terrain3dActive = (
  { terrain3dEnabled, saveGpuWhileFlying }: MapState,
  isSimulatorConnected: boolean,
): boolean => terrain3dEnabled && !(saveGpuWhileFlying && isSimulatorConnected);

/** Raises the mountains of a flat map, or lays it flat. */
export function raiseTerrain(map: MapLibreMap, isRaised: boolean): void {
  if (isRaised === Boolean(map.getTerrain())) return;
  if (isRaised) addElevations(map, TERRAIN_SOURCE_ID);
  map.setTerrain(isRaised ? { source: TERRAIN_SOURCE_ID, exaggeration: 1 } : null);
}
