import { RUNWAY_NEEDS_M } from '@common/airports/runwayNeeds';
import { headingDelta } from '@common/geo/angles';
import { degToRad } from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { IWind } from 'metar-taf-parser';

/** Between parallel runways a direction makes no difference, whatever their exact headings. */
const PARALLEL_WITHIN_DEG = 5;

/** Where jets land, a runway shorter than this share of the longest one is for light aircraft. */
const SHORTEST_SHARE = 0.6;

const offDeg = ({ headingDeg }: RunwayEnd, directionDeg: number): number =>
  Math.abs(headingDelta(headingDeg, directionDeg));

/** Whether a runway leads more into a wind than another one. */
export const isMoreInto = (windDeg: number, end: RunwayEnd, other: RunwayEnd): boolean =>
  offDeg(end, windDeg) + PARALLEL_WITHIN_DEG < offDeg(other, windDeg);

const longestNmOf = (ends: readonly RunwayEnd[]): number =>
  Math.max(...ends.map(({ lengthNm }) => lengthNm));

/** The runways that have at least this share of the longest one's length. */
export function longRunways(ends: readonly RunwayEnd[], share: number): readonly RunwayEnd[] {
  const longestNm = longestNmOf(ends);
  return ends.filter(({ lengthNm }) => lengthNm >= longestNm * share);
}

/** The runways among which the wind decides: where jets land, none of grass or gravel. */
export function runwaysForWind(ends: readonly RunwayEnd[]): readonly RunwayEnd[] {
  const firm = ends.filter(({ isSoft }) => !isSoft);
  const isForJets = nmToMetres(longestNmOf(firm)) >= RUNWAY_NEEDS_M.jet;
  return isForJets ? longRunways(firm, SHORTEST_SHARE) : ends;
}

/** The end that leads most nearly in a direction; of parallel runways the longest. */
export function runwayTowards(ends: readonly RunwayEnd[], directionDeg: number): RunwayEnd | null {
  const leastDeg = Math.min(...ends.map((end) => offDeg(end, directionDeg)));
  const [best = null] = ends
    .filter((end) => offDeg(end, directionDeg) <= leastDeg + PARALLEL_WITHIN_DEG)
    .sort(
      (one, other) =>
        other.lengthNm - one.lengthNm || offDeg(one, directionDeg) - offDeg(other, directionDeg),
    );
  return best;
}

/** A lighter wind is no reason for or against a runway. */
const LIGHTEST_WIND_KT = 4;

/** From where the wind blows; null where it is light, variable or unknown, and favours no runway. */
export const steadyWindDeg = (wind: IWind | undefined): number | null =>
  wind && wind.speed >= LIGHTEST_WIND_KT ? (wind.degrees ?? null) : null;

/** Whether the wind lets an aircraft land or take off here, though another end may lead more into it. */
export function isWindAcceptable({ headingDeg }: RunwayEnd, wind: IWind | undefined): boolean {
  const windDeg = steadyWindDeg(wind);
  if (!wind || windDeg === null) return true;
  const tailwindKt = -wind.speed * Math.cos(degToRad(headingDelta(headingDeg, windDeg)));
  return tailwindKt < LIGHTEST_WIND_KT;
}

/** How much of the wind blows from the side. */
export function crosswindKt({ headingDeg }: RunwayEnd, wind: IWind | undefined): number {
  const windDeg = steadyWindDeg(wind);
  if (!wind || windDeg === null) return 0;
  return wind.speed * Math.abs(Math.sin(degToRad(headingDelta(headingDeg, windDeg))));
}

/** The runway that an airport uses in a wind, for all who name one. */
export function windFavouredRunway(
  ends: readonly RunwayEnd[],
  wind: IWind | undefined,
): RunwayEnd | null {
  const windDeg = steadyWindDeg(wind);
  return windDeg === null ? null : runwayTowards(runwaysForWind(ends), windDeg);
}
