import type { Position } from '../geo/position';

/** One airport of `earth_aptmeta.dat`. */
export interface AptMetaRecord extends Position {
  icao: string;
  region: string;
  /** Feet. */
  elevation: number;
  /** Civil or private. */
  airportClass: 'C' | 'P';
  /** Feet. */
  longestRunway: number;
  ifrCapable: boolean;
  /** Feet. */
  transitionAlt: number;
  /** As in the file, such as "FL180" or "18000". */
  transitionLevel: string;
}
