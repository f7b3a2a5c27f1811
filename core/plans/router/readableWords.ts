import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { findIdentNear } from '../routes/identLookup';
import { tokenizeRoute } from '../routes/tokenizeRoute';
import { LONGEST_LEG_NM, wholeCoordinateAt } from './oceanPoints';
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
 * namesake nearer to the fix before, or as an airway. The route is flown past them, or by a whole
 * coordinate near them where the leg would become too long.
 */
export function withReadableNames(
  points: readonly RoutePoint[],
  start: Position,
  source: RouteDataSource,
): RoutePoint[] {
  let previous = start;
  return points.flatMap((point, index) => {
    const next = points[index + 1];
    const isOnAirway = point.arrivedBy !== null || next?.arrivedBy;
    const isReadable = isOnAirway || isReadAsMeant(point, previous, source);
    const isFarOn = next && greatCircleNm(previous, next.position) > LONGEST_LEG_NM;
    if (!isReadable && !isFarOn) return [];
    const named = isReadable ? point : wholeCoordinateAt(point.position);
    previous = named.position;
    return named;
  });
}

function isReadAsMeant({ id, position }: RoutePoint, near: Position, source: RouteDataSource) {
  const found = findIdentNear(id, near, source);
  return !(found && greatCircleNm(found, position) > SAME_PLACE_NM) && !isAirway(id, source);
}

const isAirway = (name: string, { selectAirwaysByName }: RouteDataSource): boolean =>
  tokenizeRoute(name)[0]?.kind === 'airway' && selectAirwaysByName(name).length > 0;
