import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { Navaid } from '@common/nav/navaid';
import type { AddLayerObject, ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';
import { besideSymbol } from './besideSymbol';
import { navaidFeatures } from './navaidFeatures';
import { NAV_COLORS } from './navColors';
import { navLabelSizeByZoom } from './navLabelSizeByZoom';

/** Those around the open airport, and those of the procedure that is shown. */
type NavaidLayerId = 'nav-navaids' | 'nav-procedure-navaids';

/** Below it navaids would lie on top of each other: only the more important show, without a name. */
const CROWDED_ZOOM = 7;
/** From here on there is room for the ident in Morse code. */
const MORSE_LABEL_ZOOM = 9;

/** 0 for the most important. */
const RANK: ExpressionSpecification = ['get', 'rank'];

const IDENT_AND_FREQUENCY: ExpressionSpecification = [
  'concat',
  ['get', 'id'],
  '\n',
  ['get', 'freqDisplay'],
];

const navaidLayers = (id: NavaidLayerId): AddLayerObject[] => [
  {
    id,
    type: 'symbol',
    source: `${id}-source`,
    layout: {
      'icon-image': ['get', 'symbolType'],
      'icon-size': byZoom([5, 0.4], [8, 0.6], [12, 0.8], [16, 1]),
      'icon-rotate': ['get', 'roseRotation'],
      'icon-rotation-alignment': 'map',
      'icon-pitch-alignment': 'viewport',
      'icon-overlap': ['step', ['zoom'], 'never', CROWDED_ZOOM, 'always'],
      // Once all have room they lie in the order of the features.
      'symbol-sort-key': ['step', ['zoom'], RANK, CROWDED_ZOOM, 0],
    },
  },
  {
    id: `${id}-labels`,
    type: 'symbol',
    source: `${id}-source`,
    minzoom: CROWDED_ZOOM,
    layout: {
      'text-field': [
        'step',
        ['zoom'],
        IDENT_AND_FREQUENCY,
        MORSE_LABEL_ZOOM,
        ['concat', IDENT_AND_FREQUENCY, '\n', ['get', 'morse']],
      ],
      'text-font': mapFontStack('bold'),
      'text-size': navLabelSizeByZoom(10),
      ...besideSymbol(2.2),
      'symbol-sort-key': RANK,
    },
    paint: { 'text-color': ['get', 'color'], 'text-halo-width': 2 },
  },
];

/** Draws these navaids in place of those that the layer had. */
export function showNavaids(
  map: MapLibreMap,
  id: NavaidLayerId,
  navaids: readonly Navaid[],
  theme: BaseStyleKind,
): void {
  setGeoJsonSource(map, `${id}-source`, navaidFeatures(navaids, theme));
  for (const layer of navaidLayers(id)) placeLayer(map, layer);
  map.setPaintProperty(`${id}-labels`, 'text-halo-color', NAV_COLORS[theme].halo);
}
