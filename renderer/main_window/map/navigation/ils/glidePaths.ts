import { normalizeDegrees, unwrapLongitude } from '@common/geo/angles';
import {
  degToRad,
  destinationPoint,
  greatCircleNm,
  initialBearingDeg,
} from '@common/geo/greatCircle';
import { type LonLat, type Position, toLonLat } from '@common/geo/position';
import type { Navaid } from '@common/nav/navaid';
import type { FeatureCollection, LineString } from 'geojson';

/** How far out the beams and the localizers' courses are drawn. */
export const ILS_RANGE_NM = 18;

/** The sender of a localizer or a glide slope whose direction is known. */
type DirectedNavaid = Navaid & { bearing: number };

const isDirected = (navaid: Navaid): navaid is DirectedNavaid => navaid.bearing !== null;

/** From the runway out along the approach. */
export const outboundCourse = (bearing: number): number => normalizeDegrees(bearing + 180);

/** Where a glide path reaches the ground. */
export interface Apex extends Position {
  elevationFt: number;
}

export interface GlidePath {
  apex: Apex;
  /** True, from the runway out along the approach. */
  course: number;
  /** Degrees above the horizon. */
  angle: number;
}

const ownPlace = ({ latitude, longitude, elevation }: Navaid): Apex => ({
  latitude,
  longitude,
  elevationFt: elevation,
});

/**
 * The glide slope's sender stands beside the runway, and the localizer's behind its far end: the
 * path begins on the localizer's course, abeam the glide slope.
 */
export function glidePathApex(localizer: Navaid, course: number, glideSlope?: Navaid): Apex {
  if (!glideSlope) return ownPlace(localizer);
  const offset = initialBearingDeg(localizer, glideSlope) - course;
  const aheadNm = greatCircleNm(localizer, glideSlope) * Math.cos(degToRad(offset));
  if (!(aheadNm > 0)) return ownPlace(localizer);
  return {
    ...destinationPoint(localizer, course, aheadNm),
    elevationFt: glideSlope.elevation,
  };
}

function runwayOf({ associatedAirport, associatedRunway }: Navaid): string | null {
  return associatedAirport && associatedRunway
    ? `${associatedAirport}/${associatedRunway.toUpperCase()}`
    : null;
}

type GlideSlope = DirectedNavaid & { glidepathAngle: number };

const isGlideSlope = (navaid: Navaid): navaid is GlideSlope =>
  isDirected(navaid) && navaid.glidepathAngle !== null;

function byRunway(glideSlopes: readonly Navaid[]): Map<string, GlideSlope> {
  const found = new Map<string, GlideSlope>();
  for (const glideSlope of glideSlopes) {
    const runway = runwayOf(glideSlope);
    if (runway && isGlideSlope(glideSlope)) found.set(runway, glideSlope);
  }
  return found;
}

/** Some files have hundredths of the angle. */
const angleInDegrees = (angle: number) => (angle < 0.5 ? angle * 100 : angle);

/** One for every runway with a glide slope, on the localizer's course where there is one. */
export function glidePaths(
  localizers: readonly Navaid[],
  glideSlopes: readonly Navaid[],
): GlidePath[] {
  const unpaired = byRunway(glideSlopes);
  const paths: GlidePath[] = [];
  for (const localizer of localizers) {
    const runway = runwayOf(localizer);
    const glideSlope = runway && unpaired.get(runway);
    if (!glideSlope || !isDirected(localizer)) continue;
    unpaired.delete(runway);
    const course = outboundCourse(localizer.bearing);
    paths.push({
      apex: glidePathApex(localizer, course, glideSlope),
      course,
      angle: angleInDegrees(glideSlope.glidepathAngle),
    });
  }
  for (const glideSlope of unpaired.values()) {
    paths.push({
      apex: ownPlace(glideSlope),
      course: outboundCourse(glideSlope.bearing),
      angle: angleInDegrees(glideSlope.glidepathAngle),
    });
  }
  return paths;
}

/** The course of every localizer, from where its glide path begins. */
export function localizerCourses(
  localizers: readonly Navaid[],
  glideSlopes: readonly Navaid[],
): FeatureCollection<LineString> {
  const ofRunway = byRunway(glideSlopes);
  return {
    type: 'FeatureCollection',
    features: localizers.filter(isDirected).map((localizer) => {
      const course = outboundCourse(localizer.bearing);
      const start = glidePathApex(localizer, course, ofRunway.get(runwayOf(localizer) ?? ''));
      return {
        type: 'Feature',
        geometry: { type: 'LineString', coordinates: [toLonLat(start), farPoint(start, course)] },
        properties: { id: localizer.id, runway: localizer.associatedRunway ?? '' },
      };
    }),
  };
}

/** The end of a beam, on the near side of the date line's two. */
export function farPoint(start: Position, course: number): LonLat {
  const { latitude, longitude } = destinationPoint(start, course, ILS_RANGE_NM);
  return [unwrapLongitude(start.longitude, longitude), latitude];
}
