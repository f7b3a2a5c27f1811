import type { Map as MapLibreMap } from 'maplibre-gl';
import { distanceField } from './distanceField';
import { setMapImage } from './mapImages';
import { loadSvgImage } from './svgImage';

/** Adds an icon that is written as SVG, and whose colour the style chooses. */
export async function setTintableIcon(
  map: MapLibreMap,
  id: string,
  svg: string,
  pixelRatio = 1,
): Promise<void> {
  if (map.hasImage(id)) return;
  const image = await loadSvgImage(svg, pixelRatio);
  const { width, height } = image;
  // Drawn without the graphics card, which is slow to hand pixels back.
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('No canvas to draw on');
  context.drawImage(image, 0, 0, width, height);
  const field = distanceField(context.getImageData(0, 0, width, height));
  setMapImage(map, id, field, { sdf: true, pixelRatio });
}
