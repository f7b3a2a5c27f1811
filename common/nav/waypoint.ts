import type { Position } from '../geo/position';

/** One fix of `earth_fix.dat` or `user_fix.dat`. */
export interface Waypoint extends Position {
  id: string;
  /** "ENRT", or the airport whose terminal area the fix belongs to. */
  region: string;
  /** The two-letter ICAO region code. */
  areaCode: string;
  /** Begins with the fix's type code, which `decodeWaypointType` reads. */
  description: string;
}

export type WaypointType = 'rnav' | 'conventional' | 'both';

const TYPE_BY_LETTER: Record<string, WaypointType> = { W: 'rnav', R: 'conventional', C: 'both' };

/** The kind of fix: a letter in the low byte of the number that begins the description. */
export function decodeWaypointType(description: string): WaypointType | null {
  const code = /^\s*(\d+)(?=\s|$)/.exec(description)?.[1];
  if (code === undefined) return null;
  return TYPE_BY_LETTER[String.fromCharCode(Number(code) % 256)] ?? null;
}
