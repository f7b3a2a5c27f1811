/*
 * Prepares the SQL of the navigation tables for one connection and returns an object of query
 * functions over it. Searches by radius turn the circle into boxes, read the rows of each box and
 * then drop those beyond the distance; airspaces are matched by their boxes alone. Navaids and
 * waypoints come back as selected, while airways and airspaces are converted from their stored
 * form. Lookups of single fixes are merged in from `createFixQueries`.
 */
import { distanceNmBetween } from '@common/geo/greatCircle';
import type { LonLat, Position } from '@common/geo/position';
import type { Airspace, AirspaceClass } from '@common/nav/airspace';
import type { AirwaySegment } from '@common/nav/airway';
import type { Navaid, NavaidType } from '@common/nav/navaid';
import type { Waypoint } from '@common/nav/waypoint';
import { createFixQueries } from './fixQueries';
import {
  type AirspaceRow,
  type AirwayRow,
  type NavTable,
  SELECT_AIRSPACES,
  SELECT_AIRSPACES_WITH_ID,
  SELECT_AIRWAYS,
  SELECT_NAVAIDS,
  SELECT_WAYPOINTS,
} from './navTables';
import { type Box, boxesAround } from './nearby';
import { prepareCount, prepareQuery, type SqliteConnection } from './sqlite';

/**
 * Applies to each box read, before any filter by distance.
 */
const MAX_POINTS = 5000;
const MAX_AIRSPACES = 1000;

/**
 * BETWEEN finds nothing when the lower bound is the greater, so a box from 179 to -179 has to be
 * split at the date line first.
 */
const IN_BOX = 'latitude BETWEEN ? AND ? AND longitude BETWEEN ? AND ?';
/**
 * Two boxes overlap when each begins before the other ends, so the values are bound as maxLat,
 * minLat, maxLon, minLon. An airspace from 47 to 48 meets a search from 46 to 48 because 47 <= 48
 * and 48 >= 46. Null bounds compare as unknown, so an airspace without a ring never matches.
 */
const BOX_OVERLAPS = 'min_lat <= ? AND max_lat >= ? AND min_lon <= ? AND max_lon >= ?';

type BoxValues = [minLat: number, maxLat: number, minLon: number, maxLon: number];

/**
 * The order must be that of the placeholders in `IN_BOX`.
 */
const boxValues = ({ minLat, maxLat, minLon, maxLon }: Box): BoxValues => [
  minLat,
  maxLat,
  minLon,
  maxLon,
];

/** For whoever reads all fixes between two continents. */
type CompactWaypoint = [id: string, areaCode: string, latitude: number, longitude: number];

/**
 * Derived from the returned object, so a query added there is part of the type at once.
 */
export type NavQueries = ReturnType<typeof createNavQueries>;

/**
 * The questions that the navigation tables answer, prepared once for a connection. A `region` is
 * always the two-letter code. Sets of rows come unsorted.
 */
