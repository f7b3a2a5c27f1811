/*
 * Turns positions into metres on a flat map and back. The constants of the cone are worked out
 * once from the two parallels, and project and unproject share them, so both directions must come
 * from the same call.
 */
import { degToRad, radToDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';

const EQUATOR_RADIUS_M = 6_378_137;
const ECCENTRICITY = Math.sqrt(0.006_694_38);

export interface ConicParameters {
  /** Where x and y are 0. */
  origin: Position;
  /** The latitudes on which distances are true. */
  parallels: [north: number, south: number];
}

/** Lambert's conformal conic projection of the flattened earth, in metres east and north of its origin. */
export function lambertConic({ origin, parallels }: ConicParameters) {
  const eccentric = (sine: number) =>
    ((1 - ECCENTRICITY * sine) / (1 + ECCENTRICITY * sine)) ** (ECCENTRICITY / 2);
  const polar = (latitude: number) =>
    Math.tan(degToRad(45 - latitude / 2)) / eccentric(Math.sin(degToRad(latitude)));
  const width = (latitude: number) =>
    Math.cos(degToRad(latitude)) /
    Math.sqrt(1 - (ECCENTRICITY * Math.sin(degToRad(latitude))) ** 2);

  const [north, south] = parallels;
  // The parallels must differ, or this divides 0 by 0. Their order doesn't matter: swapping them
  // leaves cone and size as they were.
  const cone = Math.log(width(north) / width(south)) / Math.log(polar(north) / polar(south));
  const size = (EQUATOR_RADIUS_M * width(north)) / (cone * polar(north) ** cone);
  const radiusAt = (latitude: number) => size * polar(latitude) ** cone;
  const originRadius = radiusAt(origin.latitude);

  return {
    project({ latitude, longitude }: Position): [east: number, north: number] {
      // Meridians fan out from the pole by less than their true angle, which the cone scales. At
      // the origin the angle is 0 and the radius is originRadius, which gives [0, 0].
      const angle = cone * degToRad(longitude - origin.longitude);
      const radius = radiusAt(latitude);
      return [radius * Math.sin(angle), originRadius - radius * Math.cos(angle)];
    },
    unproject([east, north]: [number, number]): Position {
      // The radius comes back without a sign, which suits the positive cone that northern
      // parallels give.
      const radius = Math.hypot(east, originRadius - north);
      const angle = Math.atan2(east, originRadius - north);
      const wanted = (radius / size) ** (1 / cone);
      // The latitude stands on both sides of the equation. The first guess takes the earth as a
      // sphere, and each step then corrects it with the flattening at the last guess.
      let latitude = 90 - 2 * radToDeg(Math.atan(wanted));
      for (let step = 0; step < 6; step++) {
        latitude = 90 - 2 * radToDeg(Math.atan(wanted * eccentric(Math.sin(degToRad(latitude)))));
      }
      return { latitude, longitude: origin.longitude + radToDeg(angle / cone) };
    },
  };
}
