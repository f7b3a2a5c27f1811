import type { Position } from '@common/geo/position';
import type { FlyToOptions, Map as MapLibreMap } from 'maplibre-gl';

const FLIGHT_MS = 1500;

export function flyTo(
  map: MapLibreMap,
  { latitude, longitude }: Position,
  camera: FlyToOptions,
  eventData?: object,
): void {
  map.flyTo({ center: [longitude, latitude], duration: FLIGHT_MS, ...camera }, eventData);
}
