import type { SymbolLayerSpecification } from 'maplibre-gl';

/** Puts a text below its symbol or, where others stand there, on another side. */
export const besideSymbol = (distanceEm: number): SymbolLayerSpecification['layout'] => ({
  'text-variable-anchor': [
    ...(['top', 'bottom', 'left', 'right'] as const),
    ...(['top-left', 'top-right', 'bottom-left', 'bottom-right'] as const),
  ],
  'text-radial-offset': distanceEm,
  'text-justify': 'auto',
});
