import type { NavaidTypeCode } from './navaid';

/** 0 both ways, 1 only from `fromFix` to `toFix`, 2 only from `toFix` to `fromFix`. */
export type AirwayDirection = 0 | 1 | 2;

/** One leg of an airway between two fixes (`earth_awy.dat`), or of a NAT track. */
export interface AirwaySegment {
  /** Several airways that share the leg stand in one name, joined by hyphens. */
  name: string;
  fromFix: string;
  fromRegion: string;
  fromNavaidType: NavaidTypeCode;
  toFix: string;
  toRegion: string;
  toNavaidType: NavaidTypeCode;
  isHigh: boolean;
  /** Flight levels; 0 and 0 together mean unrestricted, a top of 0 no ceiling. */
  baseFl: number;
  topFl: number;
  direction: AirwayDirection;
}
