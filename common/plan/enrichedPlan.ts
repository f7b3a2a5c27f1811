import type { Position } from '../geo/position';
import type { RunwayEnd } from '../nav/runwayEnd';
import type { FmsPlan, FmsPlanWaypoint } from './fmsPlan';

/** A waypoint with what the navigation data know of it. */
export interface EnrichedWaypoint extends FmsPlanWaypoint {
  found: boolean;
  name?: string;
  navaidType?: string;
  /** kHz for an NDB, MHz for a VOR. */
  frequency?: number;
  /** To where a VOR's radials count from: degrees, east positive. */
  magneticVariation?: number;
  region?: string;
  rnav?: boolean;
  stage?: 'CLB' | 'CRZ' | 'DSC';
}

export interface PlanResolution {
  total: number;
  found: number;
  notFound: number;
  ourCycle: string | null;
  fmsCycle: string | null;
  cycleMatch: boolean;
}

/** The drawn shape of one procedure. */
export interface ProcedurePath {
  /** The procedure's name. */
  via: string;
  kind: 'sid' | 'star' | 'approach';
  path: Position[];
  missedPath?: Position[];
  overlays?: ProcedureOverlay[];
  legLabels?: LegLabel[];
}

/** A hold or a procedure turn beside the path. */
export interface ProcedureOverlay {
  fixId: string;
  kind: 'holding' | 'procedureTurn';
  points: Position[];
  /** It belongs to the missed approach. */
  missed?: true;
}

export interface LegLabel {
  from: Position;
  to: Position;
  distanceNm: number | null;
  /** Degrees. */
  courseTrue: number | null;
  missed?: true;
}

/** A plan as the map draws it. */
export interface EnrichedFlightPlan extends FmsPlan {
  waypoints: EnrichedWaypoint[];
  resolution: PlanResolution;
  runwayEnds?: { departure?: RunwayEnd; arrival?: RunwayEnd };
  /** How far the climb-out is drawn where the SID has no path of its own. */
  initialClimbNm?: number;
  procedurePaths?: ProcedurePath[];
  alternate?: Position & { icao: string };
}
