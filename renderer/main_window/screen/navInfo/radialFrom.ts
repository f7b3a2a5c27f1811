import type { NavInfo } from '@app/stores/navInfo';
import { normalizeDegrees } from '@common/geo/angles';
import { initialBearingDeg } from '@common/geo/greatCircle';
import { magneticVariation } from '@common/geo/magneticVariation';
import type { Position } from '@common/geo/position';

/** On which radial of a station a place lies. They count from the north to which it was once set. */
export function radialFrom(
  station: Pick<NavInfo, 'latitude' | 'longitude' | 'magneticVariation'>,
  place: Position,
): number {
  const { latitude, longitude } = station;
  const variation = station.magneticVariation ?? magneticVariation(latitude, longitude);
  return normalizeDegrees(initialBearingDeg(station, place) - variation);
}
