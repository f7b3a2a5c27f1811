import type { LonLat } from '@common/geo/position';
import type { FrequencyType } from './aptCodes';

/**
 * One airport as its rows of `apt.dat` describe it. Positions are degrees, lengths and widths
 * metres, headings true degrees. Codes stay as written: `aptCodes.ts` names the ones we know.
 */
export interface AirportData {
  id: string;
  name: string;
  /** Where the airport was opened; its rows name no position of their own. */
  latitude: number;
  longitude: number;
  /** Feet. */
  elevation: number;
  metadata: AirportMetadata;
  runways: AirportRunway[];
  waterRunways: AirportWaterRunway[];
  taxiways: AirportTaxiway[];
  boundaries: AirportBoundary[];
  startupLocations: AirportStartupLocation[];
  windsocks: AirportWindsock[];
  signs: AirportSign[];
  pavements: AirportPavement[];
  linearFeatures: AirportLinearFeature[];
  frequencies: AirportFrequency[];
  helipads: AirportHelipad[];
  taxiNetwork: TaxiNetwork;
  towerLocation?: AirportTower;
  beacon?: AirportBeacon;
  /** The `apt.dat` file that the airport was read from. */
  sourceFile?: string;
}

/** Whatever the rows name, such as `city`, `country`, `iata_code`, `datum_lat` and `datum_lon`. */
export type AirportMetadata = Record<string, string>;

export interface AirportRunway {
  width: number;
  surface_type: number;
  shoulder_surface_type: number;
  /** 0 when the row leaves the width to us. */
  shoulder_width: number;
  smoothness: number;
  centerline_lights: boolean;
  edge_lights: boolean;
  auto_distance_remaining_signs: boolean;
  ends: [AirportRunwayEnd, AirportRunwayEnd];
  startRow: number;
}

export interface AirportRunwayEnd {
  /** The designator, such as 09L. */
  name: string;
  latitude: number;
  longitude: number;
  /** From the end to the displaced threshold. */
  dthr_length: number;
  overrun_length: number;
  marking: number;
  /** Approach lighting. */
  lighting: number;
  tdz_lighting: boolean;
  reil: number;
}

export interface AirportWaterRunway {
  width: number;
  perimeter_buoys: boolean;
  ends: [AirportWaterRunwayEnd, AirportWaterRunwayEnd];
  startRow: number;
}

export type AirportWaterRunwayEnd = Pick<AirportRunwayEnd, 'name' | 'latitude' | 'longitude'>;

export interface AirportHelipad {
  name: string;
  latitude: number;
  longitude: number;
  heading: number;
  length: number;
  width: number;
  surface_type: number;
  /**
   * The place among all land runways, water runways and helipads of the file, by which X-Plane
   * names a runway start.
   */
  startRow: number;
}

/** The painted line and the lights of the stretch that starts at a position. */
export interface PathLineType {
  lineType: number;
  lightType: number;
}

/** A ring or a chain with its curves broken into short straight stretches. */
export interface NodePath {
  coordinates: LonLat[];
  /** One for each position. */
  lineTypes: PathLineType[];
}

export interface AirportTaxiway {
  surface: number;
  smoothness: number;
  /** Of the texture, in degrees. */
  orientation: number;
  paths: NodePath[];
}

export interface AirportPavement {
  surface_type: number;
  smoothness: number;
  texture_orientation: number;
  name: string;
  coordinates: LonLat[];
  holes?: LonLat[][];
}

export interface AirportBoundary {
  paths: NodePath[];
}

/** A run of one painted line, one string of lights, or both. */
export interface AirportLinearFeature {
  name: string;
  painted_line_type: number;
  lighting_line_type: number;
  coordinates: LonLat[];
}

export interface AirportStartupLocation {
  latitude: number;
  longitude: number;
  heading: number;
  /** Such as gate, hangar, tie_down or misc. */
  location_type: string;
  airplane_types: string;
  name: string;
  icaoWidthCode?: string;
  operationType?: string;
  airlines?: string[];
}

export interface AirportWindsock {
  latitude: number;
  longitude: number;
  illuminated: boolean;
  name: string;
}

export interface AirportSign {
  latitude: number;
  longitude: number;
  heading: number;
  size: number;
  text: string;
}

export interface AirportFrequency {
  type: FrequencyType;
  /** MHz. */
  frequency: number;
  name: string;
}

export interface AirportTower {
  latitude: number;
  longitude: number;
  height: number;
  name: string;
}

export interface AirportBeacon {
  latitude: number;
  longitude: number;
  type: number;
  name: string;
}

export interface TaxiNetwork {
  nodes: TaxiNode[];
  edges: TaxiEdge[];
  truckEdges: TruckEdge[];
  truckParkings: TruckParking[];
  truckDestinations: TruckDestination[];
}

export interface TaxiNode {
  id: number;
  latitude: number;
  longitude: number;
  usage: string;
  name?: string;
}

/** The runway itself, or the ICAO letter of the largest aircraft that fits. */
export type TaxiWidthClass = 'runway' | 'A' | 'B' | 'C' | 'D' | 'E' | 'F';

export interface TaxiEdge {
  fromNodeId: number;
  toNodeId: number;
  /** "oneway", or anything else for both ways. */
  direction: string;
  widthClass: TaxiWidthClass;
  name: string;
  activeZones?: TaxiActiveZone[];
}

export interface TaxiActiveZone {
  /** Such as arrival, departure or ils. */
  type: string;
  runways: string[];
}

export interface TruckEdge {
  fromNodeId: number;
  toNodeId: number;
  direction: string;
  name?: string;
}

export interface TruckParking {
  latitude: number;
  longitude: number;
  heading: number;
  type: string;
  extra: number;
  name?: string;
}

export interface TruckDestination {
  latitude: number;
  longitude: number;
  heading: number;
  types: string[];
  name?: string;
}
