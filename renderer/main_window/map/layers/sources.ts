import type { GeoJSON } from 'geojson';
import type {
  GeoJSONSource,
  GeoJSONSourceSpecification,
  Map as MapLibreMap,
  Source,
} from 'maplibre-gl';

const takesGeoJson = (source: Source): source is GeoJSONSource => source.type === 'geojson';

/** Replaces the data of a source, or adds the source with these options. */
export function setGeoJsonSource(
  map: MapLibreMap,
  id: string,
  data: GeoJSON,
  options?: Pick<GeoJSONSourceSpecification, 'tolerance'>,
): void {
  const source = map.getSource(id);
  if (source && takesGeoJson(source)) source.setData(data);
  else map.addSource(id, { type: 'geojson', data, ...options });
}
