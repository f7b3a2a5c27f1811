/*
 * Turns the text of one airport into structured data, position errors and counts. The rows are
 * walked once, in order, with one shared record that holds the current index and all that was
 * gathered so far. The number that starts a row picks its reader from a table, and a number
 * without an entry is tried as a frequency. Readers of shapes also take the node rows below them
 * and move the index past these. Order matters: runways and helipads are numbered as they come,
 * and some rows complete the latest record kept before them.
 */
import type {
  AirportData,
  AirportFrequency,
  AirportRunway,
  NodePath,
} from '@common/airports/airportData';
import { AptRowCode } from '@common/airports/aptCodes';
import type { Position } from '@common/geo/position';
import { type Fields, isOnEarth, readInteger, readNumber, restFrom, splitRow } from './aptFields';
import { extractPavementEdgeFeatures, parseLinearFeaturesFromPaths } from './linearFeatures';
import { readNodePaths } from './nodePaths';
import {
  getFrequencyType,
  is833Row,
  parseBeacon,
  parseFrequency,
  parseSign,
  parseStartupLocation,
  parseStartupLocationLegacy,
  parseTower,
  parseWindsock,
} from './placeRows';
import { parseHelipad, parseRunwayEnd, parseRunwaySurface, parseWaterRunway } from './runwayRows';
import {
  parseActiveZone,
  parseTaxiEdge,
  parseTaxiNode,
  parseTruckDestination,
  parseTruckEdge,
  parseTruckParking,
} from './taxiNetworkRows';

export interface AirportParseIssue {
  /** Counted from 1 among the rows that are not blank. */
  line: number;
  path: 'coordinate';
  message: string;
}

export interface AirportParseStats {
  /**
   * Rows that are not blank, node rows included, so parsed and skipped need not add up to it.
   */
  total: number;
  parsed: number;
  /**
   * Counts broken records rather than rows: one land runway can add up to 3. Taxi network rows,
   * the tower and the beacon do not raise it.
   */
  skipped: number;
  timeMs: number;
}

export interface AirportParseResult {
  data: AirportData;
  errors: AirportParseIssue[];
  stats: AirportParseStats;
}

/** Fields of a land runway row, and where its two ends start. */
const LAND_RUNWAY_FIELDS = 26;
/**
 * Each end takes nine fields, 8 to 16 and 17 to 25, so a whole row has at least 26.
 */
const RUNWAY_ENDS = { first: 8, second: 17 };

/** An airport while its rows are read. */
interface Reading {
  rows: readonly string[];
  /** Of the row that is being read. */
  index: number;
  data: AirportData;
  /**
   * Kept apart until the last row, since only then is it known which of the two lists counts.
   */
  frequencies833: AirportFrequency[];
  errors: AirportParseIssue[];
  skipped: number;
  /**
   * Shared by land runways, water runways and helipads; starts at 0.
   */
  nextStartRow: number;
}

type RowReader = (reading: Reading, fields: Fields, row: string) => void;

/**
 * An entry here takes precedence over the frequency reader, which gets the codes that the table
 * lacks.
 */
const ROW_READERS: Record<number, RowReader> = {
  [AptRowCode.AIRPORT_HEADER]: readHeader,
  [AptRowCode.SEAPLANE_HEADER]: readHeader,
  [AptRowCode.HELIPORT_HEADER]: readHeader,
  [AptRowCode.METADATA]: readMetadata,

  [AptRowCode.LAND_RUNWAY]: readRunway,
  [AptRowCode.WATER_RUNWAY]: (reading, fields) =>
    keepStart(reading, reading.data.waterRunways, parseWaterRunway(fields)),
  [AptRowCode.HELIPAD]: (reading, fields) =>
    keepStart(reading, reading.data.helipads, parseHelipad(fields)),

  [AptRowCode.TAXIWAY]: readPavement,
  [AptRowCode.FREE_CHAIN]: readFreeChain,
  [AptRowCode.BOUNDARY]: readBoundary,

  [AptRowCode.START_LOCATION_NEW]: (reading, fields, row) =>
    keep(reading, reading.data.startupLocations, parseStartupLocation(fields, row)),
  [AptRowCode.START_LOCATION_LEGACY]: (reading, fields, row) =>
    keep(reading, reading.data.startupLocations, parseStartupLocationLegacy(fields, row)),
  [AptRowCode.START_LOCATION_METADATA]: completeStartupLocation,

  [AptRowCode.WINDSOCK]: (reading, fields) =>
    keep(reading, reading.data.windsocks, parseWindsock(fields)),
  [AptRowCode.TAXI_SIGN]: (reading, fields) => keep(reading, reading.data.signs, parseSign(fields)),
  [AptRowCode.TOWER_LOCATION]: readTower,
  [AptRowCode.BEACON]: readBeacon,

  [AptRowCode.TAXI_NETWORK_NODE]: ({ data }, fields) =>
    pushIfRead(data.taxiNetwork.nodes, parseTaxiNode(fields)),
  [AptRowCode.TAXI_NETWORK_EDGE]: ({ data }, fields) =>
    pushIfRead(data.taxiNetwork.edges, parseTaxiEdge(fields)),
  [AptRowCode.TAXI_NETWORK_ACTIVE_ZONE]: readActiveZone,
  [AptRowCode.TAXI_NETWORK_TRUCK_EDGE]: ({ data }, fields) =>
    pushIfRead(data.taxiNetwork.truckEdges, parseTruckEdge(fields)),
  [AptRowCode.TRUCK_PARKING]: ({ data }, fields) =>
    pushIfRead(data.taxiNetwork.truckParkings, parseTruckParking(fields)),
  [AptRowCode.TRUCK_DESTINATION]: ({ data }, fields) =>
    pushIfRead(data.taxiNetwork.truckDestinations, parseTruckDestination(fields)),
};

