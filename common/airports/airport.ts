export type AirportType = 'land' | 'seaplane' | 'heliport';
export type AirportSurface = 'paved' | 'unpaved' | 'water' | 'other';

/** Largest stand of an airport by wing span, after the ICAO code letters. */
export const STAND_CODES = ['A', 'B', 'C', 'D', 'E', 'F'] as const;
export type StandCode = (typeof STAND_CODES)[number];

/** One airport as the list, the search and the map need it. */
export interface AirportSummary {
  /** As the simulator lists it. */
  icao: string;
  /** The official code, where the simulator lists the airport under one of its own. */
  icaoCode: string | null;
  iataCode: string | null;
  name: string;
  latitude: number;
  longitude: number;
  type: AirportType;
  /** The airport comes from a Custom Scenery pack. */
  isCustom: boolean;
  runwayCount: number;
  /**
   * Of the paved runways; where there are none, of the others, and at last of the water runways.
   * Null where it is not known, and at heliports.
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

/** The codes by which others than the simulator know an airport, where these are not its own. */
export interface AirportCodes {
  icaoCode: string | null;
  /** Of airports in the United States, whatever the simulator calls them. */
  faaCode: string | null;
}

/** Answers null for an airport that is not listed. */
export type FindAirportCodes = (icao: string) => AirportCodes | null;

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
