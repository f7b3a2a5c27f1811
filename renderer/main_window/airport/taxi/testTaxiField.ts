/*
 * Builds one small airport for tests: a runway of 3000 m, taxiway A 200 m north of it, three
 * connectors and a loop beyond. `taxiField` turns the rows into `FIELD` once, when the module
 * loads, so the tests that import it share one object and must leave it unchanged.
 */
import type { AirportRunway, TaxiEdge, TaxiNetwork } from '@common/airports/airportData';
import { taxiField } from './taxiField';

/** The point so many metres east and north of the airport's corner. */
export const at = (east: number, north: number) => ({
  latitude: north / 111_320,
  longitude: east / 111_320,
});

/**
 * Both ends lie at 0 m north, on the same line as nodes 30 to 32.
 */
const runwayEnd = (name: string, east: number) => ({
  ...at(east, 0),
  name,
  dthr_length: 0,
  overrun_length: 0,
  marking: 0,
  lighting: 0,
  tdz_lighting: false,
  reil: 0,
});

export const RUNWAYS: AirportRunway[] = [
  {
    width: 45,
    surface_type: 1,
    shoulder_surface_type: 0,
    shoulder_width: 0,
    smoothness: 0,
    centerline_lights: false,
    edge_lights: false,
    auto_distance_remaining_signs: false,
    ends: [runwayEnd('09', 0), runwayEnd('27', 3000)],
    startRow: 0,
  },
];

/**
 * The tens give the row and the units the place from west to east: 21 is 1500 m east and 90 m
 * north. The nodes from 40 on don't keep to these columns, as 41 lies at 1900 m.
 */
const NODES = [
  ...[0, 1500, 3000].flatMap((east, index) => [
    { id: 10 + index, ...at(east, 200) },
    { id: 20 + index, ...at(east, 90) },
    { id: 30 + index, ...at(east, 0) },
  ]),
  { id: 40, ...at(1500, 400) },
  { id: 41, ...at(1900, 400) },
  { id: 42, ...at(3000, 400) },
];

const edge = (
  fromNodeId: number,
  toNodeId: number,
  name: string,
  details: Partial<TaxiEdge> = {},
): TaxiEdge => ({ fromNodeId, toNodeId, direction: 'twoway', widthClass: 'E', name, ...details });

/**
 * Marks the edges between the hold points and the runway, so a route enters the runway's zone at
 * 20, 21 or 22, 90 m before the centre line.
 */
const GUARDED = { activeZones: [{ type: 'departure', runways: ['09', '27'] }] };
const RUNWAY = { widthClass: 'runway' } as const;

/**
 *   40 -B- 41 -B- 42     400 m
 *   |  D          |  E
 *   10 -A- 11 -A- 12     200 m: 40 lies above 11
 *   20     21     22      90 m: the hold points of C1, C2 and C3
 *   30 === 31 === 32     runway 09/27, 3 km
 */
export const TAXI_NETWORK: TaxiNetwork = {
  nodes: NODES.map((node) => ({ ...node, usage: 'both' })),
  edges: [
    edge(10, 11, 'A'),
    edge(11, 12, 'A'),
    ...[0, 1, 2].flatMap((index) => [
      edge(10 + index, 20 + index, `C${index + 1}`),
      edge(20 + index, 30 + index, `C${index + 1}`, GUARDED),
    ]),
    edge(30, 31, '09/27', RUNWAY),
    edge(31, 32, '09/27', RUNWAY),
    edge(11, 40, 'D'),
    edge(40, 41, 'B'),
    edge(41, 42, 'B'),
    edge(42, 12, 'E'),
  ],
  truckEdges: [],
  truckParkings: [],
  truckDestinations: [],
};

export const AIRPORT = {
  id: 'EDXX',
  runways: RUNWAYS,
  pavements: [],
  startupLocations: [],
  taxiNetwork: TAXI_NETWORK,
};

export const FIELD = taxiField(AIRPORT);
