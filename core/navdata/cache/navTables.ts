/*
 * Maps the fields of each record kind to table columns and builds both the SELECT texts and the
 * inserts from those maps, so a value is read back from the column it was written to. Navaids and
 * waypoints are stored as they are. Airways have their flag turned into a number, and airspaces
 * get a JSON ring and a bounding box; `navQueries` undoes both changes on reading.
 */
import type { LonLat } from '@common/geo/position';
import type { Airspace } from '@common/nav/airspace';
import type { AirwaySegment } from '@common/nav/airway';
import type { Navaid } from '@common/nav/navaid';
import type { Waypoint } from '@common/nav/waypoint';
import { type Box, boxAroundRing } from './nearby';
import { type Columns, prepareInsert, selectFrom } from './recordTable';
import type { SqliteConnection } from './sqlite';

/** The navigation tables: how each kind of record is stored, and which column holds which field. */

export type NavTable = 'navaids' | 'waypoints' | 'airways' | 'airspaces';

/** An airway leg as it is stored. */
export type AirwayRow = Omit<AirwaySegment, 'isHigh'> & { isHigh: number };

/** An airspace as it is stored: its ring as JSON, and the box around it for queries. */
export type AirspaceRow = Omit<Airspace, 'coordinates'> & {
  /**
   * The bounds that follow are null together when the ring is empty.
   */
  coordinates: string;
} & { [Bound in keyof Box]: number | null };

const NAVAID_COLUMNS: Columns<Navaid> = {
  id: 'navaid_id',
  name: 'name',
  type: 'type',
  latitude: 'latitude',
  longitude: 'longitude',
  elevation: 'elevation',
  frequency: 'frequency',
  range: 'range',
  magneticVariation: 'magnetic_variation',
  bearing: 'bearing',
  region: 'region',
  country: 'country',
  associatedAirport: 'associated_airport',
  associatedRunway: 'associated_runway',
  glidepathAngle: 'glidepath_angle',
  course: 'course',
  lengthOffset: 'length_offset',
  thresholdCrossingHeight: 'threshold_crossing_height',
  refPathIdentifier: 'ref_path_identifier',
  approachPerformance: 'approach_performance',
};

const WAYPOINT_COLUMNS: Columns<Waypoint> = {
  id: 'waypoint_id',
  latitude: 'latitude',
  longitude: 'longitude',
  region: 'region',
  areaCode: 'area_code',
  description: 'description',
};

const AIRWAY_COLUMNS: Columns<AirwayRow> = {
  name: 'name',
  fromFix: 'from_fix',
  fromRegion: 'from_region',
  fromNavaidType: 'from_navaid_type',
  toFix: 'to_fix',
  toRegion: 'to_region',
  toNavaidType: 'to_navaid_type',
  isHigh: 'is_high',
  baseFl: 'base_fl',
  topFl: 'top_fl',
  direction: 'direction',
};

/**
 * Includes the four bounds, which `Airspace` itself lacks, so `insertAirspaces` has to supply them
 * with every row.
 */
const AIRSPACE_COLUMNS: Columns<AirspaceRow> = {
  name: 'name',
  class: 'airspace_class',
  upperLimit: 'upper_limit',
  lowerLimit: 'lower_limit',
  coordinates: 'coordinates',
  minLat: 'min_lat',
  maxLat: 'max_lat',
  minLon: 'min_lon',
  maxLon: 'max_lon',
};

/**
 * Names all four bounds, so that a row without a box still has a value for each column.
 */
const NO_BOX = { minLat: null, maxLat: null, minLon: null, maxLon: null };

export const SELECT_NAVAIDS = selectFrom('navaids', NAVAID_COLUMNS);
export const SELECT_WAYPOINTS = selectFrom('waypoints', WAYPOINT_COLUMNS);
export const SELECT_AIRWAYS = selectFrom('airways', AIRWAY_COLUMNS);
export const SELECT_AIRSPACES = selectFrom('airspaces', AIRSPACE_COLUMNS);
/**
 * The id is kept out of `AIRSPACE_COLUMNS` because that map also drives the insert, which has no
 * id to give.
 */
export const SELECT_AIRSPACES_WITH_ID = selectFrom('airspaces', { id: 'id', ...AIRSPACE_COLUMNS });

export function insertNavaids(connection: SqliteConnection, navaids: Navaid[]): void {
  // The insert is prepared once, before the loop, and the function returned takes one record after
  // another.
  navaids.forEach(prepareInsert(connection, 'navaids', NAVAID_COLUMNS));
}

export function insertWaypoints(connection: SqliteConnection, waypoints: Waypoint[]): void {
  waypoints.forEach(prepareInsert(connection, 'waypoints', WAYPOINT_COLUMNS));
}

export function insertAirways(connection: SqliteConnection, airways: AirwaySegment[]): void {
  const insert = prepareInsert(connection, 'airways', AIRWAY_COLUMNS);
  // Stores true as 1 and false as 0; `toAirwaySegment` reads back only 1 as true.
  for (const airway of airways) insert({ ...airway, isHigh: Number(airway.isHigh) });
}

export function insertAirspaces(connection: SqliteConnection, airspaces: Airspace[]): void {
  const insert = prepareInsert(connection, 'airspaces', AIRSPACE_COLUMNS);
  for (const { coordinates, ...airspace } of airspaces) {
    // With null bounds the airspace is still stored and listed among all, but no search by place
    // finds it. The box is taken from the unrounded ring.
    const box = coordinates.length > 0 ? boxAroundRing(coordinates) : NO_BOX;
    insert({ ...airspace, ...box, coordinates: ringToJson(coordinates) });
  }
}

/**
 * Six decimals are a hand's breadth, and half the text of a converted degree: all rings are read at
 * once.
 */
function ringToJson(ring: LonLat[]): string {
  // The replacer also receives the arrays, which must pass unchanged for their numbers to be
  // reached. `Number` drops the zeros that `toFixed` pads with: 12.3456789 becomes 12.345679, and
  // 47.5 stays 47.5 rather than 47.500000.
  return JSON.stringify(ring, (_key, value) =>
    typeof value === 'number' ? Number(value.toFixed(6)) : value,
  );
}
