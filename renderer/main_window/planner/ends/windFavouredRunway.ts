import { headingDelta } from '@common/geo/angles';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { IWind } from 'metar-taf-parser';

/** Below this the wind decides nothing. */
const LIGHTEST_WIND_KT = 4;

/** The runway most nearly into the wind, which is given in knots. */
export function windFavouredRunway(
  ends: readonly RunwayEnd[],
  wind: IWind | undefined,
): RunwayEnd | null {
  const from = wind?.degrees;
  if (!wind || from === undefined || wind.speed < LIGHTEST_WIND_KT) return null;
  const offWind = (end: RunwayEnd) => Math.abs(headingDelta(end.headingDeg, from));
  return ends.reduce<RunwayEnd | null>(
    (best, end) => (best && offWind(best) <= offWind(end) ? best : end),
    null,
  );
}
