import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AirwaySegment } from '@common/nav/airway';
import { type Navaid, NavaidTypeCode } from '@common/nav/navaid';
import { type FmsPlanWaypoint, WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import type { NatTrack } from '@common/plan/natTracks';
import type { NavQueries } from '@core/navdata/cache/navQueries';
import type { FaaProcedures } from '@core/navdata/procedures/faaProcedures';
import type { OceanicTracks } from '../natTracks/oceanicTracks';
import { isPlaced } from '../natTracks/placeTrackPoints';

export type RouteFix = Pick<FmsPlanWaypoint, 'type' | 'id' | 'latitude' | 'longitude'>;

const SEARCH_RADIUS_NM = 1500;
/** Navaids have up to three letters, fixes mostly five. */
const MAX_NAVAID_LENGTH = 3;

export interface IdentSources {
  queries: Pick<
    NavQueries,
    | 'getWaypointNearestById'
    | 'getNavaidNearestById'
    | 'findWaypointByIdRegion'
    | 'findNavaidByIdRegion'
  >;
  /** These have fixes that the simulator lacks. */
  faaProcedures: Pick<FaaProcedures, 'lookupFix'>;
  /** So do these: they turn over the ocean at whole coordinates. */
  oceanicTracks: Pick<OceanicTracks, 'getOceanicTracks'>;
}

/** Finds the fix or navaid of that name that a route means which has come as far as `near`. */
export function lookupIdentNear(
  id: string,
  near: Position,
  { queries, faaProcedures, oceanicTracks }: IdentSources,
): RouteFix | null {
  const place = [near.latitude, near.longitude, SEARCH_RADIUS_NM] as const;
  const findFix = () =>
    toRouteFix(WAYPOINT_TYPES.fix, queries.getWaypointNearestById(id, ...place));
  const findNavaid = () => {
    const navaid = queries.getNavaidNearestById(id, ...place);
    return toRouteFix(navaidWaypointType(navaid), navaid);
  };
  const found =
    id.length <= MAX_NAVAID_LENGTH ? (findNavaid() ?? findFix()) : (findFix() ?? findNavaid());
  if (found) return found;

  const elsewhere =
    faaProcedures.lookupFix(id, near) ?? findTrackPoint(id, oceanicTracks.getOceanicTracks());
  return elsewhere && greatCircleNm(near, elsewhere) <= SEARCH_RADIUS_NM
    ? toRouteFix(WAYPOINT_TYPES.latLon, { ...elsewhere, id })
    : null;
}

/** Finds a fix as the legs of an airway name it: with its region, and whether it is a navaid. */
export function lookupAirwayFix(
  id: string,
  airway: readonly AirwaySegment[],
  near: Position,
  { queries }: Pick<IdentSources, 'queries'>,
): RouteFix | null {
  const leg = airway.find(({ fromFix, toFix }) => fromFix === id || toFix === id);
  if (!leg) return null;
  const [region, kind] =
    leg.fromFix === id ? [leg.fromRegion, leg.fromNavaidType] : [leg.toRegion, leg.toNavaidType];
  if (kind === NavaidTypeCode.WAYPOINT) {
    return toRouteFix(WAYPOINT_TYPES.fix, queries.findWaypointByIdRegion(id, region, near));
  }
  const navaid = queries.findNavaidByIdRegion(id, region, near, kind);
  return toRouteFix(navaidWaypointType(navaid), navaid);
}

const findTrackPoint = (id: string, tracks: readonly NatTrack[]): Position | null =>
  tracks
    .flatMap(({ points }) => points)
    .filter(isPlaced)
    .find((point) => point.id === id) ?? null;

export const isNavaid = ({ type }: RouteFix): boolean =>
  type === WAYPOINT_TYPES.ndb || type === WAYPOINT_TYPES.vor;

const navaidWaypointType = (navaid: Navaid | null) =>
  navaid?.type === 'NDB' ? WAYPOINT_TYPES.ndb : WAYPOINT_TYPES.vor;

const toRouteFix = (type: number, found: (Position & { id: string }) | null): RouteFix | null =>
  found && { type, id: found.id, latitude: found.latitude, longitude: found.longitude };
