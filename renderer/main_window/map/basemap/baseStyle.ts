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

/** Takes back what was noted of a style that didn't come to the map. */
export function restoreBaseStyle(map: MapLibreMap, base: BaseStyle | undefined): void {
  if (base) baseStyles.set(map, base);
}

export const baseStyleOf = (map: MapLibreMap): BaseStyle | undefined => baseStyles.get(map);

export const isBaseLayer = (map: MapLibreMap, layerId: string): boolean =>
  baseStyles.get(map)?.layerIds.has(layerId) ?? false;
