import { rendererLogger } from '@app/logging/rendererLogger';
import { byZoom } from '@app/map/layers/byZoom';
import { setTintableIcon } from '@app/map/layers/setTintableIcon';
import type { Map as MapLibreMap, SymbolLayerSpecification } from 'maplibre-gl';
import { readAircraftDrawing, svgText } from './aircraftDrawing';
import { loadAircraftShapeSvg } from './aircraftShapes';

const ICON_PX = 48;
/** Pixels a side for each of the map's. */
const PIXEL_RATIO = 2;
const FALLBACK_ICON_ID = 'ac-fallback';
const FALLBACK_SHAPE = 'Unidentified';

const iconId = (type: string) => `ac-${type}`;

/** A network's 1,500 pilots would cover whole continents if they were as large from afar. */
export const AIRCRAFT_ICON_SIZES: [zoom: number, size: number][] = [
  [1, 0.18],
  [3, 0.32],
  [6, 0.7],
  [10, 1],
  [14, 1.2],
];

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
  'icon-size': byZoom(...AIRCRAFT_ICON_SIZES),
  'icon-rotate': ['get', 'heading'],
  'icon-rotation-alignment': 'map',
  'icon-allow-overlap': true,
  'icon-ignore-placement': true,
};

/**
 * Gives the map an icon for any aircraft, and one for each of the types that has a silhouette. The
 * style colours them. What is drawn with them afterwards finds them there.
 */
export async function loadAircraftIcons(map: MapLibreMap, types: Iterable<string>): Promise<void> {
  const named = [...new Set(types)].filter((type) => type !== '');
  const areNew = await Promise.all([
    loadIcon(map, FALLBACK_ICON_ID, FALLBACK_SHAPE),
    ...named.map((type) => loadIcon(map, iconId(type), type)),
  ]);
  if (areNew.includes(true)) await nextFrame(map);
}

/** Only as it draws does the map tell its workers, which lay out the symbols, of new images. */
async function nextFrame(map: MapLibreMap): Promise<void> {
  const frame = map.once('render');
  map.triggerRepaint();
  await frame;
}

/** Answers whether the map has got a new icon. */
async function loadIcon(map: MapLibreMap, id: string, type: string): Promise<boolean> {
  if (map.hasImage(id)) return false;
  try {
    const shape = await loadAircraftShapeSvg(type);
    const drawing = shape && readAircraftDrawing(shape);
    if (!drawing) return false;
    drawing.setAttribute('width', String(ICON_PX));
    drawing.setAttribute('height', String(ICON_PX));
    await setTintableIcon(map, id, svgText(drawing), PIXEL_RATIO);
    return true;
  } catch (error) {
    rendererLogger.map.warn(`No icon for aircraft type ${type}`, error);
    return false;
  }
}
