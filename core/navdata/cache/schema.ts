/*
 * Holds the whole layout of the cache database as one SQL text, takes an identifier from that
 * text, and builds or clears the tables on a connection. Building and clearing share one mark,
 * SQLite's `user_version`: 0, as in a new database, means that no tables stand, and anything above
 * means that they do. Clearing sets the mark back, so that the next call to build does its work
 * again. The identifier is a hash of the text itself, so even a changed space or SQL comment gives
 * another one.
 */
import { createHash } from 'node:crypto';
import type { SqliteConnection } from './sqlite';

/**
 * Goes into both `airports` and `airports_custom`, so the two can't drift apart. A column added
 * here must come before `data`, which has to stay last, and it changes `schemaId` as well.
 */
const AIRPORT_COLUMNS = `  icao TEXT PRIMARY KEY NOT NULL,
  name TEXT NOT NULL,
  latitude REAL NOT NULL,
  longitude REAL NOT NULL,
  type TEXT NOT NULL,
  elevation INTEGER,
  source_file TEXT,
  city TEXT,
  country TEXT,
  icao_code TEXT,
  iata_code TEXT,
  faa_code TEXT,
  region_code TEXT,
  state TEXT,
  transition_alt INTEGER,
  transition_level TEXT,
  tower_service_type TEXT,
  drive_on_left INTEGER,
  gui_label TEXT,
  runway_count INTEGER,
  longest_runway_m INTEGER,
  primary_surface_type INTEGER,
  max_stand_code TEXT,
  data TEXT`;

/**
 * No statement says IF NOT EXISTS, so running this over standing tables fails at the first one;
 * `createTables` checks `user_version` beforehand for that reason.
 */
