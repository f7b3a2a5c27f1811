/*
 * Puts the airports on the map as a stack of MapLibre layers and keeps their data and colours up
 * to date. addAirportLayers comes first: it supplies the data, places the layers from bottom to
 * top, then sets colours and emphasis. After that, updateAirportFeatures replaces the data, and
 * applyAirportLabelColors follows a change of base map. All layers but the open airport's label
 * read one vector source and differ in their filters.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { DEFAULT_AIRPORT_FILTERS } from '@app/stores/airportFilters';
import type { AirportSummary } from '@common/airports/airport';
import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  Map as MapLibreMap,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { AIRPORT_LABEL_COLORS } from './airportColors';
import {
  type EmphasizedAirports,
  emphasizeAirports,
  nameOpenAirport,
  OPEN_AIRPORT_LABEL,
} from './airportEmphasis';
import {
  AIRPORT_HITBOX,
  type AirportLayerId,
  airportLayerFilter,
  hasValue,
  isMarked,
} from './airportLayerFilter';
import { AIRPORT_MARKERS, loadAirportMarkerImages, loadAirportPinImage } from './airportMarkers';
import type { MarkedAirports } from './airportProperties';
import { AIRPORT_SOURCE, setAirports } from './airportSource';

const DOT_COLOR = '#0FB5E8';

interface AirportOverview {
  /**
   * setAirports compares this list and the marks by identity: a new object with the same content
   * discards the kept tiles and has them all made again.
   */
  airports: readonly AirportSummary[];
  marked: MarkedAirports;
  emphasized: EmphasizedAirports;
  theme: BaseStyleKind;
}

/** Draws every airport as a small marker. */
export function addAirportLayers(map: MapLibreMap, overview: AirportOverview): void {
  const { airports, marked, emphasized, theme } = overview;
  // Data comes before layers, as MapLibre doesn't add a layer whose source it doesn't know.
  setAirports(map, airports, marked);
  nameOpenAirport(map, airports, emphasized);
  for (const layer of AIRPORT_LAYERS) placeLayer(map, layer);
  // This has to follow the layers: without the label layer it would return before setting any
  // colour.
  applyAirportLabelColors(map, theme);
  emphasizeAirports(map, emphasized);
}

export function updateAirportFeatures(
  map: MapLibreMap,
  airports: readonly AirportSummary[],
  marked: MarkedAirports,
): void {
  // setAirports would create a missing source, so this check keeps an update from adding one
  // before the layers are set up.
  if (map.getSource(AIRPORT_SOURCE)) setAirports(map, airports, marked);
}

/** Suits the markers and labels to the base map. */
export function applyAirportLabelColors(map: MapLibreMap, theme: BaseStyleKind): void {
  const { dotHalo, pinBodyColor, labelCustom, labelDefault, labelHalo } =
    AIRPORT_LABEL_COLORS[theme];
  // The pin's body colour depends on the theme, so its image is made anew each time. Nothing here
  // waits for the images, and they are asked for even while the layers are missing.
  void loadAirportPinImage(map, pinBodyColor);
  void loadAirportMarkerImages(map);
  // One layer stands for all of them, since addAirportLayers places them together.
  if (!map.getLayer('airport-labels')) return;
  map.setPaintProperty('airports-halo', 'circle-color', dotHalo);
  for (const id of ['airport-labels', OPEN_AIRPORT_LABEL]) {
    map.setPaintProperty(id, 'text-color', [
      'case',
      isMarked('isCustom'),
      labelCustom,
      labelDefault,
    ]);
    map.setPaintProperty(id, 'text-halo-color', labelHalo);
  }
}

/**
 * Starts with the default filters; useAirportFilters later sets the pilot's own. The source and
 * the one layer in its tiles have the same name, hence the constant twice.
 */
const layer = <Type extends 'circle' | 'symbol'>(id: AirportLayerId, type: Type) => ({
  id,
  type,
  source: AIRPORT_SOURCE,
  'source-layer': AIRPORT_SOURCE,
  filter: airportLayerFilter(id, DEFAULT_AIRPORT_FILTERS),
});

