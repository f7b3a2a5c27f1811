import type { Map as MapLibreMap } from 'maplibre-gl';

/** For a press that has done its work: its click opens nothing on the map, and doesn't zoom. */
export function ignoreNextClick(map: MapLibreMap): void {
  const stop = new AbortController();
  for (const type of ['click', 'dblclick']) {
    map.getContainer().addEventListener(type, (event) => event.stopPropagation(), {
      capture: true,
      signal: stop.signal,
    });
  }
  // The click follows at once where there is one.
  window.addEventListener('mouseup', () => setTimeout(() => stop.abort()), { once: true });
}
