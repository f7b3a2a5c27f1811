import type { Position } from '@common/geo/position';
import type { AirportData, AirportFrequency, AirportRunway, NodePath } from './airportData';
import { AptRowCode } from './aptCodes';
import { type Fields, isOnEarth, readInteger, readNumber, restFrom, splitRow } from './aptFields';
import { AptNodePathReader } from './aptNodePathReader';
import { extractPavementEdgeFeatures, parseLinearFeaturesFromPaths } from './linearFeatures';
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
  total: number;
  parsed: number;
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
const RUNWAY_ENDS = { first: 8, second: 17 };

/**
 * Reads the rows of one airport of `apt.dat`. A broken row costs only itself: it is dropped and
 * counted. One parser reads one text once.
 */
export class AirportParser {
  private readonly rows: string[];
  private readonly data = emptyAirport();
  private readonly errors: AirportParseIssue[] = [];
  private readonly frequencies833: AirportFrequency[] = [];
  private index = 0;
  private skipped = 0;
  private nextStartRow = 0;

  private readonly readers: Record<number, (fields: Fields, row: string) => void> = {
    [AptRowCode.AIRPORT_HEADER]: (fields) => this.readHeader(fields),
    [AptRowCode.SEAPLANE_HEADER]: (fields) => this.readHeader(fields),
    [AptRowCode.HELIPORT_HEADER]: (fields) => this.readHeader(fields),
    [AptRowCode.METADATA]: (fields) => this.readMetadata(fields),

    [AptRowCode.LAND_RUNWAY]: (fields) => this.readRunway(fields),
    [AptRowCode.WATER_RUNWAY]: (fields) =>
      this.keepStart(this.data.waterRunways, parseWaterRunway(fields)),
    [AptRowCode.HELIPAD]: (fields) => this.keepStart(this.data.helipads, parseHelipad(fields)),

    [AptRowCode.TAXIWAY]: (fields) => this.readPavement(fields),
    [AptRowCode.FREE_CHAIN]: (fields) => this.readFreeChain(fields),
    [AptRowCode.BOUNDARY]: () => this.readBoundary(),

    [AptRowCode.START_LOCATION_NEW]: (fields, row) =>
      this.keep(this.data.startupLocations, parseStartupLocation(fields, row)),
    [AptRowCode.START_LOCATION_LEGACY]: (fields, row) =>
      this.keep(this.data.startupLocations, parseStartupLocationLegacy(fields, row)),
    [AptRowCode.START_LOCATION_METADATA]: (fields) => this.completeStartupLocation(fields),

    [AptRowCode.WINDSOCK]: (fields) => this.keep(this.data.windsocks, parseWindsock(fields)),
    [AptRowCode.TAXI_SIGN]: (fields) => this.keep(this.data.signs, parseSign(fields)),
    [AptRowCode.TOWER_LOCATION]: (fields) => this.readTower(fields),
    [AptRowCode.BEACON]: (fields) => this.readBeacon(fields),

    [AptRowCode.TAXI_NETWORK_NODE]: (fields) =>
      pushIfRead(this.data.taxiNetwork.nodes, parseTaxiNode(fields)),
    [AptRowCode.TAXI_NETWORK_EDGE]: (fields) =>
      pushIfRead(this.data.taxiNetwork.edges, parseTaxiEdge(fields)),
    [AptRowCode.TAXI_NETWORK_ACTIVE_ZONE]: (fields) => this.readActiveZone(fields),
    [AptRowCode.TAXI_NETWORK_TRUCK_EDGE]: (fields) =>
      pushIfRead(this.data.taxiNetwork.truckEdges, parseTruckEdge(fields)),
    [AptRowCode.TRUCK_PARKING]: (fields) =>
      pushIfRead(this.data.taxiNetwork.truckParkings, parseTruckParking(fields)),
    [AptRowCode.TRUCK_DESTINATION]: (fields) =>
      pushIfRead(this.data.taxiNetwork.truckDestinations, parseTruckDestination(fields)),
  };

  constructor(text: string) {
    this.rows = text.split(/\r?\n/).filter((row) => row.trim() !== '');
  }

  parse(): AirportParseResult {
    const startedAt = performance.now();
    for (; this.index < this.rows.length; this.index++) this.readRow(this.rows[this.index] ?? '');
    // An airport that names channels 8.33 kHz apart repeats its frequencies in the older rows.
    if (this.frequencies833.length > 0) this.data.frequencies = this.frequencies833;
    return {
      data: this.data,
      errors: this.errors,
      stats: {
        total: this.rows.length,
        parsed: countRecords(this.data),
        skipped: this.skipped,
        timeMs: performance.now() - startedAt,
      },
    };
  }

