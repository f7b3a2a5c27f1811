import type { Position } from '../geo/position';
import type { HoldingPattern } from './hold';
import type { NavaidType } from './navaid';

/** One hit of the navaid search; radio aids are told apart only as far as a list shows it. */
export interface NavaidSearchResult extends Position {
  type: 'ILS' | 'NDB' | 'DME' | 'VOR' | 'WAYPOINT';
  id: string;
  name: string;
  /** As `Navaid.frequency`; null for waypoints. */
  frequency: number | null;
}

/** One leg of an airway with the positions of both ends. */
export interface ResolvedAirwaySegment {
  name: string;
  fromFix: string;
  toFix: string;
  fromLat: number;
  fromLon: number;
  toLat: number;
  toLon: number;
  isHigh: boolean;
  baseFl: number;
  topFl: number;
}

export type PlacedHoldingPattern = HoldingPattern & Position;

export type NavaidPosition = Position & { type: NavaidType };
