import { unwrapLine } from './angles';
import type { LonLat } from './position';

/** Even-odd rule in plain degrees. The ring needs no closing point. */
export function pointInRing(longitude: number, latitude: number, ring: readonly LonLat[]): boolean {
  let inside = false;
  let before = ring.at(-1);
  for (const vertex of ring) {
    if (before && vertex[1] > latitude !== before[1] > latitude) {
      const share = (latitude - vertex[1]) / (before[1] - vertex[1]);
      if (longitude < vertex[0] + share * (before[0] - vertex[0])) inside = !inside;
    }
    before = vertex;
  }
  return inside;
}

/** Whether the point lies inside the ring, across the date line too. */
export function pointInPolygon([longitude, latitude]: LonLat, ring: readonly LonLat[]): boolean {
  if (ring.length < 3 || !spansLatitude(ring, latitude)) return false;
  const unwrapped = unwrapLine(ring);
  return [0, 360, -360].some((turn) => pointInRing(longitude + turn, latitude, unwrapped));
}

/** Rules out most rings at once where a place is looked for among thousands. */
const spansLatitude = (ring: readonly LonLat[], latitude: number): boolean =>
  ring.some((vertex) => vertex[1] > latitude) && ring.some((vertex) => vertex[1] <= latitude);
