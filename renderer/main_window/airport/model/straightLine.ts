import { haversineMetres } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';

interface StraightLine {
  lengthM: number;
  /** At a distance from the start. */
  pointAt: (metres: number) => LonLat;
}

/** For lines as short as a runway, which are as straight on the map as on the ground. */
export function straightLine([fromLon, fromLat]: LonLat, [toLon, toLat]: LonLat): StraightLine {
  const lengthM = haversineMetres(fromLat, fromLon, toLat, toLon);
  return {
    lengthM,
    pointAt: (metres) => {
      const share = metres / (lengthM || 1);
      return [fromLon + (toLon - fromLon) * share, fromLat + (toLat - fromLat) * share];
    },
  };
}
