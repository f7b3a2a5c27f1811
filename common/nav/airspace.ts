import type { LonLat } from '../geo/position';

export const AIRSPACE_CLASSES = [
  'A',
  'B',
  'C',
  'D',
  'E',
  'F',
  'G',
  'CTR',
  'TMA',
  'R',
  'P',
  'Q',
  'W',
  'GP',
  'OTHER',
] as const;
export type AirspaceClass = (typeof AIRSPACE_CLASSES)[number];

/** One airspace of `airspace.txt`. */
export interface Airspace {
  class: AirspaceClass;
  name: string;
  /** Limits as written in the file, such as "FL195", "4500 MSL", "GND" or "UNL". */
  upperLimit: string;
  lowerLimit: string;
  /** A closed ring: the last pair equals the first. */
  coordinates: LonLat[];
}
