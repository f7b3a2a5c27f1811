import type { Map as MapLibreMap, StyleSpecification } from 'maplibre-gl';

export interface BaseStyle {
  sourceIds: ReadonlySet<string>;
  layerIds: ReadonlySet<string>;
}

const baseStyles = new WeakMap<MapLibreMap, BaseStyle>();

/** Notes what belongs to the base map; everything else on the map is the program's own. */
export function rememberBaseStyle(map: MapLibreMap, style: StyleSpecification): void {
  baseStyles.set(map, {
    sourceIds: new Set(Object.keys(style.sources)),
    layerIds: new Set(style.layers.map((layer) => layer.id)),
  });
}

export const baseStyleOf = (map: MapLibreMap): BaseStyle | undefined => baseStyles.get(map);

export const isBaseLayer = (map: MapLibreMap, layerId: string): boolean =>
  baseStyles.get(map)?.layerIds.has(layerId) ?? false;
