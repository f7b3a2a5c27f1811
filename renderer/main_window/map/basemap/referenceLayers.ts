/*
 * Turns the layers of a drawn map into a second set that can lie over imagery. Each layer is first
 * sorted by its id into a category, and dropped if it has none or if that is switched off. Lines
 * and names then take separate paths, which meet in onReferenceSource for the new id, source and
 * lowest zoom. The given style is left unchanged, so it can be used again with another language or
 * other settings.
 */
import {
  type ReferenceLabelSettings,
  referenceLabelCategory,
} from '@app/stores/settings/referenceLabels';
import type {
  LayerSpecification,
  LineLayerSpecification,
  StyleSpecification,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { labelLanguageCode, localiseTextField } from './labelLanguage';
import { withoutMaritimeBoundaries } from './maritimeBoundaries';

/**
 * ownLayers.ts counts this id among the base map sources, so layers that draw from it don't follow
 * to the next base map.
 */
export const REFERENCE_SOURCE_ID = 'ref-basemap';
/**
 * addReferenceLabels removes every layer whose id begins with this before it lays new ones, so no
 * other layer may use it.
 */
export const REFERENCE_LAYER_PREFIX = 'ref-';

/** Imagery needs its detail to be seen, and so fewer names than a drawn map. */
const REFERENCE_MIN_ZOOMS: Record<string, number> = {
  place_state: 4,
  place_city: 5,
  place_town: 8,
  place_village: 10,
  place_suburb: 11,
  place_other: 11,
  water_name: 5,
  highway_name_motorway: 8,
  highway_name_other: 11,
};

const BOLD_NAMES = /^place_(country|state|city_large)/;
const WHITE = [1, 1, 1];
const WATER = [0.81, 0.9, 1];

type ReferenceLayer = LineLayerSpecification | SymbolLayerSpecification;

/** The names and borders of a drawn map, made to be read on imagery. */
export function buildReferenceLayers(
  style: StyleSpecification,
  language: string,
  settings: ReferenceLabelSettings,
): ReferenceLayer[] {
  return style.layers.flatMap<ReferenceLayer>((layer) => {
    const category = referenceLabelCategory(layer.id);
    if (!category || !settings.show[category]) return [];
    if (layer.type === 'line') return [referenceLine(layer)];
    if (layer.type !== 'symbol' || !layer.layout?.['text-field']) return [];
    const tint = category === 'water' ? WATER : WHITE;
    return [referenceName(layer, tint, language, settings)];
  });
}

function referenceLine(layer: LineLayerSpecification): LineLayerSpecification {
  return {
    ...onReferenceSource(layer),
    filter: withoutMaritimeBoundaries(layer.filter),
    paint: { ...layer.paint, 'line-color': 'rgba(255, 255, 255, 0.55)' },
  };
}

function referenceName(
  layer: SymbolLayerSpecification,
  tint: number[],
  language: string,
  { brightness, sizeScale }: ReferenceLabelSettings,
): SymbolLayerSpecification {
  // A new object, so the changes below don't reach the layer of the style that was passed in.
  const layout = withoutIcons(layer.layout);
  const code = labelLanguageCode(language);
  if (code !== null) layout['text-field'] = localiseTextField(layout['text-field'], code);
  if ('text-size' in layout) layout['text-size'] = scaleTextSize(layout['text-size'], sizeScale);
  // Tested on the id before it gets its prefix: place_city_large is bold, place_city is not.
  if (BOLD_NAMES.test(layer.id)) layout['text-font'] = ['Noto Sans Bold'];
  // The tint holds shares of full colour: white at brightness 0.8 gives 255 × 1 × 0.8 = 204 for
  // each part.
  const color = tint.map((part) => Math.round(255 * part * brightness));
  return {
    ...onReferenceSource(layer),
    layout,
    paint: {
      ...withoutIcons(layer.paint),
      'text-color': `rgb(${color.join(', ')})`,
      'text-halo-color': 'rgba(0, 0, 0, 0.85)',
      'text-halo-width': 1.6,
      'text-halo-blur': 0.4,
    },
  };
}

/**
 * The later of the two zooms wins: a place_city layer that starts at 3 is held back to 5, one that
 * starts at 7 keeps its 7.
 */
function onReferenceSource<Layer extends Extract<LayerSpecification, { source: string }>>(
  layer: Layer,
): Layer {
  return {
    ...layer,
    id: `${REFERENCE_LAYER_PREFIX}${layer.id}`,
    source: REFERENCE_SOURCE_ID,
    minzoom: Math.max(layer.minzoom ?? 0, REFERENCE_MIN_ZOOMS[layer.id] ?? 0),
  };
}

function withoutIcons(properties: object = {}): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(properties).filter(([name]) => !name.startsWith('icon-')),
  );
}

/** Scales a size, or each size that an expression can come to. */
export function scaleTextSize(size: unknown, factor: number): unknown {
  if (factor === 1) return size;
  if (typeof size === 'number') return size * factor;
  if (!Array.isArray(size)) return size;
  const firstSize = { interpolate: 4, step: 2 }[String(size[0])];
  if (firstSize === undefined) return size;
  // Sizes sit at every second place from the first one. In ['step', ['zoom'], 10, 6, 12] these are
  // places 2 and 4, so 10 and 12 are scaled and the zoom 6 between them is not.
  return size.map((part, index) => {
    const isSize = index >= firstSize && (index - firstSize) % 2 === 0;
    return isSize && typeof part === 'number' ? part * factor : part;
  });
}
