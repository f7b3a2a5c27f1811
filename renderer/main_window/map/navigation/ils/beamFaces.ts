import { degToRad } from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import { unitConstants } from '@common/units/unitConstants';
import { farPoint, type GlidePath, ILS_RANGE_NM } from './glidePaths';

/** Longitude, latitude and metres above the sea. */
type Vertex = [longitude: number, latitude: number, altitudeM: number];

export interface BeamFace {
  /** Closed. */
  ring: Vertex[];
  /** Of 255. */
  alpha: number;
}

const TOP_ALPHA = 42;
const SIDE_ALPHA = 56;
const FAR_END_ALPHA = 36;

/** To each side, in azimuth and in elevation. */
const HALF_WIDTH_DEG = 2.5;
const HALF_THICKNESS_DEG = 0.7;
const ARC_SEGMENTS = 12;

/**
 * A beam as a solid: a wedge that rises from the runway and widens. Without terrain the map draws
 * all ground at the level of the sea, and the runway with it.
 */
export function beamFaces({ apex, course, angle }: GlidePath, hasTerrain: boolean): BeamFace[] {
  const groundM = hasTerrain ? apex.elevationFt / unitConstants.feetPerMetre : 0;
  const tip: Vertex = [apex.longitude, apex.latitude, groundM];
  const arc = (elevationDeg: number): Vertex[] => {
    const altitudeM = groundM + nmToMetres(ILS_RANGE_NM) * Math.tan(degToRad(elevationDeg));
    return Array.from({ length: ARC_SEGMENTS + 1 }, (_, step) => {
      const offset = (step / ARC_SEGMENTS) * 2 * HALF_WIDTH_DEG - HALF_WIDTH_DEG;
      return [...farPoint(apex, course + offset), altitudeM];
    });
  };
  const lower = arc(angle - HALF_THICKNESS_DEG);
  const upper = arc(angle + HALF_THICKNESS_DEG);
  const face = (alpha: number, ...points: (Vertex | undefined)[]): BeamFace => {
    const corners = points.filter((point) => point !== undefined);
    return { ring: [...corners, ...corners.slice(0, 1)], alpha };
  };
  return [
    face(TOP_ALPHA, tip, ...lower),
    face(TOP_ALPHA, tip, ...upper),
    face(SIDE_ALPHA, tip, lower[0], upper[0]),
    face(SIDE_ALPHA, tip, upper.at(-1), lower.at(-1)),
    ...lower
      .slice(0, -1)
      .map((point, step) =>
        face(FAR_END_ALPHA, point, lower[step + 1], upper[step + 1], upper[step]),
      ),
  ];
}
