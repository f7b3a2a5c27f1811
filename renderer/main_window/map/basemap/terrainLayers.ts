import { placeLayer } from '@app/map/layers/placeLayer';
import { setLayersVisible } from '@app/map/layers/setLayersVisible';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type {
  AddLayerObject,
  ExpressionSpecification,
  HillshadeLayerSpecification,
  Map as MapLibreMap,
  RasterDEMSourceSpecification,
} from 'maplibre-gl';
import { baseStyleKind } from './baseStyleKind';
import { getDemSource } from './demSource';
import { TERRAIN_MAX_ZOOM } from './elevationTile';
import { mapFontStack } from './mapFontStack';

export const TERRAIN_SOURCE_ID = 'terrain-dem';
const HILLSHADE_SOURCE_ID = 'terrain-hillshade-dem';
const CONTOUR_SOURCE_ID = 'terrain-contours';
const HILLSHADE_LAYER_ID = 'terrain-hillshade';

const CONTOUR_LABELS_ID = 'terrain-contour-labels';
const ATTRIBUTION = '<a href="https://mapterhorn.com/attribution" target="_blank">Mapterhorn</a>';

/** Metres from one contour line to the next, and to the next that is drawn stronger, by zoom. */
const CONTOUR_STEPS_M = { 11: [200, 1000], 12: [100, 500], 13: [50, 200], 14: [20, 100] };
const CONTOUR_ZOOMS = { minzoom: 11, maxzoom: 15 };
const CONTOUR_COLOR = 'rgba(180, 140, 80, 0.5)';
const ON_DARK = {
  'text-color': 'rgba(180, 140, 80, 0.8)',
  'text-halo-color': 'rgba(0, 0, 0, 0.7)',
};
const ON_LIGHT = {
  'text-color': 'rgba(110, 78, 30, 0.9)',
  'text-halo-color': 'rgba(255, 255, 255, 0.7)',
};

const IS_MAJOR: ExpressionSpecification = ['==', ['get', 'level'], 1];

const contours = {
  source: CONTOUR_SOURCE_ID,
  'source-layer': 'contours',
  // Of a tilted map, the nearest parts would have them from further away.
  minzoom: CONTOUR_ZOOMS.minzoom,
};
const LAYERS: AddLayerObject[] = [
  {
    id: HILLSHADE_LAYER_ID,
    type: 'hillshade',
    source: HILLSHADE_SOURCE_ID,
    minzoom: 7,
    paint: {
      'hillshade-exaggeration': 0.5,
      'hillshade-shadow-color': '#000000',
      'hillshade-highlight-color': '#ffffff',
      'hillshade-illumination-direction': 315,
    },
  },
  {
    id: 'terrain-contour-lines',
    type: 'line',
    ...contours,
    paint: { 'line-color': CONTOUR_COLOR, 'line-width': ['case', IS_MAJOR, 1.2, 0.5] },
  },
  {
    id: CONTOUR_LABELS_ID,
    type: 'symbol',
    ...contours,
    filter: IS_MAJOR,
    layout: {
      'symbol-placement': 'line',
      'text-field': ['concat', ['number-format', ['get', 'ele'], {}], ' m'],
      'text-font': mapFontStack('regular'),
      'text-size': 10,
    },
    paint: { 'text-halo-width': 1 },
  },
];

/** The shades of the mountains and the lines of equal height, under the names of the base map. */
export function showTerrainLayers(map: MapLibreMap, isShown: boolean): void {
  if (isShown) {
    addElevations(map, HILLSHADE_SOURCE_ID);
    if (!map.getSource(CONTOUR_SOURCE_ID)) {
      map.addSource(CONTOUR_SOURCE_ID, {
        type: 'vector',
        tiles: [contourTiles()],
        ...CONTOUR_ZOOMS,
      });
    }
    for (const layer of LAYERS) placeLayer(map, layer);
    lightSlopes(map, slopeLights.get(map) ?? {});
    const kind = baseStyleKind(useSettingsStore.getState().map.mapStyleUrl);
    for (const [name, value] of Object.entries(kind === 'dark' ? ON_DARK : ON_LIGHT)) {
      map.setPaintProperty(CONTOUR_LABELS_ID, name as keyof typeof ON_DARK, value);
    }
  }
  const ids = LAYERS.map(({ id }) => id);
  setLayersVisible(map, ids, isShown);
}

type SlopeLight = NonNullable<HillshadeLayerSpecification['paint']>;
/** Slopes that are switched on later are lit like all the rest. */
const slopeLights = new WeakMap<MapLibreMap, SlopeLight>();

/** Sets from where and how strongly the shades of the mountains are lit, whether they are shown or not. */
export function lightSlopes(map: MapLibreMap, light: SlopeLight): void {
  slopeLights.set(map, light);
  if (!map.getLayer(HILLSHADE_LAYER_ID)) return;
  for (const [name, value] of Object.entries(light)) {
    map.setPaintProperty(HILLSHADE_LAYER_ID, name as keyof SlopeLight, value);
  }
}

/** Terrain and hillshade each want a source of their own; they share its tiles all the same. */
export function addElevations(map: MapLibreMap, sourceId: string): void {
  if (map.getSource(sourceId)) return;
  const source: RasterDEMSourceSpecification = {
    type: 'raster-dem',
    encoding: 'terrarium',
    tiles: [getDemSource().sharedDemProtocolUrl],
    tileSize: 256,
    maxzoom: TERRAIN_MAX_ZOOM,
    attribution: ATTRIBUTION,
  };
  map.addSource(sourceId, source);
}

const contourTiles = () =>
  getDemSource().contourProtocolUrl({
    thresholds: CONTOUR_STEPS_M,
    overzoom: 1,
    elevationKey: 'ele',
    levelKey: 'level',
    contourLayer: 'contours',
  });
