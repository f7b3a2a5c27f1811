import { setMapIcon } from '@app/map/layers/mapImages';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { ROUTE_COLORS, type RouteKind } from './routeStyle';
import { WAYPOINT_SYMBOLS } from './waypointSymbols';

/** What a name in the plan belongs to, which colours the plate behind it. */
export type PlateKind = 'airport' | 'fix' | RouteKind;

/** Dark enough for white text, on every base map. */
const PLATE_COLORS: Record<PlateKind, string> = {
  ...ROUTE_COLORS.light.kinds,
  airport: '#a21cb5',
  enroute: '#75227f',
  fix: '#1f2937',
};

export const plateImage = (kind: PlateKind) => `route-plate-${kind}`;

/** Its rim is seen where the line is thinner than the arrow. */
const arrow = (widthPx: number, heightPx: number, width: number, points: string) => `
<svg xmlns="http://www.w3.org/2000/svg" width="${widthPx}" height="${heightPx}" viewBox="0 0 ${width} 12">
  <polygon points="${points}" fill="#fff" stroke="#1f2937" stroke-linejoin="round"/>
</svg>`;

/** As wide as most names. It is scaled whole: the map can't turn a plate whose corners stay as they are. */
const plate = (color: string) => `
<svg xmlns="http://www.w3.org/2000/svg" width="50" height="18">
  <rect width="50" height="18" rx="3" fill="${color}" fill-opacity="0.95"/>
</svg>`;

const ICONS: Record<string, string> = {
  'route-leg-arrow-forward': arrow(7.5, 9, 10, '1,2 9,6 1,10'),
  'route-leg-arrow-back': arrow(7.5, 9, 10, '9,2 1,6 9,10'),
  'route-direction-arrow': arrow(10, 6, 20, '1,1 19,6 1,11 5,6'),
  ...WAYPOINT_SYMBOLS,
};

/** Adds what plans and procedures are drawn with. */
export async function loadRouteImages(map: MapLibreMap): Promise<void> {
  await Promise.all([
    ...Object.entries(ICONS).map(([id, svg]) => setMapIcon(map, id, svg)),
    ...Object.entries(PLATE_COLORS).map(([kind, color]) =>
      setMapIcon(map, plateImage(kind as PlateKind), plate(color)),
    ),
  ]);
}
