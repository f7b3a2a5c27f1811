import type { RunwayEnd } from '../nav/runwayEnd';
import type { EnrichedFlightPlan } from './enrichedPlan';
import type { FmsPlan, FmsPlanWaypoint } from './fmsPlan';
import type { LevelBand } from './levelBand';

export interface ProcedureChoice {
  name: string;
  transition: string | null;
}

/** What the planner can choose for an end of the route, or the airport itself, as an alternate. */
export const SUGGESTED_PARTS = ['airport', 'runway', 'sid', 'star', 'approach'] as const;
export type SuggestedPart = (typeof SUGGESTED_PARTS)[number];

/** One end of a planned route. Plans are stored with it, so that what is absent stays absent. */
export interface RouteEndpoint {
  icao: string;
  name: string;
  latitude: number;
  longitude: number;
  /** Without a leading "RW". */
  runway?: string;
  runwayEnd?: RunwayEnd;
  /** Of a departure. Null where it is settled that none is flown. */
  sid?: ProcedureChoice | null;
  /** Of an arrival. Null where it is settled that none is flown. */
  star?: ProcedureChoice | null;
  /** Of an arrival. Null where it is settled that none is flown. */
  approach?: ProcedureChoice | null;
  /** What the planner has chosen, not the pilot: it gives way when the flight changes. */
  suggested?: SuggestedPart[];
  /** What came with the route, be it typed, pasted, from a link or a file: it gives way with it. */
  withRoute?: SuggestedPart[];
}

export interface RouteRequest {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
  routeText: string;
  cruiseAltitudeFt: number | null;
  /** Where a plan file has the fixes of the route, for those that the navigation data lack. */
  filedFixes?: FmsPlanWaypoint[];
}

export type RouteIssue =
  | 'notFound'
  | 'procedureName'
  | 'airwayNoFixBefore'
  | 'airwayNoFixAfter'
  | 'airwayExitUnknown'
  | 'airwayNotJoined'
  | 'airwayEndsAtCoordinate'
  | 'airwayWrongWay'
  | 'airwayLevel'
  | 'trackPartial';

/** One word of a route text, and what is wrong with it. */
export interface RouteToken {
  text: string;
  kind: 'direct' | 'latlon' | 'airway' | 'fix' | 'navaid';
  status: 'ok' | 'warning' | 'invalid' | 'unknown';
  issue?: RouteIssue;
  /** The levels that the airway allows, where the planned one is not among them. */
  levels?: LevelBand;
  /** The word as typed, where a speed and level were split off. */
  original?: string;
}

export interface RouteResolution {
  plan: FmsPlan;
  tokens: RouteToken[];
  distanceNm: number;
  levels: LevelBand;
  /** The airways that set the limits of `levels`. */
  levelSetters: { floor?: string; ceiling?: string };
  enriched: EnrichedFlightPlan;
}
