/*
 * Draws the tracks from one source that holds lines and label points together, with each layer
 * filtering out its share by geometry, selection and status. showNatTracks fills the source, then
 * sets the layers, and hands back the function that stops the labels from being turned.
 * removeNatTracks takes the layers away together with their source.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { removeLayers } from '@app/map/layers/removeLayers';
import { showLayers } from '@app/map/layers/showLayers';
import { showLineLabels } from '@app/map/lines/lineLabels';
import { navLabelSizeByZoom } from '@app/map/navigation/navLabelSizeByZoom';
import { ROUTE_COLORS } from '@app/planner/map/routeStyle';
import type {
  ExpressionSpecification,
  LineLayerSpecification,
  Map as MapLibreMap,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { natTrackFeatures, type ShownTrack } from './natTrackFeatures';

const SOURCE = 'nat-tracks-source';
/** Wide enough to be pointed at. */
export const NAT_TRACK_HIT = 'nat-tracks-hit';

/**
 * The label points are in the same source, so the line layers have to ask for their geometry.
 */
const IS_LINE: ExpressionSpecification = ['==', ['geometry-type'], 'LineString'];
/**
 * The property is a boolean, as "all" and "!" expect, so it needs no comparison.
 */
const IS_SELECTED: ExpressionSpecification = ['get', 'selected'];
/**
 * Upcoming and expired tracks both fail this, and share the fainter line and label.
 */
const IS_CURRENT: ExpressionSpecification = ['==', ['get', 'status'], 'current'];
const WIDTH = byZoom([3, 1.5], [6, 2.5]);

/**
 * The order is that of drawing: the selected line lies over the others, and the labels over all
 * lines. The filters of the three visible line layers exclude each other, so a track is drawn by
 * one of them; a new condition has to keep it that way. The hit layer is transparent rather than
 * switched off, because the map finds no features on a layer whose visibility is none.
 */
function layers(theme: BaseStyleKind): (LineLayerSpecification | SymbolLayerSpecification)[] {
  const { kinds, otherTracks, note, halo } = ROUTE_COLORS[theme];
  return [
    {
      id: 'nat-tracks-line',
      type: 'line',
      source: SOURCE,
      filter: ['all', IS_LINE, ['!', IS_SELECTED], IS_CURRENT],
      layout: { 'line-cap': 'butt', 'line-join': 'round' },
      paint: {
        'line-color': otherTracks,
        'line-width': WIDTH,
        'line-opacity': 0.6,
        'line-dasharray': [3, 2],
      },
    },
    {
      id: 'nat-tracks-upcoming-line',
      type: 'line',
      source: SOURCE,
      filter: ['all', IS_LINE, ['!', IS_SELECTED], ['!', IS_CURRENT]],
      layout: { 'line-cap': 'round', 'line-join': 'round' },
      paint: {
        'line-color': otherTracks,
        'line-width': WIDTH,
        'line-opacity': 0.35,
        'line-dasharray': [0.5, 2],
      },
    },
    {
      id: 'nat-tracks-selected-line',
      type: 'line',
      source: SOURCE,
      filter: ['all', IS_LINE, IS_SELECTED],
      layout: { 'line-cap': 'round', 'line-join': 'round' },
      paint: {
        'line-color': kinds.track,
        'line-width': byZoom([3, 2.5], [6, 4]),
        'line-opacity': 0.9,
      },
    },
    {
      id: NAT_TRACK_HIT,
      type: 'line',
      source: SOURCE,
      filter: IS_LINE,
      paint: { 'line-width': 18, 'line-opacity': 0 },
    },
    {
      id: 'nat-tracks-labels',
      type: 'symbol',
      source: SOURCE,
      filter: ['==', ['geometry-type'], 'Point'],
      layout: {
        // From afar the tracks lie too close for more than their letters.
        'text-field': ['step', ['zoom'], ['get', 'letter'], 4, ['get', 'label']],
        'text-font': mapFontStack('bold'),
        'text-size': navLabelSizeByZoom(10),
        'text-letter-spacing': 0.05,
        'text-rotate': ['get', 'rotate'],
        'text-rotation-alignment': 'map',
        // A track without its letter can't be told from the next.
        'text-allow-overlap': true,
      },
      paint: {
        'text-color': note,
        'text-opacity': ['case', IS_CURRENT, 1, 0.6],
        'text-halo-color': halo,
        'text-halo-width': 1.5,
      },
    },
  ];
}

/** Draws these tracks in place of those that the map had. Answers how to let their labels be. */
export function showNatTracks(
  map: MapLibreMap,
  tracks: readonly ShownTrack[],
  selectedName: string | null,
  theme: BaseStyleKind,
): () => void {
  // The source comes first, since the map refuses a layer whose source it doesn't know.
  const stopTurning = showLineLabels(map, SOURCE, natTrackFeatures(tracks, selectedName));
  showLayers(map, layers(theme));
  return stopTurning;
}

export function removeNatTracks(map: MapLibreMap): void {
  // Just the ids are needed, and they are the same in each theme, so this also removes what was
  // drawn in another one. The source goes along with them, as the map won't drop one that a layer
  // still uses.
  const ids = layers('dark').map(({ id }) => id);
  removeLayers(map, ids, SOURCE);
}
