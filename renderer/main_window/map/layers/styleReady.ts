import type { Map as MapLibreMap } from 'maplibre-gl';

/** Whether the map can take sources and layers. Its tiles may still be on their way. */
export function isStyleReady(map: MapLibreMap): boolean {
  return Boolean(map.isStyleLoaded() || map.style?._loaded);
}

/** A removed map, or one between two styles. */
export function isMapDestroyed(map: MapLibreMap): boolean {
  return !map.style;
}

/** Runs the action once, as soon as the map can take sources and layers. Answers how to call it off. */
export function whenStyleReady(map: MapLibreMap, action: () => void): () => void {
  if (isStyleReady(map)) {
    action();
    return () => undefined;
  }
  const stop = () => {
    map.off('styledata', check);
  };
  const check = () => {
    if (!isStyleReady(map)) return;
    stop();
    action();
  };
  map.on('styledata', check);
  return stop;
}

/** Runs the action for the style on the map, and for each that follows. Answers how to stop. */
export function forEachStyle(map: MapLibreMap, action: () => void): () => void {
  if (isStyleReady(map)) action();
  map.on('style.load', action);
  return () => {
    map.off('style.load', action);
  };
}
