import type { ReferenceLabelSettings } from '@app/stores/settings/referenceLabels';
import { DEFAULT_MAP_STYLE_URL } from '@common/settings/mapStyles';
import type { Map as MapLibreMap, StyleSpecification } from 'maplibre-gl';
import { placeLayer } from '../layers/placeLayer';
import { isMapDestroyed } from '../layers/styleReady';
import {
  buildReferenceLayers,
  REFERENCE_LAYER_PREFIX,
  REFERENCE_SOURCE_ID,
} from './referenceLayers';
import { fetchStyle } from './showBaseMap';

let referenceStyle: Promise<StyleSpecification> | null = null;

/** The drawn map whose names serve the others. It is fetched once, and again after a failure. */
function fetchReferenceStyle(): Promise<StyleSpecification> {
  referenceStyle ??= fetchStyle(DEFAULT_MAP_STYLE_URL).catch((error) => {
    referenceStyle = null;
    throw error;
  });
  return referenceStyle;
}

/**
 * Lays names and borders over a map that has none, in place of those laid before.
 */
export async function addReferenceLabels(
  map: MapLibreMap,
  language: string,
  settings: ReferenceLabelSettings,
  signal: AbortSignal,
): Promise<void> {
  const style = await fetchReferenceStyle();
  if (signal.aborted || isMapDestroyed(map)) return;
  if (!map.getSource(REFERENCE_SOURCE_ID)) {
    const source = Object.values(style.sources).find(({ type }) => type === 'vector');
    if (!source) return;
    if (style.glyphs && !map.getGlyphs()) map.setGlyphs(style.glyphs);
    map.addSource(REFERENCE_SOURCE_ID, source);
  }
  for (const id of map.getLayersOrder()) {
    if (id.startsWith(REFERENCE_LAYER_PREFIX)) map.removeLayer(id);
  }
  for (const layer of buildReferenceLayers(style, language, settings)) placeLayer(map, layer);
}
