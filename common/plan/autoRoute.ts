import type { Position } from '../geo/position';
import type { ProcedureChoice, RouteEndpoint } from './routeResolution';

/** A fix at which a route can leave a SID, or enter a STAR or an approach. */
export interface ProcedureJoin extends Position {
  id: string;
  procedure: string;
  transition: string | null;
  /** The way between the runway and the fix as it is flown; without it, the straight one counts. */
  lengthNm?: number;
}

/** Which airways are preferred: those that fit the cruise altitude, or always one class. */
export type AirwayPreference = 'cruise' | 'high' | 'low';

export type RestrictedAirspaceRule = 'cross' | 'avoid';

/** What the planner asks of the automatic router. */
export interface AutoRouteRequest {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
  routeText: string;
  cruiseAltitudeFt: number | null;
  /** Where the chosen SID ends; the route starts there, not at the departure airport. */
  routeFrom: Position | null;
  /** Where the chosen STAR or approach begins. */
  routeTo: Position | null;
  /** The ends of the SIDs to choose from; empty when one is chosen. */
  exits: ProcedureJoin[];
  /** The beginnings of the STARs, else of the approaches, to choose from. */
  entries: ProcedureJoin[];
  /** An ocean track that the route must use, such as "NATB". */
  track: string | null;
  airways: AirwayPreference;
  directLegs: boolean;
  restrictedAirspace: RestrictedAirspaceRule;
}

export interface AutoRouteResult {
  routeText: string;
  distanceNm: number;
  /** Set when the route begins at the end of a SID. */
  sid?: ProcedureChoice;
  /** Set when the route ends where a STAR or an approach begins. */
  star?: ProcedureChoice;
}
