import type { FeatureCollection } from 'geojson';
import type { LayerSpecification, StyleImageInterface } from 'maplibre-gl';

export type AirportStyleLayer = Extract<LayerSpecification, { source: string }>;

/** What one kind of airport detail puts on the map, as plain data. */
export interface AirportDrawing {
  /** By source id. */
  sources: Record<string, FeatureCollection>;
  /** Bottom to top. */
  layers: AirportStyleLayer[];
  /** Patterns that the layers name, by image id. */
  images?: Record<string, StyleImageInterface>;
  /** White pictures that the layers colour, as SVG by image id. They may come after the layers. */
  icons?: Record<string, string>;
}

/** Leaves out the sources without features, and the layers that would draw them. */
export function airportDrawing({ sources, layers, ...pictures }: AirportDrawing): AirportDrawing {
  const filled = Object.entries(sources).filter(([, data]) => data.features.length > 0);
  const sourceIds = new Set(filled.map(([id]) => id));
  return {
    sources: Object.fromEntries(filled),
    layers: layers.filter((layer) => sourceIds.has(layer.source)),
    ...pictures,
  };
}
