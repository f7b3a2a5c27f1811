import type { LngLat } from 'maplibre-gl';
import { getPosition } from 'suncalc';

/** Where the sun stands in the sky of a place, in degrees: above the horizon, and as a compass bearing. */
export interface SunPosition {
  altitude: number;
  azimuth: number;
}

export const sunPosition = (timeMs: number, { lat, lng }: Pick<LngLat, 'lat' | 'lng'>) =>
  getPosition(new Date(timeMs), lat, lng) satisfies SunPosition;