export function createNavQueries(connection: SqliteConnection) {
  const waypointsInBox = prepareQuery<Waypoint, [...BoxValues, limit: number]>(
    connection,
    `${SELECT_WAYPOINTS} WHERE ${IN_BOX} LIMIT ?`,
  );
  // Rows come as tuples, so the order of the selected columns must stay that of `CompactWaypoint`.
  const compactWaypointsInBox = prepareQuery<CompactWaypoint, [...BoxValues, limit: number]>(
    connection,
    `SELECT waypoint_id, area_code, latitude, longitude FROM waypoints WHERE ${IN_BOX} LIMIT ?`,
    { asTuples: true },
  );
  const navaidsInBox = prepareQuery<Navaid, [...BoxValues, limit: number]>(
    connection,
    `${SELECT_NAVAIDS} WHERE ${IN_BOX} LIMIT ?`,
  );
  // The plus sign here and below keeps a query on the index of positions.
  const navaidsOfTypesInBox = prepareQuery<Navaid, [...BoxValues, types: string, limit: number]>(
    connection,
    `${SELECT_NAVAIDS} WHERE ${IN_BOX} AND +type IN (SELECT value FROM json_each(?)) LIMIT ?`,
  );
  // The id is selected only to recognise a row that two boxes both return.
  const airspacesInBox = prepareQuery<
    AirspaceRow & { id: number },
    [maxLat: number, minLat: number, maxLon: number, minLon: number, limit: number]
  >(connection, `${SELECT_AIRSPACES_WITH_ID} WHERE ${BOX_OVERLAPS} LIMIT ?`);
  // Serves a single box, where a row can't come twice, so it needs no id.
  const airspacesOfClassesInBox = prepareQuery<
    AirspaceRow,
    [maxLat: number, minLat: number, maxLon: number, minLon: number, classes: string]
  >(
    connection,
    `${SELECT_AIRSPACES} WHERE ${BOX_OVERLAPS}
     AND +airspace_class IN (SELECT value FROM json_each(?))`,
  );
  const allAirspaces = prepareQuery<AirspaceRow>(connection, SELECT_AIRSPACES);
  const allAirways = prepareQuery<AirwayRow>(connection, SELECT_AIRWAYS);
  // The inner condition goes through the index of names alone.
  const airwaysByName = prepareQuery<AirwayRow, [name: string]>(
    connection,
    `${SELECT_AIRWAYS} WHERE name IN (SELECT name FROM airways WHERE name LIKE '%' || ?1 || '%')
     AND '-' || name || '-' LIKE '%-' || ?1 || '-%'`,
  );
  const navaidsByAirport = prepareQuery<Navaid, [icao: string]>(
    connection,
    `${SELECT_NAVAIDS} WHERE associated_airport = ?`,
  );
  const navaidsByRunway = prepareQuery<Navaid, [icao: string, runway: string]>(
    connection,
    `${SELECT_NAVAIDS} WHERE associated_airport = ? AND associated_runway = ?`,
  );
  // `?1` stands twice, so one bound pattern is tried on both the identifier and the name.
  const navaidsByText = prepareQuery<Navaid, [pattern: string, limit: number]>(
    connection,
    `${SELECT_NAVAIDS} WHERE navaid_id LIKE ?1 OR name LIKE ?1 LIMIT ?2`,
  );
  const waypointsByText = prepareQuery<Waypoint, [pattern: string, limit: number]>(
    connection,
    `${SELECT_WAYPOINTS} WHERE waypoint_id LIKE ? LIMIT ?`,
  );
  const navaidCounts = prepareQuery<{ type: NavaidType; count: number }>(
    connection,
    'SELECT type, count(*) AS count FROM navaids GROUP BY type',
  );

  const countRows = (table: NavTable) => prepareCount(connection, table);

  // An empty list of types means no filter, so navaids of all types are returned. It needs its own
  // statement, because `IN` over an empty JSON array would match nothing.
  const selectNavaidsInBounds = (
    minLat: number,
    maxLat: number,
    minLon: number,
    maxLon: number,
    types: readonly NavaidType[] = [],
    limit = MAX_POINTS,
  ): Navaid[] =>
    types.length === 0
      ? navaidsInBox.all(minLat, maxLat, minLon, maxLon, limit)
      : navaidsOfTypesInBox.all(minLat, maxLat, minLon, maxLon, JSON.stringify(types), limit);

  return {
    countNavaids: countRows('navaids'),
    countWaypoints: countRows('waypoints'),
    countAirways: countRows('airways'),
    countAirspaces: countRows('airspaces'),
    // GROUP BY yields no row for a type without navaids, so such a type is absent rather than 0.
    countNavaidsByType: (): Partial<Record<NavaidType, number>> =>
      Object.fromEntries(navaidCounts.all().map(({ type, count }) => [type, count])),
    ...createFixQueries(connection),

    selectNavaidsInBounds,
    // Takes one box as it stands; a caller whose area crosses the date line must ask once for each
    // side.
    selectWaypointsInBounds: (
      minLat: number,
      maxLat: number,
      minLon: number,
      maxLon: number,
      limit = MAX_POINTS,
    ): Waypoint[] => waypointsInBox.all(minLat, maxLat, minLon, maxLon, limit),
    visitWaypointsInBounds: compactWaypointsInBox.each,

    // The boxes cover more than the circle, so the distance filter is what makes the result exact.
    // An empty `types` lets every type through.
    selectNavaidsInRadius: (
      place: Position,
      radiusNm: number,
      types: readonly NavaidType[],
    ): Navaid[] =>
      boxesAround(place, radiusNm)
        .flatMap((box) => selectNavaidsInBounds(...boxValues(box), types))
        .filter(isWithin(place, radiusNm)),
    selectWaypointsInRadius: (place: Position, radiusNm: number): Waypoint[] =>
      boxesAround(place, radiusNm)
        .flatMap((box) => waypointsInBox.all(...boxValues(box), MAX_POINTS))
        .filter(isWithin(place, radiusNm)),

    selectAllAirspaces: (): Airspace[] => allAirspaces.all().map(toAirspace),
    // Unlike the navaids, an empty `classes` gives no airspaces at all.
    selectAirspacesInBounds: (
      minLat: number,
      maxLat: number,
      minLon: number,
      maxLon: number,
      classes: readonly AirspaceClass[],
    ): Airspace[] =>
      airspacesOfClassesInBox
        .all(maxLat, minLat, maxLon, minLon, JSON.stringify(classes))
        .map(toAirspace),
    // Answers airspaces whose box meets the area around the point; an airspace may be included
    // though its ring lies farther off than the radius.
    selectAirspacesNearPoint(
      latitude: number,
      longitude: number,
      radiusNm = 50,
      limit = MAX_AIRSPACES,
    ): Airspace[] {
      // The bounds change order here to suit `BOX_OVERLAPS`, which is why `boxValues` isn't used.
      const rows = boxesAround({ latitude, longitude }, radiusNm).flatMap(
        ({ minLat, maxLat, minLon, maxLon }) =>
          airspacesInBox.all(maxLat, minLat, maxLon, minLon, limit),
      );
      // One that spans the date line is found on both sides of it.
      const unique = new Map(rows.map((row) => [row.id, row]));
      // The limit held for each box separately, so two boxes may bring up to twice as many rows;
      // this cuts them back.
      return [...unique.values()].slice(0, limit).map(toAirspace);
    },

    visitAirways: (visit: (airway: AirwaySegment) => void): void =>
      allAirways.each((row) => visit(toAirwaySegment(row))),
    /** A leg that several airways share is stored once, with their names joined by hyphens. */
    selectAirwaysByName: (name: string): AirwaySegment[] =>
      airwaysByName.all(name.toUpperCase()).map(toAirwaySegment),

    // Only the argument is upper-cased, so the stored codes must be in capitals to match.
    selectNavaidsByAirport: (icao: string): Navaid[] => navaidsByAirport.all(icao.toUpperCase()),
    selectNavaidsByRunway: (icao: string, runway: string): Navaid[] =>
      navaidsByRunway.all(icao.toUpperCase(), runway.toUpperCase()),

    // The wildcards on both sides find the text anywhere: `eatt` becomes `%EATT%` and matches
    // SEATTLE.
    searchNavaidsByText: (text: string, limit = 20): Navaid[] =>
      navaidsByText.all(`%${text.toUpperCase()}%`, limit),
    searchWaypointsByText: (text: string, limit = 20): Waypoint[] =>
      waypointsByText.all(`%${text.toUpperCase()}%`, limit),
  };
}