const SCHEMA = `
-- data stands last: SQLite reads a row up to the column asked for, and an airport's data are long.
CREATE TABLE airports (
${AIRPORT_COLUMNS}
);
CREATE INDEX idx_airports_coords ON airports (latitude, longitude);
CREATE INDEX idx_airports_iata ON airports (iata_code);
CREATE INDEX idx_airports_icao_code ON airports (icao_code) WHERE icao_code IS NOT NULL;
CREATE INDEX idx_airports_country ON airports (country);
CREATE INDEX idx_airports_region ON airports (region_code);

-- The airports of Custom Scenery packs alone, with the columns of airports.
CREATE TABLE airports_custom (
${AIRPORT_COLUMNS}
);
CREATE INDEX idx_airports_custom_coords ON airports_custom (latitude, longitude);
CREATE INDEX idx_airports_custom_country ON airports_custom (country);

-- Queries that go through all airports are answered from an index alone: the table itself holds
-- hundreds of megabytes of airport data.
CREATE INDEX idx_airports_summary ON airports (
  icao, name, latitude, longitude, type, elevation, icao_code, iata_code, country, runway_count,
  longest_runway_m, primary_surface_type, max_stand_code
);
CREATE INDEX idx_airports_custom_summary ON airports_custom (
  icao, name, latitude, longitude, type, elevation, icao_code, iata_code, country, runway_count,
  longest_runway_m, primary_surface_type, max_stand_code
);

CREATE TABLE apt_file_meta (
  path TEXT PRIMARY KEY NOT NULL,
  mtime INTEGER NOT NULL,
  airport_count INTEGER,
  -- The simulator takes an airport from the first of its files that has it.
  place INTEGER NOT NULL
);

CREATE TABLE metadata (
  key TEXT PRIMARY KEY NOT NULL,
  value TEXT
);

CREATE TABLE nav_file_meta (
  path TEXT PRIMARY KEY NOT NULL,
  mtime INTEGER NOT NULL,
  record_count INTEGER,
  data_type TEXT NOT NULL,
  source_type TEXT NOT NULL DEFAULT 'unknown',
  parser_version INTEGER NOT NULL DEFAULT 0
);

CREATE TABLE navaids (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  navaid_id TEXT NOT NULL,
  name TEXT NOT NULL,
  type TEXT NOT NULL,
  latitude REAL NOT NULL,
  longitude REAL NOT NULL,
  elevation INTEGER,
  frequency INTEGER,
  range INTEGER,
  magnetic_variation REAL,
  bearing REAL,
  region TEXT,
  country TEXT,
  associated_airport TEXT,
  associated_runway TEXT,
  glidepath_angle REAL,
  course REAL,
  length_offset REAL,
  threshold_crossing_height REAL,
  ref_path_identifier TEXT,
  approach_performance TEXT
);
CREATE INDEX idx_navaids_coords ON navaids (latitude, longitude);
CREATE INDEX idx_navaids_type ON navaids (type);
CREATE INDEX idx_navaids_navaid_id ON navaids (navaid_id);
CREATE INDEX idx_navaids_airport ON navaids (associated_airport);
CREATE INDEX idx_navaids_id_region ON navaids (navaid_id, region);

CREATE TABLE waypoints (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  waypoint_id TEXT NOT NULL,
  latitude REAL NOT NULL,
  longitude REAL NOT NULL,
  region TEXT NOT NULL,
  area_code TEXT NOT NULL,
  description TEXT
);
-- The router reads the fixes between two continents from this index alone.
CREATE INDEX idx_waypoints_coords ON waypoints (latitude, longitude, waypoint_id, area_code);
CREATE INDEX idx_waypoints_waypoint_id ON waypoints (waypoint_id);
CREATE INDEX idx_waypoints_region ON waypoints (region);
CREATE INDEX idx_waypoints_id_region ON waypoints (waypoint_id, region);

CREATE TABLE airways (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  name TEXT NOT NULL,
  from_fix TEXT NOT NULL,
  from_region TEXT NOT NULL,
  from_navaid_type INTEGER NOT NULL,
  to_fix TEXT NOT NULL,
  to_region TEXT NOT NULL,
  to_navaid_type INTEGER NOT NULL,
  is_high INTEGER NOT NULL,
  base_fl INTEGER NOT NULL,
  top_fl INTEGER NOT NULL,
  direction INTEGER NOT NULL
);
CREATE INDEX idx_airways_name ON airways (name);
CREATE INDEX idx_airways_from_fix ON airways (from_fix);
CREATE INDEX idx_airways_to_fix ON airways (to_fix);

CREATE TABLE airspaces (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  name TEXT NOT NULL,
  airspace_class TEXT NOT NULL,
  upper_limit TEXT,
  lower_limit TEXT,
  coordinates TEXT NOT NULL,
  min_lat REAL,
  max_lat REAL,
  min_lon REAL,
  max_lon REAL
);
CREATE INDEX idx_airspaces_class ON airspaces (airspace_class);
CREATE INDEX idx_airspaces_bounds ON airspaces (min_lat, max_lat, min_lon, max_lon);
`;

/** Changes with every change of the schema, which a database of another one can't answer for. */
export const schemaId = createHash('sha256').update(SCHEMA).digest('hex');

/** Does nothing where the tables stand already. */
export function createTables(connection: SqliteConnection): void {
  // Should no row come back, `Number(undefined)` is NaN, and NaN > 0 is false, so the tables are
  // made in that case too.
  if (Number(connection.prepare('PRAGMA user_version').get()?.user_version) > 0) return;
  // The mark is set inside the transaction, as SQLite keeps `user_version` in the database itself.
  // A program stopped halfway leaves neither tables nor mark, and the next call starts from
  // nothing.
  connection.exec(`BEGIN; ${SCHEMA}; PRAGMA user_version = 1; COMMIT;`);
}

/** Empties a database that could not be deleted, so that its tables can be made anew. */
export function dropAllTables(connection: SqliteConnection): void {
  // The names are read from the database and not from `SCHEMA`, since the tables may be those of
  // another schema. SQLite's own tables are passed over: `sqlite_sequence`, which AUTOINCREMENT
  // brings along, can't be dropped. `all()` ends the reading before the first drop; a query still
  // open on the connection would block it.
  const tables = connection
    .prepare("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'")
    .all();
  // The indexes of a table go with it, so they need no statements of their own.
  for (const { name } of tables) connection.exec(`DROP TABLE IF EXISTS "${name}"`);
  // Without this `createTables` would return early and leave a database that has no tables.
  connection.exec('PRAGMA user_version = 0');
}
