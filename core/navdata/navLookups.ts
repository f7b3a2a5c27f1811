import { type Position, toPosition } from '@common/geo/position';
import type { Navaid, NavaidType, NavaidTypeCode } from '@common/nav/navaid';
import type {
  NavaidPosition,
  NavaidSearchResult,
  ResolvedAirwaySegment,
} from '@common/nav/navQueries';
import type { Waypoint } from '@common/nav/waypoint';
import type { NavQueries } from './cache/navQueries';

/** How far from a known place a fix without a matching region is looked for. */
const FALLBACK_NM = 500;
const ANYWHERE_NM = 99_999;
/** Where a search begins that has no place to begin at. */
const NULL_ISLAND: Position = { latitude: 0, longitude: 0 };

const SEARCH_TYPES: Partial<Record<NavaidType, NavaidSearchResult['type']>> = {
  ILS: 'ILS',
  LOC: 'ILS',
  GS: 'ILS',
  NDB: 'NDB',
  DME: 'DME',
  TACAN: 'DME',
};

/**
 * Looks for navaids, fixes and airway legs in the way that the map, the planner and the search ask.
 */
export function createNavLookups(queries: NavQueries) {
  const inRadius =
    (...types: NavaidType[]) =>
    (latitude: number, longitude: number, radiusNm: number): Navaid[] =>
      queries.selectNavaidsInRadius({ latitude, longitude }, radiusNm, types);
  const getDmesAndTacans = inRadius('DME', 'TACAN');

  /**
   * Places a fix by its two-letter region, else takes a namesake: near the place given, or
   * anywhere.
   */
  function resolveFixCoords(id: string, region: string, near?: Position | null): Position | null {
    const { latitude, longitude } = near ?? NULL_ISLAND;
    const maxDistanceNm = near ? FALLBACK_NM : ANYWHERE_NM;
    return toPosition(
      queries.findWaypointByIdRegion(id, region, near) ??
        queries.findNavaidByIdRegion(id, region, near) ??
        queries.getWaypointNearestById(id, latitude, longitude, maxDistanceNm) ??
        queries.getNavaidNearestById(id, latitude, longitude, maxDistanceNm),
    );
  }

  /** Places the fix that the row of an airway or a hold names. */
  const placeFixOfCode = (
    id: string,
    region: string,
    code: NavaidTypeCode,
    near?: Position | null,
  ): Position | null =>
    toPosition(queries.findFixOfCode(id, region, code, near)) ?? resolveFixCoords(id, region, near);

  return {
    getVORsInRadius: inRadius('VOR', 'VORTAC', 'VOR-DME'),
    getNDBsInRadius: inRadius('NDB'),
    /** Without those that belong to an ILS. */
    getDMEsInRadius: (latitude: number, longitude: number, radiusNm: number): Navaid[] =>
      getDmesAndTacans(latitude, longitude, radiusNm).filter(
        ({ name }) => !/(^|\s)DME-ILS\s*$/.test(name),
      ),
    getILSInRadius: inRadius('ILS', 'LOC'),
    getGlideSlopesInRadius: inRadius('GS'),
    getMarkersInRadius: inRadius('OM', 'MM', 'IM'),
    getILSComponentsInRadius: inRadius('ILS', 'LOC', 'GS', 'OM', 'MM', 'IM'),
    getApproachAidsInRadius: inRadius('FPAP', 'GLS', 'LTP', 'FTP'),
    getWaypointsInRadius: (latitude: number, longitude: number, radiusNm: number): Waypoint[] =>
      queries.selectWaypointsInRadius({ latitude, longitude }, radiusNm),

    resolveWaypointCoords(id: string, region?: string, near?: Position): Position | null {
      const found =
        (region ? queries.findWaypointByIdRegion(id, region, near) : null) ??
        (near && queries.getWaypointNearestById(id, near.latitude, near.longitude, FALLBACK_NM));
      return toPosition(found);
    },
    resolveNavaidCoords(id: string, region?: string, near?: Position): NavaidPosition | null {
      const found =
        (region ? queries.findNavaidByIdRegion(id, region, near) : null) ??
        (near && queries.getNavaidNearestById(id, near.latitude, near.longitude, FALLBACK_NM));
      const position = toPosition(found);
      return found && position ? { ...position, type: found.type } : null;
    },
    placeFixOfCode,

    /** Legs with an end that is not known are left out. */
    getAirwaySegments(airway: string): ResolvedAirwaySegment[] {
      return queries.selectAirwaysByName(airway).flatMap((segment) => {
        const from = placeFixOfCode(segment.fromFix, segment.fromRegion, segment.fromNavaidType);
        const to = placeFixOfCode(segment.toFix, segment.toRegion, segment.toNavaidType, from);
        if (!from || !to) return [];
        const { name, fromFix, toFix, isHigh, baseFl, topFl } = segment;
        const ends = {
          fromLat: from.latitude,
          fromLon: from.longitude,
          toLat: to.latitude,
          toLon: to.longitude,
        };
        return [{ name, fromFix, toFix, ...ends, isHigh, baseFl, topFl }];
      });
    },

    /** At most `limit` hits, navaids before fixes. */
    searchNavaids(text: string, limit = 20): NavaidSearchResult[] {
      const navaids = queries.searchNavaidsByText(text, limit).map(toNavaidHit);
      if (navaids.length >= limit) return navaids;
      const waypoints = queries.searchWaypointsByText(text, limit - navaids.length);
      return [...navaids, ...waypoints.map(toWaypointHit)];
    },
  };
}

const toNavaidHit = ({
  type,
  id,
  name,
  latitude,
  longitude,
  frequency,
}: Navaid): NavaidSearchResult => ({
  type: SEARCH_TYPES[type] ?? 'VOR',
  id,
  name,
  latitude,
  longitude,
  frequency,
});

const toWaypointHit = ({ id, description, latitude, longitude }: Waypoint): NavaidSearchResult => ({
  type: 'WAYPOINT',
  id,
  name: description || id,
  latitude,
  longitude,
  frequency: null,
});
