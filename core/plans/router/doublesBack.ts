import { headingDelta } from '@common/geo/angles';
import { greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { SAME_FIX_NM } from './procedureJoins';

const SHARPEST_TURN_DEG = 110;
/** Around an airport, short legs turn as they like. */
const MIN_LEG_NM = 20;

/** Whether a way turns back at one of its places, as airways can that meet behind the arrival. */
export function doublesBack(way: readonly Position[]): boolean {
  // The fix of a procedure stands beside that of the airways.
  const places = way.filter((place, index) => {
    const before = way[index - 1];
    return !before || greatCircleNm(before, place) >= SAME_FIX_NM;
  });
  return places.slice(2).some((after, index) => {
    const [before, here] = places.slice(index);
    if (!before || !here) return false;
    const shorterNm = Math.min(greatCircleNm(before, here), greatCircleNm(here, after));
    // Seen from here, since a long leg changes its course on the way.
    const turn = headingDelta(
      initialBearingDeg(here, before) + 180,
      initialBearingDeg(here, after),
    );
    return shorterNm > MIN_LEG_NM && Math.abs(turn) > SHARPEST_TURN_DEG;
  });
}
