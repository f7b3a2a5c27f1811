import type { ExpressionSpecification, FilterSpecification, Map as MapLibreMap } from 'maplibre-gl';

const ON_LAND: ExpressionSpecification = ['!=', ['get', 'maritime'], 1];

/** Takes the boundaries off the sea, where they only cross routes. */
export function hideMaritimeBoundaries(map: MapLibreMap): void {
  for (const layer of map.getStyle().layers) {
    if (layer.type !== 'line' || layer['source-layer'] !== 'boundary') continue;
    const filter = withoutMaritimeBoundaries(layer.filter);
    if (filter !== layer.filter) map.setFilter(layer.id, filter);
  }
}

export function withoutMaritimeBoundaries(
  filter: FilterSpecification | undefined,
): FilterSpecification {
  if (filter === undefined) return ON_LAND;
  const written = JSON.stringify(filter);
  // Filters of the old kind, which read no property with `get`, can't hold this condition.
  if (written.includes('maritime') || !written.includes('["get"')) return filter;
  return ['all', filter as ExpressionSpecification, ON_LAND];
}
