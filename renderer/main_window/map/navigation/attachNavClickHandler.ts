import type { Map as MapLibreMap } from 'maplibre-gl';

/** Opens the card of a clicked navaid, ILS or waypoint of the plan. */
export function attachNavClickHandler(_map: MapLibreMap): void {
  // Nothing of the kind is drawn yet.
}