/**
 * Reads the rows of one airport of `apt.dat`. A broken row costs only itself: it is dropped and
 * counted.
 */
export function parseAirport(text: string): AirportParseResult {
  const startedAt = performance.now();
  const reading: Reading = {
    rows: text.split(/\r?\n/).filter((row) => row.trim() !== ''),
    index: 0,
    data: emptyAirport(),
    frequencies833: [],
    errors: [],
    skipped: 0,
    nextStartRow: 0,
  };
  const { rows, data, frequencies833, errors } = reading;
  // The index lives in the shared record because a reader may move it over node rows; the step
  // here then leads to the first row not yet taken.
  for (; reading.index < rows.length; reading.index++) readRow(reading, rows[reading.index] ?? '');
  // An airport that names channels 8.33 kHz apart repeats its frequencies in the older rows.
  if (frequencies833.length > 0) data.frequencies = frequencies833;
  // Counted after the choice of frequencies, so parsed covers just the list that was kept.
  return {
    data,
    errors,
    stats: {
      total: rows.length,
      parsed: countRecords(data),
      skipped: reading.skipped,
      timeMs: performance.now() - startedAt,
    },
  };
}

function readRow(reading: Reading, row: string): void {
  const fields = splitRow(row);
  const code = readInteger(fields[0]);
  const read = ROW_READERS[code];
  if (read) read(reading, fields, row);
  else readFrequency(reading, code, fields);
}

function readHeader({ data }: Reading, fields: Fields): void {
  // A missing or unreadable elevation becomes 0, since not-a-number is falsy.
  data.elevation = readNumber(fields[1]) || 0;
  data.id = fields[4] ?? '';
  data.name = restFrom(fields, 5);
}

function readMetadata({ data }: Reading, fields: Fields): void {
  const value = restFrom(fields, 2);
  if (fields[1] && value && value !== '(unassigned)') data.metadata[fields[1]] = value;
}

function readFrequency({ data, frequencies833 }: Reading, code: number, fields: Fields): void {
  const type = getFrequencyType(code);
  // A code that is neither in the table nor a frequency ends here, ignored and not counted.
  if (!type) return;
  const list = is833Row(code) ? frequencies833 : data.frequencies;
  list.push(parseFrequency(code, type, fields));
}

function readRunway(reading: Reading, fields: Fields): void {
  // A row cut short counts once, and its ends are not tried.
  if (fields.length < LAND_RUNWAY_FIELDS) {
    reading.skipped++;
    return;
  }
  const first = parseRunwayEnd(fields.slice(RUNWAY_ENDS.first));
  const second = parseRunwayEnd(fields.slice(RUNWAY_ENDS.second));
  if (first && second) {
    keepStart(reading, reading.data.runways, {
      ...parseRunwaySurface(fields),
      ends: [first, second] satisfies AirportRunway['ends'],
    });
  } else {
    // A broken end counts beside the runway that it costs.
    reading.skipped += first || second ? 2 : 3;
  }
}

function readPavement(reading: Reading, fields: Fields): void {
  // Comes before the early return, so the node rows are taken even when they give no outline.
  const paths = readPaths(reading);
  const [outline, ...holes] = paths.map((path) => path.coordinates);
  if (!outline) return;
  const { data } = reading;
  const surface = readInteger(fields[1]);
  const smoothness = readNumber(fields[2]);
  const orientation = readNumber(fields[3]);
  const name = restFrom(fields, 4);
  // The taxiway shares its coordinate arrays with the pavement below, so a change in place would
  // show in both.
  data.taxiways.push({ surface, smoothness, orientation, paths });
  // The four fields are the code, surface, smoothness and orientation. A shorter row still gives a
  // taxiway but no pavement.
  if (fields.length >= 4) {
    data.pavements.push({
      surface_type: surface,
      smoothness,
      texture_orientation: orientation,
      name,
      coordinates: outline,
      ...(holes.length > 0 && { holes }),
    });
  }
  data.linearFeatures.push(...extractPavementEdgeFeatures(name, paths));
}

