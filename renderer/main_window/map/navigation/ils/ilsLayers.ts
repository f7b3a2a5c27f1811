/*
 * Draws localizers as arrowheads with a label, and their courses as dashed lines out along the
 * approach. `loadIlsSymbol` registers the arrowhead under the id that the icon layer asks for, and
 * `showLocalizers` fills the sources, places the layers and then colours the labels for the theme.
 * Glide slopes aren't drawn here: they only shift where a course line begins.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { Navaid } from '@common/nav/navaid';
import type { FeatureCollection, Point } from 'geojson';
import type { AddLayerObject, Map as MapLibreMap } from 'maplibre-gl';
import { besideSymbol } from '../besideSymbol';
import { frequencyMhz } from '../navaidFeatures';
import { ILS_COLOR, NAV_COLORS } from '../navColors';
import { navLabelSizeByZoom } from '../navLabelSizeByZoom';
import { setNavSymbol } from '../setNavSymbol';
import { localizerCourses, outboundCourse } from './glidePaths';

/**
 * The layers have no filters, so points and lines need sources of their own; otherwise the symbol
 * layers would take up the course lines too.
 */
const SOURCE = 'nav-ils-source';
const COURSE_SOURCE = 'nav-ils-course-source';
const SYMBOL_ID = 'ils-symbol';

/** An arrowhead that points out along the approach. */
const SYMBOL = `
<svg xmlns="http://www.w3.org/2000/svg" width="36" height="36" viewBox="0 0 36 36">
  <path d="M18 4 10 32 18 24 26 32z" fill="${ILS_COLOR}" stroke="${ILS_COLOR}"/>
  <path d="M18 4V32" stroke="#000" stroke-width="1.5"/>
</svg>`;

/**
 * The arrows can appear only once the map has an image with this id, so the promise matters to
 * whoever shows the localizers.
 */
export const loadIlsSymbol = (map: MapLibreMap): Promise<void> =>
  setNavSymbol(map, SYMBOL_ID, SYMBOL, ILS_COLOR);

/**
 * The symbol is drawn pointing up, so `rotation` is the outbound course itself: a bearing of 270
 * turns it to 90. Without a bearing it stays pointing north, and `localizerCourses` gives it no
 * line. An unknown runway becomes an empty text, which the label can join to the id.
 */
function localizerFeatures(localizers: readonly Navaid[]): FeatureCollection<Point> {
  return {
    type: 'FeatureCollection',
    features: localizers.map(
      ({ id, name, type, frequency, bearing, associatedRunway, latitude, longitude }) => ({
        type: 'Feature',
        geometry: { type: 'Point', coordinates: [longitude, latitude] },
        properties: {
          id,
          name,
          type,
          frequency,
          bearing,
          runway: associatedRunway ?? '',
          freqDisplay: frequencyMhz(frequency),
          rotation: bearing === null ? 0 : outboundCourse(bearing),
        },
      }),
    ),
  };
}

/**
 * The course line is placed first, then the arrow and the label. Arrows turn with the map and may
 * overlap, so that close neighbours don't hide each other. The label's colours are missing here
 * because they depend on the theme.
 */
const LAYERS: AddLayerObject[] = [
  {
    id: 'nav-ils-course',
    type: 'line',
    source: COURSE_SOURCE,
    paint: {
      'line-color': ILS_COLOR,
      'line-width': byZoom([8, 1], [12, 2], [16, 3]),
      'line-dasharray': [4, 2],
      'line-opacity': 0.8,
    },
  },
  {
    id: 'nav-ils',
    type: 'symbol',
    source: SOURCE,
    layout: {
      'icon-image': SYMBOL_ID,
      // From afar the arrows of an airport would cover it.
      'icon-size': byZoom([5, 0.2], [8, 0.5], [12, 0.7], [16, 1]),
      'icon-rotate': ['get', 'rotation'],
      'icon-rotation-alignment': 'map',
      'icon-allow-overlap': true,
    },
  },
  {
    id: 'nav-ils-labels',
    type: 'symbol',
    source: SOURCE,
    minzoom: 10,
    layout: {
      'text-field': ['concat', ['get', 'id'], ' ', ['get', 'runway'], '\n', ['get', 'freqDisplay']],
      'text-font': mapFontStack('semibold'),
      'text-size': navLabelSizeByZoom(9),
      ...besideSymbol(1.8),
    },
    paint: { 'text-halo-width': 1.5 },
  },
];

/** Draws these localizers with their courses in place of those that were there. */
export function showLocalizers(
  map: MapLibreMap,
  localizers: readonly Navaid[],
  glideSlopes: readonly Navaid[],
  theme: BaseStyleKind,
): void {
  // Both sources are written before the loop, as a layer needs its source to exist.
  setGeoJsonSource(map, COURSE_SOURCE, localizerCourses(localizers, glideSlopes));
  setGeoJsonSource(map, SOURCE, localizerFeatures(localizers));
  for (const layer of LAYERS) placeLayer(map, layer);
  const { ilsLabel, halo } = NAV_COLORS[theme];
  // Paint properties can be set only on a layer that is on the map, so this follows the loop. It
  // runs at each call, which lets a new theme take effect.
  map.setPaintProperty('nav-ils-labels', 'text-color', ilsLabel);
  map.setPaintProperty('nav-ils-labels', 'text-halo-color', halo);
}
