import { setMapImage } from '@app/map/layers/mapImages';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { distanceField } from './distanceField';

/** Adds an SVG picture whose colour the style chooses. */
export async function setTintableIcon(map: MapLibreMap, id: string, svg: string): Promise<void> {
  if (map.hasImage(id)) return;
  const image = new Image();
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
  await image.decode();
  const { width, height } = image;
  // Drawn without the graphics card, which is slow to hand pixels back.
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('No canvas to draw on');
  context.drawImage(image, 0, 0);
  setMapImage(map, id, distanceField(context.getImageData(0, 0, width, height)), { sdf: true });
}