function readFreeChain(reading: Reading, fields: Fields): void {
  const name = restFrom(fields, 1);
  reading.data.linearFeatures.push(...parseLinearFeaturesFromPaths(name, readPaths(reading)));
}

function readBoundary(reading: Reading): void {
  const paths = readPaths(reading);
  if (paths.length > 0) reading.data.boundaries.push({ paths });
}

function completeStartupLocation({ data }: Reading, fields: Fields): void {
  // The row names no location, so it completes the latest one kept, in place.
  const location = data.startupLocations.at(-1);
  if (!location || fields.length < 3) return;
  location.icaoWidthCode = fields[1];
  location.operationType = fields[2];
  if (fields.length > 3) location.airlines = fields.slice(3);
}

function readTower(reading: Reading, fields: Fields): void {
  const tower = parseTower(fields);
  // A position off the earth is reported in the errors and leaves an earlier tower as it was.
  if (checkPosition(reading, tower, 'tower location')) reading.data.towerLocation = tower;
}

/** Some airports say so in a row of its own. */
const NO_BEACON = 0;

function readBeacon(reading: Reading, fields: Fields): void {
  const beacon = parseBeacon(fields);
  // Comes before the position check, so such a row raises no error whatever its coordinates are.
  if (beacon.type === NO_BEACON) return;
  if (checkPosition(reading, beacon, 'beacon')) reading.data.beacon = beacon;
}

function readActiveZone({ data }: Reading, fields: Fields): void {
  // Like the startup metadata, a zone belongs to the latest edge kept; several zones in a row add
  // up on it.
  const edge = data.taxiNetwork.edges.at(-1);
  const zone = parseActiveZone(fields);
  if (edge && zone) edge.activeZones = [...(edge.activeZones ?? []), zone];
}

/** The node rows after the current one, which are then done with. */
function readPaths(reading: Reading): NodePath[] {
  // The nodes start one row below the current one. With the index at 10 and four node rows it
  // moves to 14, and the main loop goes on at 15.
  const { paths, rowCount } = readNodePaths(reading.rows, reading.index + 1);
  reading.index += rowCount;
  return paths;
}

function keep<T>(reading: Reading, list: T[], record: T | null): void {
  if (record) list.push(record);
  else reading.skipped++;
}

/** X-Plane numbers the runways of every kind and the helipads in one row. */
function keepStart<T extends object>(
  reading: Reading,
  list: (T & { startRow: number })[],
  record: T | null,
): void {
  // A null record stops the expression before the number is raised. A runway, an unreadable
  // helipad and a water runway get 0, none and 1.
  keep(reading, list, record && { ...record, startRow: reading.nextStartRow++ });
}

function checkPosition({ errors, index }: Reading, position: Position, what: string): boolean {
  if (isOnEarth(position)) return true;
  // Not-a-number also ends up here, since it fails the comparisons in isOnEarth.
  errors.push({ line: index + 1, path: 'coordinate', message: `Invalid coordinate in ${what}` });
  return false;
}

/**
 * For the taxi network: unlike keep, it drops a null without counting it.
 */
function pushIfRead<T>(list: T[], record: T | null): void {
  if (record) list.push(record);
}

/**
 * A function, so that each parse fills lists of its own.
 */
const emptyAirport = (): AirportData => ({
  id: '',
  name: '',
  latitude: 0,
  longitude: 0,
  elevation: 0,
  metadata: {},
  runways: [],
  waterRunways: [],
  taxiways: [],
  boundaries: [],
  startupLocations: [],
  windsocks: [],
  signs: [],
  pavements: [],
  linearFeatures: [],
  frequencies: [],
  helipads: [],
  taxiNetwork: { nodes: [], edges: [], truckEdges: [], truckParkings: [], truckDestinations: [] },
});

/**
 * Pavements are left out because their rows already count as taxiways; boundaries, linear features
 * and the taxi network are not counted either.
 */
function countRecords(data: AirportData): number {
  const lists = [
    data.runways,
    data.waterRunways,
    data.taxiways,
    data.startupLocations,
    data.windsocks,
    data.signs,
    data.helipads,
    data.frequencies,
  ];
  // Each place counts as one if it was read: two runways, three signs and a tower give 6.
  const places = [data.towerLocation, data.beacon].filter(Boolean);
  return lists.reduce((sum, list) => sum + list.length, places.length);
}
