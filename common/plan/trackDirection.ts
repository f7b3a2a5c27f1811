import { longitudeDelta } from '../geo/angles';
import type { Position } from '../geo/position';

export type TrackDirection = 'eastbound' | 'westbound';

const SOUTHERNMOST_LATITUDE = 20;
const MID_OCEAN_LONGITUDE = -30;

/** Which way a plan crosses the North Atlantic; null when the shorter way does not cross 30° W. */
export function natTrackDirection(departure: Position, arrival: Position): TrackDirection | null {
  if (Math.min(departure.latitude, arrival.latitude) < SOUTHERNMOST_LATITUDE) return null;
  const span = longitudeDelta(departure.longitude, arrival.longitude);
  const toMidOcean = longitudeDelta(departure.longitude, MID_OCEAN_LONGITUDE);
  if (toMidOcean > 0 && toMidOcean < span) return 'eastbound';
  if (toMidOcean < 0 && toMidOcean > span) return 'westbound';
  return null;
}
