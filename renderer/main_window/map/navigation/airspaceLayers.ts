/*
 * Turns airspaces into GeoJSON polygons and draws them as a fill, two kinds of outline and names
 * along the border. Each feature carries its own colours and opacity, worked out from its class
 * and the theme, and the layers read them through expressions. All four layers share one source,
 * so a single write to it changes them together. Because colours are stored in the features, a
 * change of theme needs `showAirspaces` to run again.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { unwrapLine } from '@common/geo/angles';
import type { LonLat } from '@common/geo/position';
import type { Airspace, AirspaceClass } from '@common/nav/airspace';
import type { FeatureCollection, Polygon } from 'geojson';
import type { AddLayerObject, LineLayerSpecification, Map as MapLibreMap } from 'maplibre-gl';
import { NAV_COLORS } from './navColors';

const SOURCE = 'nav-airspaces-source';

interface AirspaceStyle {
  fill: string;
  border: string;
  opacity: number;
  dashed?: true;
}

/**
 * The record must have an entry for every member of `AirspaceClass`, or it doesn't compile. The
 * fill layer halves `opacity`: the 0.15 of class A is drawn as 0.075.
 */
const AIRSPACE_STYLES: Record<AirspaceClass, AirspaceStyle> = {
  A: { fill: '#3b82f6', border: '#1d4ed8', opacity: 0.15 },
  B: { fill: '#3b82f6', border: '#1d4ed8', opacity: 0.15 },
  C: { fill: '#d946ef', border: '#a21caf', opacity: 0.15 },
  D: { fill: '#3b82f6', border: '#3b82f6', opacity: 0.1, dashed: true },
  E: { fill: '#22c55e', border: '#16a34a', opacity: 0.08, dashed: true },
  F: { fill: '#f59e0b', border: '#d97706', opacity: 0.1, dashed: true },
  G: { fill: '#6b7280', border: '#4b5563', opacity: 0.05, dashed: true },
  CTR: { fill: '#3b82f6', border: '#3b82f6', opacity: 0.2 },
  TMA: { fill: '#d946ef', border: '#a21caf', opacity: 0.15 },
  R: { fill: '#ef4444', border: '#dc2626', opacity: 0.2 },
  P: { fill: '#ef4444', border: '#dc2626', opacity: 0.2 },
  Q: { fill: '#ef4444', border: '#b91c1c', opacity: 0.15, dashed: true },
  W: { fill: '#f59e0b', border: '#d97706', opacity: 0.15, dashed: true },
  GP: { fill: '#6b7280', border: '#4b5563', opacity: 0.1, dashed: true },
  OTHER: { fill: '#6b7280', border: '#4b5563', opacity: 0.1, dashed: true },
};

/** In one piece across the date line; null where there is no area, or one around a pole. */
function ringOf({ coordinates }: Airspace): LonLat[] | null {
  // Unwrapping comes first: the comparison of first and last longitude below means something only
  // when the longitudes run on without a jump.
  const ring = unwrapLine(coordinates);
  const [first, , third] = ring;
  const last = ring.at(-1);
  // Fewer than three points enclose nothing. A ring around a pole doesn't come back to its first
  // longitude once unwrapped: 0, 90, 180, 270, 360 ends 360 degrees away and gives null, while an
  // ordinary closed ring ends at a difference of 0.
  return first && third && last && Math.abs(last[0] - first[0]) < 180 ? ring : null;
}

export function airspaceFeatures(
  airspaces: readonly Airspace[],
  theme: BaseStyleKind,
): FeatureCollection<Polygon> {
  const isOnDark = theme === 'dark' || theme === 'satellite';
  return {
    type: 'FeatureCollection',
    features: airspaces.flatMap((airspace) => {
      const ring = ringOf(airspace);
      // An empty array lets `flatMap` leave the airspace out, so there can be fewer features than
      // airspaces.
      if (!ring) return [];
      const { class: airspaceClass, name, upperLimit, lowerLimit } = airspace;
      const { fill, border, opacity, dashed } = AIRSPACE_STYLES[airspaceClass];
      return {
        type: 'Feature',
        geometry: { type: 'Polygon', coordinates: [ring] },
        properties: {
          class: airspaceClass,
          name,
          upperLimit,
          lowerLimit,
          // The border's colour is the darker one.
          color: isOnDark ? fill : border,
          fillColor: fill,
          fillOpacity: opacity,
          dashed: dashed ? 1 : 0,
        },
      };
    }),
  };
}

/**
 * Solid and dashed borders get a layer each, and the filter sends every feature to just one of
 * them. For 0 the spread adds nothing, so the solid layer has no dash array.
 */
const outline = (dashed: 0 | 1): Omit<LineLayerSpecification, 'id'> => ({
  type: 'line',
  source: SOURCE,
  filter: ['==', ['get', 'dashed'], dashed],
  paint: {
    'line-color': ['get', 'color'],
    'line-width': byZoom([4, 1], [8, 1.5], [12, 2]),
    'line-opacity': 0.6,
    ...(dashed && { 'line-dasharray': [3, 2.5] }),
  },
});

const LAYERS: AddLayerObject[] = [
  {
    id: 'nav-airspaces-fill',
    type: 'fill',
    source: SOURCE,
    paint: {
      'fill-color': ['get', 'fillColor'],
      'fill-opacity': ['*', 0.5, ['get', 'fillOpacity']],
    },
  },
  { id: 'nav-airspaces-outline', ...outline(0) },
  { id: 'nav-airspaces-outline-dashed', ...outline(1) },
  {
    id: 'nav-airspaces-labels',
    type: 'symbol',
    source: SOURCE,
    minzoom: 8,
    layout: {
      'text-field': ['get', 'name'],
      'text-font': mapFontStack('bold'),
      'text-size': byZoom([8, 10], [12, 12]),
      'symbol-placement': 'line',
      'symbol-spacing': 300,
      'text-max-angle': 45,
      'text-pitch-alignment': 'viewport',
      'text-padding': 20,
    },
    paint: { 'text-color': ['get', 'color'], 'text-halo-width': 6, 'text-halo-blur': 1 },
  },
];

/** Draws these airspaces in place of those that were there. */
export function showAirspaces(
  map: MapLibreMap,
  airspaces: readonly Airspace[],
  theme: BaseStyleKind,
): void {
  // The source has to be there before the layers that name it.
  setGeoJsonSource(map, SOURCE, airspaceFeatures(airspaces, theme));
  for (const layer of LAYERS) placeLayer(map, layer);
  // The halo is the one colour that isn't stored in the features. It can be set only once the
  // label layer exists, hence after the loop.
  map.setPaintProperty('nav-airspaces-labels', 'text-halo-color', NAV_COLORS[theme].halo);
}
