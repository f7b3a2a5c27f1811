import { normalizeDegrees } from '@common/geo/angles';
import { degToRad, radToDeg } from '@common/geo/greatCircle';

export interface SubsolarPoint {
  latitude: number;
  lon: number;
}

const DAY_MS = 86_400_000;
/** Noon of 1 January 2000 in UTC, from which the orbit's angles count. */
const J2000_MS = Date.UTC(2000, 0, 1, 12);
const OBLIQUITY = degToRad(23.4397);

/** Where the sun stands overhead, good to half a degree. */
export function subsolarPoint(timeMs: number): SubsolarPoint {
  const days = (timeMs - J2000_MS) / DAY_MS;
  const anomaly = degToRad(357.5291 + 0.98560028 * days);
  const centre =
    1.9148 * Math.sin(anomaly) + 0.02 * Math.sin(2 * anomaly) + 0.0003 * Math.sin(3 * anomaly);
  const longitude = anomaly + degToRad(centre + 102.9372 + 180);
  const declination = Math.asin(Math.sin(OBLIQUITY) * Math.sin(longitude));
  const ascension = Math.atan2(Math.sin(longitude) * Math.cos(OBLIQUITY), Math.cos(longitude));
  const sidereal = 280.16 + 360.9856235 * days;
  return {
    latitude: radToDeg(declination),
    // From above −180 up to 180.
    lon: 180 - normalizeDegrees(180 - (radToDeg(ascension) - sidereal)),
  };
}
