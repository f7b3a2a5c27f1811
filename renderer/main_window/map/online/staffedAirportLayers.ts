/*
 * Marks staffed airports with a ring in the colour of their top position and a strip of letters
 * for the positions. The staffing becomes one point for each airport found in the list, and style
 * expressions read the rest from its properties. Ring and strip share that source, so a change of
 * staffing replaces the data, while a change of theme changes the colours. renderStaffedAirports
 * sets the source first, then the layers, then the strip's text.
 */
import { AIRPORT_LABEL_COLORS } from '@app/map/airports/airportColors';
import { type BaseStyleKind, isLightMap } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { pointFeature } from '@app/map/layers/pointFeature';
import { removeLayers } from '@app/map/layers/removeLayers';
import { showLayers } from '@app/map/layers/showLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { AirportAtcRole, AtcStaffing } from '@app/stores/onlineRecords';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  Map as MapLibreMap,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { AIRPORT_ATC_ROLES, ATC_ROLE_COLORS } from './atcRoles';

const SOURCE = 'network-atc-source';
const RING_ID = 'network-atc-ring';
const STRIP_ID = 'network-atc-strip';
/** Nearer than this, the strip also says which positions are not staffed. */
const WHOLE_STRIP_ZOOM = 6;

/** Airports that the simulator lacks have no place on the map. */
function staffedAirportFeatures(staffing: AtcStaffing, airports: readonly AirportSummary[]) {
  const features = Object.values(staffing).flatMap(({ icao, top, roles, atisCode }) => {
    const airport = findAirport(airports, icao);
    if (!airport) return [];
    return [pointFeature(airport, { icao, top, roles: roles.join(' '), atis: atisCode ?? '' })];
  });
  // An airport that isn't found gives an empty list, which flatMap drops.
  return { type: 'FeatureCollection' as const, features };
}

type RoleColors = Record<AirportAtcRole | 'ATIS', string>;

/** The colours of the roles, in tones that can be read on a light map. */
const ROLE_COLORS_ON_LIGHT: RoleColors = {
  ATIS: '#875600',
  DEL: '#07699a',
  GND: '#0d7449',
  TWR: '#ba2e28',
  APP: '#a64307',
};

/**
 * The roles are one text, such as "TWR GND", and this looks for a part of it. That works because
 * no role's name is contained in another's.
 */
const isStaffed = (role: string): ExpressionSpecification => ['in', role, ['get', 'roles']];

/** Such as "GT K": ground and tower are staffed, and information K is the latest. */
function atcStripTextField(colors: RoleColors, dimColor: string): ExpressionSpecification {
  // The order of the entries is the order of the letters in the strip.
  const letters = Object.entries(AIRPORT_ATC_ROLES) as [AirportAtcRole, string][];
  // The space belongs to the code, so that a strip without an ATIS doesn't end in a blank.
  const atis = [
    ['case', ['==', ['get', 'atis'], ''], '', ['concat', ' ', ['get', 'atis']]],
    { 'text-color': colors.ATIS },
  ];
  // For the far view: a position that isn't staffed becomes an empty text and takes no room, so
  // the strip closes up.
  const staffed = letters.flatMap(([role, letter]) => [
    ['case', isStaffed(role), letter, ''],
    { 'text-color': colors[role] },
  ]);
  // For the near view: each letter keeps its place and only its colour tells whether it is
  // staffed.
  const all = letters.flatMap(([role, letter]) => [
    letter,
    { 'text-color': ['case', isStaffed(role), colors[role], dimColor] },
  ]);
  // The style's types want a list whose length they can count.
  return [
    'step',
    ['zoom'],
    ['format', ...staffed, ...atis],
    WHOLE_STRIP_ZOOM,
    ['format', ...all, ...atis],
  ] as unknown as ExpressionSpecification;
}

/**
 * The fill is transparent, so the airport's own symbol shows through the ring. A top position that
 * is none of the four, as with an ATIS alone, falls to the last colour.
 */
const ring = ({ APP, TWR, GND, DEL, ATIS }: RoleColors): CircleLayerSpecification => ({
  id: RING_ID,
  type: 'circle',
  source: SOURCE,
  paint: {
    'circle-opacity': 0,
    'circle-radius': byZoom([0, 2.5], [3, 4], [6, 7], [10, 9.5], [14, 11]),
    'circle-stroke-color': [
      'match',
      ['get', 'top'],
      ...['APP', APP, 'TWR', TWR],
      ...['GND', GND, 'DEL', DEL],
      ATIS,
    ] as unknown as ExpressionSpecification,
    'circle-stroke-width': byZoom([0, 1], [6, 1.5], [12, 2]),
    'circle-stroke-opacity': 0.9,
  },
});

/**
 * Below zoom 6 the strip begins 1.1 text sizes to the right of the airport; from there on its top
 * left corner is 2.1 to the right and 1.2 down. The text itself is set in renderStaffedAirports,
 * as it depends on the colours.
 */
const strip = (theme: BaseStyleKind): SymbolLayerSpecification => ({
  id: STRIP_ID,
  type: 'symbol',
  source: SOURCE,
  minzoom: 3,
  layout: {
    'text-font': mapFontStack('bold'),
    'text-size': byZoom([3, 7], [6, 8], [10, 10], [14, 12]),
    'text-letter-spacing': 0.25,
    'text-anchor': ['step', ['zoom'], 'left', WHOLE_STRIP_ZOOM, 'top-left'],
    'text-offset': [
      'step',
      ['zoom'],
      ['literal', [1.1, 0]],
      WHOLE_STRIP_ZOOM,
      ['literal', [2.1, 1.2]],
    ],
    // Right beside the airport's own name.
    'text-padding': 0,
  },
  paint: {
    'text-halo-color': AIRPORT_LABEL_COLORS[theme].labelHalo,
    'text-halo-width': 1.25,
  },
});

/** Rings the airports that have a controller or an ATIS, and says which. */
export function renderStaffedAirports(
  map: MapLibreMap,
  staffing: AtcStaffing,
  airports: readonly AirportSummary[],
  theme: BaseStyleKind,
): void {
  const isLight = isLightMap(theme);
  const colors = isLight ? ROLE_COLORS_ON_LIGHT : ATC_ROLE_COLORS;
  const dimColor = isLight ? 'rgba(26, 26, 26, 0.45)' : 'rgba(255, 255, 255, 0.45)';
  setGeoJsonSource(map, SOURCE, staffedAirportFeatures(staffing, airports));
  showLayers(map, [ring(colors), strip(theme)]);
  // The layer has to be on the map before its text can be set. Setting it each time also brings a
  // change of theme to a strip that is already there.
  map.setLayoutProperty(STRIP_ID, 'text-field', atcStripTextField(colors, dimColor));
}

export const removeStaffedAirportLayers = (map: MapLibreMap): void =>
  removeLayers(map, [RING_ID, STRIP_ID], SOURCE);
