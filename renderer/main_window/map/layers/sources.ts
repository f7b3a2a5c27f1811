import type { GeoJSON } from 'geojson';
import type { GeoJSONSource, Map as MapLibreMap, Source } from 'maplibre-gl';
import { runWhenMapIdle } from './styleReady';

const takesGeoJson = (source: Source): source is GeoJSONSource => source.type === 'geojson';

/** Replaces the data of a source, or adds the source. */
export function setGeoJsonSource(map: MapLibreMap, id: string, data: GeoJSON): void {
  const source = map.getSource(id);
  if (source && takesGeoJson(source)) source.setData(data);
  else map.addSource(id, { type: 'geojson', data });
}

/** Removes what there is of them once the map has settled. */
export function removeLayersAndSource(
  map: MapLibreMap,
  layerId: string,
  sourceId: string,
  extraLayerIds: readonly string[] = [],
): void {
  runWhenMapIdle(map, () => {
    for (const id of [...extraLayerIds, layerId]) {
      if (map.getLayer(id)) map.removeLayer(id);
    }
    if (map.getSource(sourceId)) map.removeSource(sourceId);
  });
}
