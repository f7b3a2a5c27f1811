import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AirwaySegment } from '@common/nav/airway';
import type { Navaid } from '@common/nav/navaid';
import type { Waypoint } from '@common/nav/waypoint';
import { type FmsPlanWaypoint, WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import type { NavQueries } from '@core/navdata/cache/navQueries';
import { pickNearest } from '@core/navdata/cache/nearby';
import type { FaaProcedures } from '@core/navdata/procedures/faaProcedures';
import { placeFromFix, placeOfOceanPoint } from './placeOfName';

export type RouteFix = Pick<FmsPlanWaypoint, 'type' | 'id' | 'latitude' | 'longitude'>;

const SEARCH_RADIUS_NM = 1500;
/** Navaids have up to three letters, fixes mostly five. */
const MAX_NAVAID_LENGTH = 3;

export interface IdentSources {
  queries: Pick<NavQueries, 'getWaypointNearestById' | 'getNavaidNearestById' | 'findFixOfCode'>;
  /** Know fixes that the simulator lacks. */
  faaProcedures: Pick<FaaProcedures, 'lookupFix'>;
}

/** Finds the fix or navaid of that name that a route means which has come as far as `near`. */
export function lookupIdentNear(
  id: string,
  near: Position,
  { queries, faaProcedures }: IdentSources,
): RouteFix | null {
  const found = findIdentNear(id, near, queries);
  if (found) return toRouteFix(found);

  const elsewhere =
    faaProcedures.lookupFix(id, near) ??
    placeOfOceanPoint(id) ??
    placeFromFix(id, (fix) => findIdentNear(fix, near, queries));
  return elsewhere && greatCircleNm(near, elsewhere) <= SEARCH_RADIUS_NM
    ? { ...elsewhere, type: WAYPOINT_TYPES.latLon, id }
    : null;
}

/** The same in the navigation data alone. */
export function findIdentNear(
  id: string,
  near: Position,
  queries: Pick<NavQueries, 'getWaypointNearestById' | 'getNavaidNearestById'>,
): Waypoint | Navaid | null {
  const place = [near.latitude, near.longitude, SEARCH_RADIUS_NM] as const;
  const findFix = () => queries.getWaypointNearestById(id, ...place);
  const findNavaid = () => queries.getNavaidNearestById(id, ...place);
  return id.length <= MAX_NAVAID_LENGTH ? (findNavaid() ?? findFix()) : (findFix() ?? findNavaid());
}

/**
 * Finds a fix as the legs of an airway name it: with its region, and whether it is a beacon. Other
 * countries may have an airway and a fix of the same names.
 */
export function lookupAirwayFix(
  id: string,
  airway: readonly AirwaySegment[],
  near: Position,
  { queries }: Pick<IdentSources, 'queries'>,
): RouteFix | null {
  const ends = airway.flatMap((leg) => [
    { id: leg.fromFix, region: leg.fromRegion, code: leg.fromNavaidType },
    { id: leg.toFix, region: leg.toRegion, code: leg.toNavaidType },
  ]);
  const found = ends
    .filter((end) => end.id === id)
    .map(({ region, code }) => queries.findFixOfCode(id, region, code, near))
    .filter((fix) => fix !== null);
  return toRouteFix(pickNearest(found, near));
}

export const isNavaid = ({ type }: RouteFix): boolean =>
  type === WAYPOINT_TYPES.ndb || type === WAYPOINT_TYPES.vor;

const toRouteFix = (found: Waypoint | Navaid | null): RouteFix | null =>
  found && {
    type: waypointTypeOf(found),
    id: found.id,
    latitude: found.latitude,
    longitude: found.longitude,
  };

function waypointTypeOf(found: Waypoint | Navaid): number {
  if (!('type' in found)) return WAYPOINT_TYPES.fix;
  return found.type === 'NDB' ? WAYPOINT_TYPES.ndb : WAYPOINT_TYPES.vor;
}