  private readRow(row: string): void {
    const fields = splitRow(row);
    const code = readInteger(fields[0]);
    const read = this.readers[code];
    if (read) read(fields, row);
    else this.readFrequency(code, fields);
  }

  private readHeader(fields: Fields): void {
    this.data.elevation = readNumber(fields[1]) || 0;
    this.data.id = fields[4] ?? '';
    this.data.name = restFrom(fields, 5);
  }

  private readMetadata(fields: Fields): void {
    const value = restFrom(fields, 2);
    if (fields[1] && value && value !== '(unassigned)') this.data.metadata[fields[1]] = value;
  }

  private readFrequency(code: number, fields: Fields): void {
    const type = getFrequencyType(code);
    if (!type) return;
    const list = is833Row(code) ? this.frequencies833 : this.data.frequencies;
    list.push(parseFrequency(code, type, fields));
  }

  private readRunway(fields: Fields): void {
    if (fields.length < LAND_RUNWAY_FIELDS) {
      this.skipped++;
      return;
    }
    const first = parseRunwayEnd(fields.slice(RUNWAY_ENDS.first));
    const second = parseRunwayEnd(fields.slice(RUNWAY_ENDS.second));
    if (first && second) {
      this.keepStart(this.data.runways, {
        ...parseRunwaySurface(fields),
        ends: [first, second] satisfies AirportRunway['ends'],
      });
    } else {
      // A broken end counts beside the runway that it costs.
      this.skipped += first || second ? 2 : 3;
    }
  }

  private readPavement(fields: Fields): void {
    const paths = this.readPaths();
    const [outline, ...holes] = paths.map((path) => path.coordinates);
    if (!outline) return;
    const { data } = this;
    const surface = readInteger(fields[1]);
    const smoothness = readNumber(fields[2]);
    const orientation = readNumber(fields[3]);
    const name = restFrom(fields, 4);
    data.taxiways.push({ surface, smoothness, orientation, paths });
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

  private readFreeChain(fields: Fields): void {
    const name = restFrom(fields, 1);
    this.data.linearFeatures.push(...parseLinearFeaturesFromPaths(name, this.readPaths()));
  }

  private readBoundary(): void {
    const paths = this.readPaths();
    if (paths.length > 0) this.data.boundaries.push({ paths });
  }

  private completeStartupLocation(fields: Fields): void {
    const location = this.data.startupLocations.at(-1);
    if (!location || fields.length < 3) return;
    location.icaoWidthCode = fields[1];
    location.operationType = fields[2];
    if (fields.length > 3) location.airlines = fields.slice(3);
  }

  private readTower(fields: Fields): void {
    const tower = parseTower(fields);
    if (this.validateCoordinate(tower, 'tower location')) this.data.towerLocation = tower;
  }

  private readBeacon(fields: Fields): void {
    const beacon = parseBeacon(fields);
    if (this.validateCoordinate(beacon, 'beacon')) this.data.beacon = beacon;
  }

  private readActiveZone(fields: Fields): void {
    const edge = this.data.taxiNetwork.edges.at(-1);
    const zone = parseActiveZone(fields);
    if (edge && zone) edge.activeZones = [...(edge.activeZones ?? []), zone];
  }

  /** The node rows after the current one, which are then done with. */
  private readPaths(): NodePath[] {
    const reader = new AptNodePathReader(this.rows, this.index + 1);
    const paths = reader.getPaths();
    this.index += reader.getLinesConsumed();
    return paths;
  }

  private keep<T>(list: T[], record: T | null): void {
    if (record) list.push(record);
    else this.skipped++;
  }

  /** X-Plane numbers the runways of every kind and the helipads in one row. */
  private keepStart<T extends object>(list: (T & { startRow: number })[], record: T | null): void {
    this.keep(list, record && { ...record, startRow: this.nextStartRow++ });
  }

  private validateCoordinate(position: Position, what: string): boolean {
    if (isOnEarth(position)) return true;
    this.errors.push({
      line: this.index + 1,
      path: 'coordinate',
      message: `Invalid coordinate in ${what}`,
    });
    return false;
  }
}

function pushIfRead<T>(list: T[], record: T | null): void {
  if (record) list.push(record);
}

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
  const places = [data.towerLocation, data.beacon].filter(Boolean);
  return lists.reduce((sum, list) => sum + list.length, places.length);
}
