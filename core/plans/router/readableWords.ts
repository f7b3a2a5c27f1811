import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { findIdentNear } from '../routes/identLookup';
import { tokenizeRoute } from '../routes/tokenizeRoute';
import type { RouteDataSource } from './routeDataSource';

export interface RoutePoint {
  id: string;
  position: Position;
  /** The airway or ocean track by which the route comes here; null after a direct leg. */
  arrivedBy: string | null;
}

/** Data have a fix and the beacon at it a little apart. */
const SAME_PLACE_NM = 10;

/**
 * Leaves out the fixes between direct legs whose names would be read as something else: as a
 * namesake nearer to the fix before, or as an airway. The route is flown past them.
 */
export function withReadableNames(
  points: readonly RoutePoint[],
  start: Position,
  source: RouteDataSource,
): RoutePoint[] {
  let previous = start;
  return points.filter(({ id, position, arrivedBy }, index) => {
    const isOnAirway = arrivedBy !== null || points[index + 1]?.arrivedBy;
    if (!isOnAirway) {
      const found = findIdentNear(id, previous, source);
      if (found && greatCircleNm(found, position) > SAME_PLACE_NM) return false;
      if (isAirway(id, source)) return false;
    }
    previous = position;
    return true;
  });
}

const isAirway = (name: string, { selectAirwaysByName }: RouteDataSource): boolean =>
  tokenizeRoute(name)[0]?.kind === 'airway' && selectAirwaysByName(name).length > 0;