/** Where labels meet, the airport with procedures and more runways keeps its own. */
const IMPORTANCE: ExpressionSpecification = [
  '+',
  ['case', isMarked('hasProcedures'), 10, 0],
  ['get', 'runwayCount'],
];

/** The share of its size that an airport's dot has from afar, where thousands show at once. */
const PROMINENCE: ExpressionSpecification = [
  'case',
  isMarked('hasProcedures'),
  1,
  hasValue('surfaceType', 'paved'),
  0.8,
  0.65,
];
/**
 * prominent(3) gives 3 px with procedures, 2.4 px for other paved airports and 1.95 px for the
 * rest.
 */
const prominent = (px: number): ExpressionSpecification => ['*', px, PROMINENCE];

/** The width of an outline that the small ones get only from near by. */
const outlined = (px: number): ExpressionSpecification => [
  'case',
  isMarked('hasProcedures'),
  px,
  0,
];

/**
 * Shared by the overview's labels and that of the open airport, which may also overlap others. The
 * offset counts in ems, so the gap below the marker grows with the text.
 */
const LABEL: SymbolLayerSpecification['layout'] = {
  'text-field': ['get', 'icao'],
  'text-font': mapFontStack('bold'),
  'text-size': byZoom([6, 8], [10, 10], [14, 12]),
  'text-offset': [0, 1.2],
  'text-anchor': 'top',
};

/** Bottom to top. */
export const AIRPORT_LAYERS: (CircleLayerSpecification | SymbolLayerSpecification)[] = [
  {
    ...layer('airports-custom', 'symbol'),
    layout: {
      'icon-image': AIRPORT_MARKERS.custom,
      'icon-size': byZoom([0, 0.35], [4, 0.5], [8, 0.7], [12, 0.85]),
      'icon-anchor': 'bottom',
      'icon-allow-overlap': true,
    },
  },
  {
    ...layer('airports-glow', 'circle'),
    paint: {
      'circle-color': DOT_COLOR,
      'circle-radius': byZoom([0, 4], [4, 7], [8, 8]),
      'circle-blur': 1,
    },
  },
  {
    ...layer('airports-halo', 'circle'),
    paint: {
      'circle-radius': byZoom([0, 0.7], [3, 1.6], [6, 4.5], [10, 6.5], [14, 7.5]),
    },
  },
  {
    ...layer('airports', 'circle'),
    layout: { 'circle-sort-key': IMPORTANCE },
    paint: {
      'circle-color': DOT_COLOR,
      'circle-radius': byZoom(
        [0, prominent(0.9)],
        [3, prominent(1.5)],
        [6, prominent(3)],
        [10, 5],
        [14, 6],
      ),
      'circle-stroke-color': '#0d1a26',
      'circle-stroke-width': byZoom([5, 0], [7, outlined(0.9)], [8, 1]),
    },
  },
  {
    ...layer('airports-favorite', 'symbol'),
    layout: {
      'icon-image': ['case', isMarked('isHome'), AIRPORT_MARKERS.home, AIRPORT_MARKERS.favorite],
      'icon-size': byZoom([0, 0.45], [4, 0.7], [8, 0.9], [12, 1]),
      'icon-allow-overlap': true,
      'icon-ignore-placement': true,
    },
  },
  {
    ...layer('airport-labels', 'symbol'),
    minzoom: 6,
    layout: { ...LABEL, 'symbol-sort-key': ['-', 0, IMPORTANCE] },
    paint: { 'text-halo-width': 1 },
  },
  {
    id: OPEN_AIRPORT_LABEL,
    type: 'symbol',
    source: OPEN_AIRPORT_LABEL,
    layout: { ...LABEL, 'text-allow-overlap': true },
    paint: { 'text-halo-width': 1 },
  },
  {
    ...layer(AIRPORT_HITBOX, 'circle'),
    paint: {
      'circle-color': 'transparent',
      'circle-opacity': 0,
      'circle-radius': byZoom([0, 6], [4, 10], [6, 14], [10, 18], [14, 22]),
    },
  },
];
