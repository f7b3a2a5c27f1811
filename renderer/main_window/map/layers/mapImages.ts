import type { Map as MapLibreMap, StyleImageMetadata } from 'maplibre-gl';
import { loadSvgImage } from './svgImage';

type MapImage = Parameters<MapLibreMap['addImage']>[1];

interface OwnImage {
  image: MapImage;
  options: Partial<StyleImageMetadata>;
  /** What the image was drawn from. */
  svg?: string;
}

/** Pixels a side of an icon for each of the map's, so that it stays sharp on every screen. */
export const ICON_PIXEL_RATIO = 2;

const imagesByMap = new WeakMap<MapLibreMap, Map<string, OwnImage>>();

/**
 * Adds an image of the program's own to the map, in place of one with the same id. It is put back
 * whenever a new base map comes without it.
 */
export function setMapImage(
  map: MapLibreMap,
  id: string,
  image: MapImage,
  options: Partial<StyleImageMetadata> = {},
): void {
  keepImage(map, id, { image, options });
}

/** Adds an icon that is written as SVG, in the colours that it has there. */
export async function setMapIcon(map: MapLibreMap, id: string, svg: string): Promise<void> {
  if (ownImages(map).get(id)?.svg === svg && map.hasImage(id)) return;
  const image = await loadSvgImage(svg, ICON_PIXEL_RATIO);
  keepImage(map, id, { image, options: { pixelRatio: ICON_PIXEL_RATIO }, svg });
}

function keepImage(map: MapLibreMap, id: string, own: OwnImage): void {
  ownImages(map).set(id, own);
  if (map.hasImage(id)) map.removeImage(id);
  map.addImage(id, own.image, own.options);
}

function ownImages(map: MapLibreMap): Map<string, OwnImage> {
  const known = imagesByMap.get(map);
  if (known) return known;
  const images = new Map<string, OwnImage>();
  imagesByMap.set(map, images);
  map.on('style.load', () => {
    for (const [id, { image, options }] of images) {
      if (!map.hasImage(id)) map.addImage(id, image, options);
    }
  });
  return images;
}
