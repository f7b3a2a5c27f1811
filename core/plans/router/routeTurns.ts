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
    return before && here && turnDeg(before, here, after) > SHARPEST_TURN_DEG;
  });
}

/** How far a way turns at `here`, from 0 to 180 degrees; 0 where one of the legs is short. */
export function turnDeg(before: Position, here: Position, after: Position): number {
  const shorterNm = Math.min(greatCircleNm(before, here), greatCircleNm(here, after));
  if (shorterNm <= MIN_LEG_NM) return 0;
  // Seen from here, since a long leg changes its course on the way.
  return Math.abs(
    headingDelta(initialBearingDeg(here, before) + 180, initialBearingDeg(here, after)),
  );
}
