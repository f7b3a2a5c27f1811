import type { Map as MapLibreMap } from 'maplibre-gl';

/** For a press that has done its work already: its click must not open what lies on the map there. */
export function ignoreNextClick(map: MapLibreMap): void {
  const stop = new AbortController();
  map.getContainer().addEventListener('click', (event) => event.stopPropagation(), {
    capture: true,
    signal: stop.signal,
  });
  // The click follows at once where there is one.
  window.addEventListener('mouseup', () => setTimeout(() => stop.abort()), { once: true });
}
