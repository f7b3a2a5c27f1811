import { type Columns, prepareInsert } from '../cache/recordTable';
import type { SqliteConnection } from '../cache/sqlite';
import type { AirportRecord } from './airportRecord';

/** `airports` holds every airport once, `airports_custom` those of Custom Scenery packs alone. */
export type AirportTable = 'airports' | 'airports_custom';

const AIRPORT_COLUMNS: Columns<AirportRecord> = {
  icao: 'icao',
  name: 'name',
  latitude: 'latitude',
  longitude: 'longitude',
  type: 'type',
  elevation: 'elevation',
  runwayCount: 'runway_count',
  longestRunwayM: 'longest_runway_m',
  primarySurfaceType: 'primary_surface_type',
  maxStandCode: 'max_stand_code',
  data: 'data',
  sourceFile: 'source_file',
  city: 'city',
  country: 'country',
  icaoCode: 'icao_code',
  iataCode: 'iata_code',
  faaCode: 'faa_code',
  regionCode: 'region_code',
  state: 'state',
  transitionAlt: 'transition_alt',
  transitionLevel: 'transition_level',
  towerServiceType: 'tower_service_type',
  driveOnLeft: 'drive_on_left',
  guiLabel: 'gui_label',
};

/** Answers a function that stores one airport, in place of an earlier one with its identifier. */
export const prepareAirportInsert = (connection: SqliteConnection, table: AirportTable) =>
  prepareInsert(connection, table, AIRPORT_COLUMNS);
