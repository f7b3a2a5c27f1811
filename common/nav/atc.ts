/*
 * Describes air traffic control facilities with their frequencies and airspaces. AtcRole is
 * derived from ATC_ROLES, so a role added there joins the type too.
 */
import type { LonLat } from '../geo/position';

export const ATC_ROLES = ['ctr', 'tracon', 'app', 'twr', 'gnd', 'del'] as const;
export type AtcRole = (typeof ATC_ROLES)[number];

export interface AtcAirspace {
  /** Feet. */
  minAlt: number;
  maxAlt: number;
  polygon: LonLat[];
}

/** One facility of the simulator's `atc.dat`. */
export interface AtcController {
  name: string;
  facilityId: string;
  role: AtcRole;
  /** MHz. */
  frequencies: number[];
  icaos: string[];
  airspaces: AtcAirspace[];
}