/**
 * A point exactly at the radius counts as inside. On the equator, the corner of a box for 60 miles
 * is about 85 miles out and is dropped here.
 */
const isWithin = (place: Position, radiusNm: number) => (found: Position) =>
  distanceNmBetween(place.latitude, place.longitude, found.latitude, found.longitude) <= radiusNm;

/** Field by field: to spread 100,000 rows takes twice as long. */
const toAirwaySegment = (row: AirwayRow): AirwaySegment => ({
  name: row.name,
  fromFix: row.fromFix,
  fromRegion: row.fromRegion,
  fromNavaidType: row.fromNavaidType,
  toFix: row.toFix,
  toRegion: row.toRegion,
  toNavaidType: row.toNavaidType,
  isHigh: row.isHigh === 1,
  baseFl: row.baseFl,
  topFl: row.topFl,
  direction: row.direction,
});

/**
 * Naming the fields leaves out the box columns, and the id where it was selected, so callers get a
 * plain airspace.
 */
const toAirspace = (row: AirspaceRow): Airspace => ({
  class: row.class,
  name: row.name,
  upperLimit: row.upperLimit,
  lowerLimit: row.lowerLimit,
  // Stored by `insertAirspaces` from the same field.
  coordinates: JSON.parse(row.coordinates) as LonLat[],
});
