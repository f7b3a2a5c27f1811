import type { LayerSpecification, StyleSpecification } from 'maplibre-gl';
import type { BaseStyleKind } from './baseStyleKind';

interface NameColors {
  halo: string;
  /** By what the names belong to. */
  names: Record<string, string>;
}

const NAME_COLORS: { [Kind in BaseStyleKind]?: NameColors } = {
  dark: {
    halo: 'rgba(8, 12, 18, 0.85)',
    names: {
      place: '#d5dce3',
      water_name: '#8db4d6',
      waterway: '#8db4d6',
      transportation_name: '#a3afba',
    },
  },
  light: {
    halo: 'rgba(255, 255, 255, 0.85)',
    names: {
      place: '#333d47',
      water_name: '#3b6c91',
      waterway: '#3b6c91',
      transportation_name: '#56616b',
    },
  },
};

/**
 * Base maps whisper their names, which get lost once clouds, mountains or daylight lie over the ground.
 * They get colours that stand out from all of these.
 */
export function withReadableNames(
  style: StyleSpecification,
  kind: BaseStyleKind,
): StyleSpecification {
  const colors = NAME_COLORS[kind];
  if (!colors) return style;
  return { ...style, layers: style.layers.map((layer) => withReadableName(layer, colors)) };
}

function withReadableName(layer: LayerSpecification, { halo, names }: NameColors) {
  if (layer.type !== 'symbol' || !layer.layout?.['text-field']) return layer;
  const { 'source-layer': subject = '', layout, paint } = layer;
  const color = names[subject];
  // The numbers of roads stand on shields.
  const isShield = subject === 'transportation_name' && layout['icon-image'] !== undefined;
  if (!color || isShield) return layer;
  const outline = { 'text-halo-color': halo, 'text-halo-width': 1.4, 'text-halo-blur': 0.4 };
  return { ...layer, paint: { ...paint, ...outline, 'text-color': color } };
}
