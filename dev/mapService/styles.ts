/*
 * Builds a MapLibre style from one of three palettes and the address of the vector tiles.
 * worldStyle picks the colours, and small helpers write the expressions that recur in filters,
 * sizes and labels. Layers find their features by the names of the tile's source layers, so those
 * names and the properties class, admin_level and size have to agree with what the tiles hold. A
 * name that is only a string goes through isStyleName first, as worldStyle looks up the palette
 * without a check.
 */
import type {
  ExpressionSpecification,
  StyleSpecification,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { MAX_TILE_ZOOM } from './worldTiles';

/**
 * Colours by their use on the map. A new field needs a value in each palette, or satisfies fails
 * to compile.
 */
interface Palette {
  /**
   * Also fills the lakes and surrounds the names of waters, so that the halo blends into the
   * water.
   */
  sea: string;
  land: string;
  river: string;
  houses: string;
  road: string;
  border: string;
  stateBorder: string;
  country: string;
  /**
   * For the names of all places but countries.
   */
  town: string;
  /**
   * The letters of water names; the water itself takes sea or river.
   */
  water: string;
  /**
   * Around the names on land, to lift them off roads and borders.
   */
  halo: string;
}

const PALETTES = {
  dark: {
    sea: '#0c1219',
    land: '#1a212a',
    river: '#121a23',
    houses: '#20272f',
    road: '#2f3843',
    border: '#46535f',
    stateBorder: '#2d3742',
    country: '#8593a1',
    town: '#76838f',
    water: '#3f5468',
    halo: '#141a21',
  },
  positron: {
    sea: '#cfd9e0',
    land: '#f4f5f4',
    river: '#d3dde4',
    houses: '#ebecea',
    road: '#ffffff',
    border: '#a9b3ba',
    stateBorder: '#d5dadd',
    country: '#66727c',
    town: '#7a858e',
    water: '#7f97a8',
    halo: '#f8f9f8',
  },
  liberty: {
    sea: '#a9cce3',
    land: '#f5f1e6',
    river: '#a9cce3',
    houses: '#ebe4d6',
    road: '#f3c98b',
    border: '#a08fae',
    stateBorder: '#d5cbd9',
    country: '#4d4657',
    town: '#555048',
    water: '#4d7d9c',
    halo: '#fbf9f3',
  },
} satisfies Record<string, Palette>;

/**
 * A union of the three names rather than any string, because satisfies checks the palettes without
 * widening their keys.
 */
export type StyleName = keyof typeof PALETTES;

/**
 * Looks at own keys only, so a name like toString, which objects inherit, is refused.
 */
export const isStyleName = (name: string): name is StyleName => Object.hasOwn(PALETTES, name);

/**
 * Zoom and value take turns, with the zooms rising: byZoom(3, 0.4, 8, 1.4) gives 0.9 at zoom 5.5,
 * and stays at 0.4 below 3 and at 1.4 above 8.
 */
const byZoom = (...stops: number[]): ExpressionSpecification => [
  'interpolate',
  ['linear'],
  ['zoom'],
  ...stops,
];

/** A quiet map of the world. Its layers are named as those of the service that it stands in for. */
export function worldStyle(name: StyleName, tileUrl: string): StyleSpecification {
  const color = PALETTES[name];
  const ofClass = (value: string): ExpressionSpecification => ['==', ['get', 'class'], value];
  // A number does not equal a text in this comparison, so the tile has to hold the level as a
  // number.
  const ofLevel = (value: number): ExpressionSpecification => ['==', ['get', 'admin_level'], value];
  const source = 'openmaptiles';
  // Makes one layer for each class of place, so that each can begin at its own zoom. The sort key
  // is the size with its sign turned: lower keys are placed first, so a place of size 9 (-9) takes
  // the room before one of size 2 (-2).
  const place = (
    placeClass: string,
    minzoom: number,
    size: ExpressionSpecification,
  ): SymbolLayerSpecification => ({
    id: `place_${placeClass}`,
    type: 'symbol',
    source,
    'source-layer': 'place',
    minzoom,
    filter: ofClass(placeClass),
    layout: {
      'text-field': NAME,
      'text-font': FONT,
      'text-size': size,
      'text-max-width': 8,
      'symbol-sort-key': ['-', 0, ['get', 'size']],
    },
    paint: { 'text-color': color.town, 'text-halo-color': color.halo, 'text-halo-width': 1.2 },
  });

  // Later layers lie on top: lakes cover the rivers that run into them, and names come last. A
  // layer shows from its minzoom on and is gone at its maxzoom, so rivers and country names end at
  // zoom 8. The maxzoom of the source means something else: past it the map enlarges the last
  // tiles instead of asking for finer ones.
  return {
    version: 8,
    name,
    sources: {
      [source]: {
        type: 'vector',
        tiles: [tileUrl],
        maxzoom: MAX_TILE_ZOOM,
        attribution: 'Natural Earth, GeoNames',
      },
    },
    layers: [
      { id: 'background', type: 'background', paint: { 'background-color': color.sea } },
      {
        id: 'land',
        type: 'fill',
        source,
        'source-layer': 'land',
        paint: { 'fill-color': color.land },
      },
      {
        id: 'waterway',
        type: 'line',
        source,
        'source-layer': 'waterway',
        maxzoom: 8,
        paint: { 'line-color': color.river, 'line-width': byZoom(3, 0.4, 8, 1.4) },
      },
      {
        id: 'water',
        type: 'fill',
        source,
        'source-layer': 'water',
        paint: { 'fill-color': color.sea },
      },
      {
        id: 'landuse_residential',
        type: 'fill',
        source,
        'source-layer': 'landuse',
        minzoom: 7,
        paint: { 'fill-color': color.houses },
      },
      {
        id: 'highway',
        type: 'line',
        source,
        'source-layer': 'transportation',
        minzoom: 7,
        layout: { 'line-join': 'round' },
        paint: { 'line-color': color.road, 'line-width': byZoom(7, 0.6, 12, 3) },
      },
      {
        id: 'boundary_state',
        type: 'line',
        source,
        'source-layer': 'boundary',
        minzoom: 3,
        filter: ofLevel(4),
        paint: { 'line-color': color.stateBorder, 'line-width': byZoom(3, 0.5, 8, 1.2) },
      },
      {
        id: 'boundary_country',
        type: 'line',
        source,
        'source-layer': 'boundary',
        filter: ofLevel(2),
        layout: { 'line-join': 'round' },
        paint: { 'line-color': color.border, 'line-width': byZoom(0, 0.4, 4, 0.9, 10, 1.8) },
      },
      {
        id: 'water_name',
        type: 'symbol',
        source,
        'source-layer': 'water_name',
        layout: {
          'text-field': NAME,
          'text-font': FONT,
          'text-size': byZoom(1, 10, 6, 15),
          'text-letter-spacing': 0.12,
          'text-max-width': 7,
        },
        paint: { 'text-color': color.water, 'text-halo-color': color.sea, 'text-halo-width': 1 },
      },
      place('other', 11, byZoom(11, 10, 14, 12)),
      place('village', 9, byZoom(9, 10, 14, 13)),
      place('town', 7, byZoom(7, 10, 12, 14)),
      place('city', 4, byZoom(4, 10, 10, 16)),
      place('city_large', 3, byZoom(3, 10.5, 10, 19)),
      {
        id: 'place_country',
        type: 'symbol',
        source,
        'source-layer': 'place',
        maxzoom: 8,
        filter: ofClass('country'),
        layout: {
          'text-field': NAME,
          'text-font': FONT,
          'text-size': byZoom(1, 9.5, 6, 15),
          'text-transform': 'uppercase',
          'text-letter-spacing': 0.1,
          'text-max-width': 7,
          'symbol-sort-key': ['-', 0, ['get', 'size']],
        },
        paint: {
          'text-color': color.country,
          'text-halo-color': color.halo,
          'text-halo-width': 1.2,
        },
      },
    ],
  };
}

/**
 * Falls back to name where a feature has no name_en.
 */
const NAME: ExpressionSpecification = ['coalesce', ['get', 'name_en'], ['get', 'name']];
/** Without a fonts' address the map draws letters with the page's own fonts. */
const FONT = ['Inter Variable'];
