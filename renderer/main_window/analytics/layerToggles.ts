/*
 * Pairs each reported map layer with a test that reads from the map's state whether it is on.
 * Airways have a mode instead of a flag, and any mode but 'off' counts as on, so going from one
 * such mode to another does not look like switching the layer.
 */
import type { MapState } from '@app/stores/useMapStore';
import type { AnalyticsEventProperties } from '@common/analytics/events';

interface LayerToggle {
  /**
   * Only names that the 'layer_enabled' event accepts will compile, so a new layer has to be known
   * there too.
   */
  layer: AnalyticsEventProperties<'layer_enabled'>['layer'];
  isOn: (map: MapState) => boolean;
}

/** The map's switches whose use is reported. */
export const ANALYTICS_LAYER_TOGGLES: LayerToggle[] = [
  { layer: 'vatsim', isOn: (map) => map.vatsimEnabled },
  { layer: 'ivao', isOn: (map) => map.ivaoEnabled },
  { layer: 'sim_traffic', isOn: (map) => map.simTrafficEnabled },
  { layer: 'weather_radar', isOn: (map) => map.weatherRadarEnabled },
  { layer: 'clouds', isOn: (map) => map.cloudLayerEnabled },
  { layer: 'flight_trail', isOn: (map) => map.flightTrailEnabled },
  { layer: 'range_rings', isOn: (map) => map.rangeRingsEnabled },
  { layer: 'terrain_3d', isOn: (map) => map.terrain3dEnabled },
  { layer: 'terrain_shading', isOn: (map) => map.terrainShadingEnabled },
  { layer: 'night_mode', isOn: (map) => map.isNightMode },
  { layer: 'navaids', isOn: (map) => map.navVisibility.navaids },
  { layer: 'ils', isOn: (map) => map.navVisibility.ils },
  { layer: 'airspaces', isOn: (map) => map.navVisibility.airspaces },
  { layer: 'airways', isOn: (map) => map.navVisibility.airwaysMode !== 'off' },
];
