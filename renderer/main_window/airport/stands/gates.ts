/*
 * Describes how stands and helipads are drawn: one source of points and four layers that share it.
 * Helipads get a square ground and stands a ring, told apart by the layers' filters, while names
 * and icons serve both. The drawing starts with the plain paint, and the search highlight later
 * repaints the rings, icons and names through the exported layer ids.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import type { ExpressionSpecification } from 'maplibre-gl';
import { type AirportDrawing, airportDrawing } from '../layers/airportDrawing';
import { airportLayerZoom } from '../layers/airportLayerZoom';
import { byPickState, PICK_COLORS } from '../layers/pickState';
import { gateFeatures } from './gateFeatures';
import { GATE_ICONS } from './gateIcons';
import { gatePaintExpressions, isHelipad } from './gatePaint';

/** The source, and the layer of the icons. */
export const GATES = 'airport-gates';
/**
 * The search highlight finds its layers by these ids and skips an id that the map doesn't have.
 */
export const GATE_RINGS = 'airport-gates-ring';
/**
 * Not among the layers that a search repaints, so the ground keeps its look throughout.
 */
export const HELIPAD_GROUNDS = 'airport-gates-helipad-bg';
export const GATE_LABELS = 'airport-gate-labels';

/**
 * Has to stay below 17: the stops further down go on to ZOOM + 2, 17 and 19, and MapLibre wants
 * them in rising order.
 */
const ZOOM = airportLayerZoom.startupLocations;

/** Stands and helipads: where the pilot picks the start of the next flight. */
export function drawGates(airport: AirportData): AirportDrawing {
  const paint = gatePaintExpressions(null);
  // Layers are listed from the bottom up. MapLibre places symbols from the top layer down, so the
  // icons claim their room first and the names below try their four anchors around them. Moving
  // the names above the icons would turn that round.
  return airportDrawing({
    sources: { [GATES]: gateFeatures(airport) },
    layers: [
      {
        id: HELIPAD_GROUNDS,
        type: 'symbol',
        source: GATES,
        minzoom: ZOOM,
        filter: isHelipad,
        layout: {
          ...alongHeading,
          'icon-image': 'gate-helipad-bg',
          'icon-size': byZoom([ZOOM, 0.45], [ZOOM + 2, 0.65], [19, 1]),
        },
        paint: {
          'icon-color': byPickState(PICK_COLORS),
          'icon-opacity': byPickState({ selected: 0.95, hovered: 0.85, idle: 0.7 }),
        },
      },
      {
        id: GATE_RINGS,
        type: 'circle',
        source: GATES,
        minzoom: ZOOM,
        filter: ['!', isHelipad],
        paint: paint.ring,
      },
      {
        id: GATE_LABELS,
        type: 'symbol',
        source: GATES,
        minzoom: ZOOM,
        layout: {
          'text-field': ['get', 'name'],
          'text-font': mapFontStack('bold'),
          'text-size': byZoom([ZOOM, 9], [17, 12], [19, 14]),
          'text-variable-anchor': ['top', 'bottom', 'left', 'right'],
          'text-radial-offset': scaled(1.85),
        },
        paint: {
          ...paint.label,
          'text-color': byPickState({
            selected: PICK_COLORS.selected,
            hovered: '#e2e8f0',
            idle: '#e2e8f0',
          }),
          'text-halo-color': '#0f172a',
          'text-halo-width': 1.5,
        },
      },
      {
        id: GATES,
        type: 'symbol',
        source: GATES,
        minzoom: ZOOM,
        layout: {
          ...alongHeading,
          // Keeps the names of other stands, which lie below, out of the way.
          'icon-ignore-placement': false,
          'icon-padding': 0,
          'icon-image': ['get', 'iconName'],
          // From afar a stand is but a dot.
          'icon-size': byZoom(
            [ZOOM, ['case', isHelipad, 0.24, 0]],
            [ZOOM + 2, scaled(0.46)],
            [19, scaled(0.68)],
          ),
        },
        paint: paint.icon,
      },
    ],
    icons: GATE_ICONS,
  });
}

/**
 * Turns an icon with the map, so that it keeps pointing along the stand's heading, and shows it
 * even where icons crowd. Spread it first in a layout: the icon layer then overrides
 * "icon-ignore-placement", which would otherwise let names run across the icons.
 */
const alongHeading = {
  'icon-rotate': ['get', 'heading'] as ExpressionSpecification,
  'icon-rotation-alignment': 'map',
  'icon-allow-overlap': true,
  'icon-ignore-placement': true,
} as const;

/**
 * Keeps sizes and distances in proportion to the stand: 0.46 becomes 0.322 at scale 0.7 and 0.552
 * at 1.2. For the names the result is in ems, so it grows with the text too.
 */
const scaled = (size: number): ExpressionSpecification => ['*', ['get', 'iconScale'], size];
