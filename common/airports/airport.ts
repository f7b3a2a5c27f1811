export type AirportType = 'land' | 'seaplane' | 'heliport';
export type AirportSurface = 'paved' | 'unpaved' | 'water' | 'other';

/** Largest stand of an airport by wing span, after the ICAO code letters. */
export const STAND_CODES = ['A', 'B', 'C', 'D', 'E', 'F'] as const;
export type StandCode = (typeof STAND_CODES)[number];

/** One airport as the list, the search and the map need it. */
export interface AirportSummary {
  icao: string;
  iataCode: string | null;
  name: string;
  latitude: number;
  longitude: number;
  type: AirportType;
  /** The airport comes from a Custom Scenery pack. */
  isCustom: boolean;
  runwayCount: number;
  /**
   * The longest land runway, or water runway where there are no others. Null where it is not known, and at
   * heliports.
   */
  longestRunwayM: number | null;
  surfaceType: AirportSurface;
  /** Feet. */
  elevation: number;
  /** Empty when unknown. */
  country: string;
  /** The airport has instrument procedures. */
  hasProcedures: boolean;
  maxStandCode: StandCode | null;
}

export interface AirportLocation {
  icao: string;
  name: string;
  latitude: number;
  longitude: number;
}

/** An airport's rows of `apt.dat`, which the page parses to draw the airport. */
export interface RawAirportData {
  data: string;
  /** The `apt.dat` file they come from; empty when unknown. */
  sourceFile: string;
}

/** Which scenery an airport is drawn from. */
export interface AirportScenerySource {
  source: 'custom' | 'default' | 'unknown';
  /** The pack's folder name. */
  pack: string | null;
}
