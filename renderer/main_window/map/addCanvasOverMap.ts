import type { Map as MapLibreMap } from 'maplibre-gl';

/**
 * A clear sheet over the map, under its markers and buttons. It has the size that its user gives it, and
 * is drawn on in frames alone: after a drawing between two, the page waits for the graphics card.
 */
export function addCanvasOverMap(map: MapLibreMap): CanvasRenderingContext2D | null {
  const canvas = document.createElement('canvas');
  canvas.className = 'pointer-events-none absolute inset-0';
  map.getCanvas().after(canvas);
  return canvas.getContext('2d');
}

/** A clear sheet takes as much memory as a painted one. It needs a size again before it is drawn on. */
export function emptyCanvas({ canvas }: CanvasRenderingContext2D): void {
  Object.assign(canvas, { width: 0, height: 0 });
}

export function removeCanvas(context: CanvasRenderingContext2D): void {
  emptyCanvas(context);
  context.canvas.remove();
}
