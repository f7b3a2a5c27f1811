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

/** ARINC 424 section codes of a fix. */
export type FixSection = 'A' | 'C' | 'D' | 'E' | 'N' | 'P' | 'V';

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
  /** Magnetic bearing from the recommended navaid, degrees. */
  theta: number | null;
  /** Distance from the recommended navaid, nautical miles. */
  rho: number | null;
  /** Nautical miles. */
  arcRadius: number | null;
  centerFix: string | null;
  centerFixRegion: string | null;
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
