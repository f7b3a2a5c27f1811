import { distanceField } from '@app/airport/layers/distanceField';
import { rendererLogger } from '@app/logging/rendererLogger';
import { byZoom } from '@app/map/layers/byZoom';
import { setMapImage } from '@app/map/layers/mapImages';
import { isMapDestroyed } from '@app/map/layers/styleReady';
import type { Map as MapLibreMap, SymbolLayerSpecification } from 'maplibre-gl';
import { readAircraftDrawing, svgAddress, svgText } from './aircraftDrawing';
import { loadAircraftShapeSvg } from './aircraftShapes';

const ICON_PX = 48;
/** Pixels a side for each of the map's. */
const PIXEL_RATIO = 2;
const FALLBACK_ICON_ID = 'ac-fallback';
const FALLBACK_SHAPE = 'Unidentified';

const iconId = (type: string) => `ac-${type}`;

/**
 * For features that have a `heading`, and whose `acIcon` is a type: its icon, or that of any
 * aircraft.
 */
export const AIRCRAFT_ICON_LAYOUT: SymbolLayerSpecification['layout'] = {
  'icon-image': [
    'coalesce',
    ['image', ['concat', iconId(''), ['get', 'acIcon']]],
    ['image', FALLBACK_ICON_ID],
  ],
  'icon-size': byZoom([3, 0.6], [6, 0.8], [10, 1], [14, 1.2]),
  'icon-rotate': ['get', 'heading'],
  'icon-rotation-alignment': 'map',
  'icon-allow-overlap': true,
  'icon-ignore-placement': true,
};

export const loadFallbackAircraftIcon = (map: MapLibreMap): Promise<void> =>
  loadIcon(map, FALLBACK_ICON_ID, FALLBACK_SHAPE);

/** Gives the map an icon for each of the types that has a silhouette. The style colours them. */
export async function loadAircraftIcons(map: MapLibreMap, types: Iterable<string>): Promise<void> {
  const named = [...new Set(types)].filter((type) => type !== '');
  await Promise.all(named.map((type) => loadIcon(map, iconId(type), type)));
}

async function loadIcon(map: MapLibreMap, id: string, type: string): Promise<void> {
  if (map.hasImage(id)) return;
  try {
    const svg = await loadAircraftShapeSvg(type);
    const picture = svg && (await rasterizeSvgIcon(svg));
    if (!picture || isMapDestroyed(map) || map.hasImage(id)) return;
    setMapImage(map, id, distanceField(picture), { sdf: true, pixelRatio: PIXEL_RATIO });
  } catch (error) {
    rendererLogger.map.warn(`No icon for aircraft type ${type}`, error);
  }
}

async function rasterizeSvgIcon(svg: string): Promise<ImageData | null> {
  const drawing = readAircraftDrawing(svg);
  if (!drawing) return null;
  const side = ICON_PX * PIXEL_RATIO;
  drawing.setAttribute('width', String(side));
  drawing.setAttribute('height', String(side));
  const image = new Image();
  image.src = svgAddress(svgText(drawing));
  await image.decode();
  // Drawn without the graphics card, which is slow to hand pixels back.
  const context = new OffscreenCanvas(side, side).getContext('2d', { willReadFrequently: true });
  if (!context) return null;
  context.drawImage(image, 0, 0);
  return context.getImageData(0, 0, side, side);
}
