import { headingDelta } from '@common/geo/angles';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { IWind } from 'metar-taf-parser';
import { windFavouredRunway } from '../ends/windFavouredRunway';

interface RunwayWishes {
  /** In knots. */
  wind: IWind | undefined;
  /** The true course of the flight, which decides where the wind doesn't. */
  courseDeg: number;
  hasProcedures: (runway: string) => boolean;
}

/** Beside a long runway, one shorter than this share of it is for smaller aircraft. */
const SHORTEST_SHARE = 0.6;

/** The runway that a pilot would expect: into the wind, long enough and with procedures. */
export function pickRunway(
  ends: readonly RunwayEnd[],
  { wind, courseDeg, hasProcedures }: RunwayWishes,
): RunwayEnd | null {
  const longestNm = Math.max(...ends.map(({ lengthNm }) => lengthNm));
  const long = ends.filter(({ lengthNm }) => lengthNm >= longestNm * SHORTEST_SHARE);
  const equipped = long.filter(({ name }) => hasProcedures(name));
  const candidates = equipped.length > 0 ? equipped : long;
  const offCourse = (end: RunwayEnd) => Math.abs(headingDelta(end.headingDeg, courseDeg));
  const byCourse = candidates.toSorted((one, other) => offCourse(one) - offCourse(other));
  return windFavouredRunway(candidates, wind) ?? byCourse[0] ?? null;
}
