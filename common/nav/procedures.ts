import type { BeaconKind } from './navaid';

/** The ways a procedure leg can be flown and end, after ARINC 424. */
export const PATH_TERMINATORS = [
  'IF',
  'TF',
  'CF',
  'DF',
  'FA',
  'FC',
  'FD',
  'FM',
  'CA',
  'CD',
  'CI',
  'CR',
  'RF',
  'AF',
  'VA',
  'VD',
  'VI',
  'VM',
  'VR',
  'PI',
  'HA',
  'HF',
  'HM',
] as const;
export type PathTerminator = (typeof PATH_TERMINATORS)[number];

/**
 * ARINC 424 section codes of a fix: "D" for VORs and DMEs, "E" for fixes of the airways, "P" for
 * those of an airport. The other aids go by their subsection: "B" is an NDB, "N" one of an airport,
 * "I" a localizer.
 */
export type FixSection = 'A' | 'B' | 'C' | 'D' | 'E' | 'I' | 'N' | 'P' | 'V';

/** The sections that hold beacons, and of which kind. */
export const BEACON_SECTIONS: Partial<Record<FixSection, BeaconKind>> = {
  D: 'VOR',
  V: 'VOR',
  B: 'NDB',
  N: 'NDB',
};

export interface ProcedureAltitude {
  /** At or above, at or below, at, or between the two altitudes. */
  descriptor: '+' | '-' | '@' | 'B';
  /** Feet. */
  altitude1: number;
  altitude2: number | null;
  isFlightLevel: boolean;
}

export interface ProcedureLeg {
  /** Empty on legs that end without a fix. */
  fixId: string;
  fixRegion: string;
  fixType: FixSection;
  pathTerminator: PathTerminator;
  /** Magnetic, degrees. */
  course: number | null;
  /** Nautical miles. */
  distance: number | null;
  altitude: ProcedureAltitude | null;
  /** Knots. */
  speed: number | null;
  speedDescriptor: '+' | '-' | null;
  turnDirection: 'L' | 'R' | null;
  turnDirectionValid?: true;
  recNavaid: string | null;
  recNavaidRegion: string | null;
  recNavaidType: FixSection | null;
  /** Magnetic bearing from the recommended navaid, degrees. */
  theta: number | null;
  /** Distance from the recommended navaid, nautical miles. */
  rho: number | null;
  /** Nautical miles. */
  arcRadius: number | null;
  centerFix: string | null;
  centerFixRegion: string | null;
  centerFixType: FixSection | null;
  /** Degrees; negative descends. */
  verticalAngle: number | null;
  /** Nautical miles. */
  rnp: number | null;
  holdTimeMin: number | null;
  /** The turn begins behind the fix, not before it. */
  isFlyOver: boolean;
  isInitialApproachFix: boolean;
  isMissedApproach: boolean;

  /** The rest is set when the leg is placed; a position that was not found stays absent. */
  resolved?: boolean;
  latitude?: number;
  longitude?: number;
  recNavaidLatitude?: number;
  recNavaidLongitude?: number;
  centerFixLatitude?: number;
  centerFixLongitude?: number;
}

export type ProcedureType = 'SID' | 'STAR' | 'APPROACH';

/** One variant of a procedure: one runway and one transition. */
export interface Procedure {
  type: ProcedureType;
  name: string;
  /** Without the leading "RW", such as "16L", or "16B" for both 16s; null for approaches. */
  runway: string | null;
  transition: string | null;
  waypoints: ProcedureLeg[];
  /** The route type letter of an approach. */
  approachType?: string;
  approachQualifier2?: string;
  helicopter?: boolean;
  /** The procedure comes from the FAA's helicopter procedures, not from the simulator. */
  faaOnly?: boolean;
  obstacle?: boolean;
  rnav?: boolean;
  orLocalizer?: boolean;
}

export interface AirportProcedures {
  icao: string;
  sids: Procedure[];
  stars: Procedure[];
  approaches: Procedure[];
}
