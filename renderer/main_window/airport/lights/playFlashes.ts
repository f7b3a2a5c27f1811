import { addCanvasOverMap, emptyCanvas, removeCanvas } from '@app/map/addCanvasOverMap';
import type { LonLat } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';

/** A light at the moment that it is lit. */
export interface Flash {
  position: LonLat;
  sprite: HTMLCanvasElement;
  radiusPx: number;
  opacity: number;
}

export interface FlashingLights {
  /** Where lights flash that can be seen from this height, lit or not. */
  positionsAt: (zoom: number) => readonly LonLat[];
  litAt: (timeMs: number, zoom: number) => readonly Flash[];
  /** The next moment at which others are lit. */
  nextChangeMs: (timeMs: number) => number;
  /** How long it takes until each has been lit once. */
  cycleMs: number;
}

/** Changes closer together than this look like one. */
const SHORTEST_WAIT_MS = 16;

/**
 * Flashes lights over the map, which itself draws nothing for them. Where none of them is in view
 * everything rests until the map moves. Answers how to stop.
 */
export function playFlashes(map: MapLibreMap, lights: FlashingLights): () => void {
  const context = addCanvasOverMap(map);
  if (!context) return () => undefined;
  const { canvas } = context;
  const lessMotion = matchMedia('(prefers-reduced-motion: reduce)');
  let timer: ReturnType<typeof setTimeout> | undefined;
  let frame = 0;
  let hasMoved = false;
  let size = { width: 0, height: 0 };
  let isDrawn = false;
  let lastSeenMs = 0;

  /** Where a light is on the canvas, if any of its glow is. */
  const placeOf = (position: LonLat, radiusPx = 0) => {
    const { x, y } = map.project(position);
    const isInView =
      x > -radiusPx && y > -radiusPx && x < size.width + radiusPx && y < size.height + radiusPx;
    return isInView ? { x, y } : null;
  };

  const stop = () => {
    clearTimeout(timer);
    cancelAnimationFrame(frame);
  };

  const draw = () => {
    stop();
    hasMoved = false;
    if (isDrawn) context.clearRect(0, 0, canvas.width, canvas.height);
    isDrawn = false;
    if (document.hidden || lessMotion.matches) return;

    const now = Date.now();
    const zoom = map.getZoom();
    for (const { position, sprite, radiusPx, opacity } of lights.litAt(now, zoom)) {
      const place = placeOf(position, radiusPx);
      if (!place) continue;
      if (canvas.width === 0) Object.assign(canvas, size);
      const [left, top] = [place.x - radiusPx, place.y - radiusPx];
      context.globalAlpha = opacity;
      context.drawImage(sprite, left, top, 2 * radiusPx, 2 * radiusPx);
      isDrawn = true;
    }
    if (isDrawn) lastSeenMs = now;
    if (now - lastSeenMs > lights.cycleMs) {
      // A busy computer can miss a flash.
      if (!lights.positionsAt(zoom).some((position) => placeOf(position))) {
        emptyCanvas(context);
        return;
      }
      lastSeenMs = now;
    }
    timer = setTimeout(drawSoon, Math.max(SHORTEST_WAIT_MS, lights.nextChangeMs(now) - now));
  };

  function drawSoon(): void {
    stop();
    frame = requestAnimationFrame(draw);
  }

  const wake = () => {
    lastSeenMs = Date.now();
    drawSoon();
  };

  const fillMap = () => {
    const { clientWidth: width, clientHeight: height } = map.getContainer();
    size = { width, height };
    emptyCanvas(context);
    wake();
  };

  fillMap();
  const subscriptions = [
    map.on('move', () => {
      hasMoved = true;
      lastSeenMs = Date.now();
    }),
    // The lights must not lag a frame behind the map.
    map.on('render', () => {
      if (hasMoved) draw();
    }),
    map.on('resize', fillMap),
  ];
  document.addEventListener('visibilitychange', wake);
  lessMotion.addEventListener('change', wake);
  return () => {
    stop();
    for (const subscription of subscriptions) subscription.unsubscribe();
    document.removeEventListener('visibilitychange', wake);
    lessMotion.removeEventListener('change', wake);
    removeCanvas(context);
  };
}
