import type { NavaidTypeCode } from './navaid';

export const HOLD_FIX_TYPES = [2, 3, 11, 13] as const satisfies readonly NavaidTypeCode[];
export type HoldFixType = (typeof HOLD_FIX_TYPES)[number];

/** One published hold of `earth_hold.dat`. */
export interface HoldingPattern {
  fixId: string;
  fixRegion: string;
  /** "ENRT" or an airport. */
  airport: string;
  fixType: HoldFixType;
  /** Degrees. */
  inboundCourse: number;
  /** Minutes. */
  legTime: number;
  /** Nautical miles; 0 when the leg is timed. */
  legDistance: number;
  turnDirection: 'L' | 'R';
  /** Feet; 0 when open. */
  minAlt: number;
  maxAlt: number;
  /** 0 when the hold has no limit of its own. */
  speedKts: number;
}
