import type { Position } from '@common/geo/position';
import {
  type BeaconKind,
  beaconKind,
  beaconKindOfCode,
  type Navaid,
  type NavaidType,
  type NavaidTypeCode,
} from '@common/nav/navaid';
import type { Waypoint } from '@common/nav/waypoint';
import { SELECT_NAVAIDS, SELECT_WAYPOINTS } from './navTables';
import { pickNearest } from './nearby';
import { prepareQuery, type SqliteConnection } from './sqlite';

const ENROUTE = 'ENRT';
const LOCALIZERS: readonly NavaidType[] = ['ILS', 'LOC'];
/** A fix of the airways comes before a namesake of some airport's procedures. */
const ENROUTE_FIRST = `ORDER BY region <> '${ENROUTE}'`;

/**
 * The questions for one fix or beacon by its name, which others may have too. A `region` is always
 * the two-letter code.
 */
export function createFixQueries(connection: SqliteConnection) {
  const byIdAndCode = {
    waypoints: prepareQuery<Waypoint, [id: string, region: string]>(
      connection,
      `${SELECT_WAYPOINTS} WHERE waypoint_id = ? AND area_code = ? ${ENROUTE_FIRST}`,
    ),
    navaids: prepareQuery<Navaid, [id: string, region: string]>(
      connection,
      `${SELECT_NAVAIDS} WHERE navaid_id = ? AND country = ?`,
    ),
  };
  const byId = {
    waypoints: prepareQuery<Waypoint, [id: string]>(
      connection,
      `${SELECT_WAYPOINTS} WHERE waypoint_id = ?`,
    ),
    navaids: prepareQuery<Navaid, [id: string]>(
      connection,
      `${SELECT_NAVAIDS} WHERE navaid_id = ?`,
    ),
  };

  function findBeacons(id: string, region: string, kind?: BeaconKind) {
    const found = byIdAndCode.navaids.all(id.toUpperCase(), region.toUpperCase());
    const beacons = beaconsAmong(found, kind);
    const { enroute = [], others = [] } = Object.groupBy(beacons, ({ region }) =>
      region === ENROUTE ? 'enroute' : 'others',
    );
    return { enroute, others };
  }

  const findWaypointByIdRegion = (
    id: string,
    region: string,
    near?: Position | null,
  ): Waypoint | null =>
    nearestOrFirst(byIdAndCode.waypoints.all(id.toUpperCase(), region.toUpperCase()), near);

  /** A beacon of that kind, or of any. An airport's own stands back behind those of the airways. */
  function findNavaidByIdRegion(
    id: string,
    region: string,
    near?: Position | null,
    kind?: BeaconKind,
  ): Navaid | null {
    const { enroute, others } = findBeacons(id, region, kind);
    return nearestOrFirst(enroute.length > 0 ? enroute : others, near);
  }

  return {
    findWaypointByIdRegion,
    findNavaidByIdRegion,
    /**
     * The fix that the row of an airway or a hold names: a VOR, an NDB and a fix of one region can
     * share their name.
     */
    findFixOfCode(
      id: string,
      region: string,
      code: NavaidTypeCode,
      near?: Position | null,
    ): Waypoint | Navaid | null {
      const kind = beaconKindOfCode(code);
      return kind
        ? findNavaidByIdRegion(id, region, near, kind)
        : findWaypointByIdRegion(id, region, near);
    },
    /**
     * Many airports of a region share the names of their approach fixes: the airport's own comes
     * first, a fix of the airways may stand in for it, and another airport's never.
     */
    findTerminalWaypoint: (id: string, region: string, icao: string): Waypoint | null =>
      ofAirport(byIdAndCode.waypoints.all(id.toUpperCase(), region.toUpperCase()), icao)[0] ?? null,
    findTerminalNdb: (id: string, region: string, icao: string): Navaid | null =>
      findBeacons(id, region, 'NDB').others.find((ndb) => ndb.region === icao.toUpperCase()) ??
      null,
    /**
     * Some small airports are approached along a localizer of their neighbour, and some have one name
     * for those of both runway ends.
     */
    findLocalizer(id: string, region: string, icao: string, runway?: string | null): Navaid | null {
      const found = byIdAndCode.navaids
        .all(id.toUpperCase(), region.toUpperCase())
        .filter(({ type }) => LOCALIZERS.includes(type));
      const own = found.filter(({ associatedAirport }) => associatedAirport === icao.toUpperCase());
      const ofRunway = own.find(({ associatedRunway }) => associatedRunway === runway);
      return ofRunway ?? own[0] ?? found[0] ?? null;
    },

    getWaypointNearestById: (
      id: string,
      latitude: number,
      longitude: number,
      maxDistanceNm: number,
    ): Waypoint | null =>
      pickNearest(byId.waypoints.all(id.toUpperCase()), { latitude, longitude }, maxDistanceNm),
    /** Leaves out the fixes that belong to other airports. */
    getTerminalWaypointNearestById: (
      id: string,
      icao: string,
      place: Position,
      maxDistanceNm: number,
    ): Waypoint | null =>
      pickNearest(ofAirport(byId.waypoints.all(id.toUpperCase()), icao), place, maxDistanceNm),
    getNavaidNearestById: (
      id: string,
      latitude: number,
      longitude: number,
      maxDistanceNm: number,
      kind?: BeaconKind,
    ): Navaid | null =>
      pickNearest(
        beaconsAmong(byId.navaids.all(id.toUpperCase()), kind),
        { latitude, longitude },
        maxDistanceNm,
      ),
  };
}

/** Of one kind or of any. Air bases have a TACAN named like the VOR nearby, which is the one meant. */
function beaconsAmong(navaids: Navaid[], kind?: BeaconKind): Navaid[] {
  const beacons = navaids.filter((navaid) =>
    kind ? beaconKind(navaid) === kind : beaconKind(navaid) !== null,
  );
  const isVor = ({ type }: Navaid) => type.startsWith('VOR');
  const standsForVor = ({ type, country }: Navaid) =>
    (type === 'TACAN' || type === 'DME') &&
    beacons.some((other) => isVor(other) && other.country === country);
  return beacons.filter((navaid) => !standsForVor(navaid));
}

/** What procedures of an airport can mean: its own fixes, then those of the airways. */
function ofAirport(waypoints: Waypoint[], icao: string): Waypoint[] {
  const own = waypoints.filter(({ region }) => region === icao.toUpperCase());
  return [...own, ...waypoints.filter(({ region }) => region === ENROUTE)];
}

function nearestOrFirst<Found extends Position>(
  found: Found[],
  near?: Position | null,
): Found | null {
  return near ? pickNearest(found, near) : (found[0] ?? null);
}
