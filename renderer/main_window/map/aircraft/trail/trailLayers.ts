import { byZoom } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { AddLayerObject, ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';
import type { TouchdownFeatures, TrailFeatures } from './trailFeatures';

const HISTORY = 'flight-trail-history';
const LIVE = 'flight-trail-live';
const TOUCHDOWN = 'flight-touchdown';

/** By feet. */
const ALTITUDE_COLORS = [
  ...[0, '#1bc3f3', 5_000, '#68ca80', 15_000, '#f2cf3b'],
  ...[30_000, '#f49752', 45_000, '#fe8b83'],
] as const;

const trailLayer = (
  id: string,
  cap: 'butt' | 'round',
  opacity: number | ExpressionSpecification,
): AddLayerObject => ({
  id,
  type: 'line',
  source: id,
  layout: { 'line-cap': cap },
  paint: {
    'line-color': ['interpolate', ['linear'], ['get', 'alt'], ...ALTITUDE_COLORS],
    'line-width': byZoom([3, 1.2], [8, 2.5], [14, 4]),
    'line-opacity': opacity,
  },
});

/** Those of each source, the lowest first. */
const LAYERS: Record<string, AddLayerObject[]> = {
  // Round ends would shine through each other, like beads on a string.
  [HISTORY]: [
    trailLayer(HISTORY, 'butt', ['interpolate', ['linear'], ['get', 'age'], 0, 0.9, 90, 0.4]),
  ],
  [LIVE]: [trailLayer(LIVE, 'round', 0.95)],
  [TOUCHDOWN]: [
    {
      id: 'flight-touchdown-ring',
      type: 'circle',
      source: TOUCHDOWN,
      minzoom: 9,
      paint: {
        'circle-radius': byZoom([9, 6], [15, 18]),
        'circle-color': 'transparent',
        'circle-stroke-color': ['get', 'color'],
        'circle-stroke-width': 2,
        'circle-stroke-opacity': 0.9,
      },
    },
    {
      id: 'flight-touchdown-dot',
      type: 'circle',
      source: TOUCHDOWN,
      minzoom: 9,
      paint: { 'circle-radius': byZoom([9, 2.5], [15, 5]), 'circle-color': ['get', 'color'] },
    },
  ],
};

interface Trail {
  /** What won't change for a while. */
  history: TrailFeatures;
  live: TrailFeatures;
  touchdowns: TouchdownFeatures;
}

/** Draws those parts of the trail that are given. */
export function showTrail(map: MapLibreMap, { history, live, touchdowns }: Partial<Trail>): void {
  const parts = { [HISTORY]: history, [LIVE]: live, [TOUCHDOWN]: touchdowns };
  for (const [source, features] of Object.entries(parts)) {
    if (!features) continue;
    // The map would drop lines that are shorter than its tolerance, which from afar is all of them.
    setGeoJsonSource(map, source, features, { tolerance: 0 });
    for (const layer of LAYERS[source] ?? []) placeLayer(map, layer);
  }
}

export function removeTrail(map: MapLibreMap): void {
  for (const [source, layers] of Object.entries(LAYERS)) {
    removeLayers(
      map,
      layers.map(({ id }) => id),
      source,
    );
  }
}
