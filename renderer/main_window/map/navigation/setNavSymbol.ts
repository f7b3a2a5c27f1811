/*
 * Registers an image under an id for the map to use. The SVG is tried first, and a rejection is
 * logged and answered with a dot drawn on an offscreen canvas, so the id still gets an image. An
 * error from the dot itself does reach the caller.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { ICON_PIXEL_RATIO, setMapIcon, setMapImage } from '@app/map/layers/mapImages';
import type { Map as MapLibreMap } from 'maplibre-gl';

const DOT_RADIUS = 10;
const DOT_RIM = 2;

/** Puts a symbol on the map, or a dot of its colour where the browser can't draw it. */
export async function setNavSymbol(
  map: MapLibreMap,
  id: string,
  svg: string,
  color: string,
): Promise<void> {
  try {
    await setMapIcon(map, id, svg);
  } catch (error) {
    rendererLogger.map.warn(`No symbol ${id}, a dot instead`, error);
    setMapImage(map, id, dot(color), { pixelRatio: ICON_PIXEL_RATIO });
  }
}

function dot(color: string): ImageData {
  const center = DOT_RADIUS + DOT_RIM;
  // The half width is 10 + 2 = 12, so a ratio of 2 would give 48 pixels. The rim straddles the
  // circle's edge and reaches 11, which leaves 1 free.
  const size = 2 * center * ICON_PIXEL_RATIO;
  const context = new OffscreenCanvas(size, size).getContext('2d');
  if (!context) throw new Error('No canvas to draw on');
  context.scale(ICON_PIXEL_RATIO, ICON_PIXEL_RATIO);
  context.arc(center, center, DOT_RADIUS, 0, 2 * Math.PI);
  context.fillStyle = color;
  context.fill();
  context.lineWidth = DOT_RIM;
  context.strokeStyle = '#fff';
  context.stroke();
  return context.getImageData(0, 0, size, size);
}
