import { ownshipPose } from '@app/map/aircraft/ownship/ownshipView';
import { watchOwnship } from '@app/map/aircraft/ownship/watchOwnship';
import { showBaseMap } from '@app/map/basemap/showBaseMap';
import type { Map as MapLibreMap } from 'maplibre-gl';
import type { AircraftView } from './createAircraftView';

/** Lays the base map under the aircraft, and keeps the view over it. Answers how to stop. */
export function showFlightMap(
  map: MapLibreMap,
  view: AircraftView,
  mapStyleUrl: string,
): () => void {
  const closing = new AbortController();
  void showBaseMap(map, mapStyleUrl, closing.signal);
  const stopWatching = watchOwnship(map, (position) => view.moveTo(ownshipPose(position)));
  return () => {
    closing.abort();
    stopWatching();
  };
}
