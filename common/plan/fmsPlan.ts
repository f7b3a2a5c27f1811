import type { ProcedureAltitude } from '../nav/procedures';

/** The simulator's numbers for the kinds of waypoint. */
export const WAYPOINT_TYPES = { airport: 1, ndb: 2, vor: 3, fix: 11, latLon: 28 } as const;

/** What programs write in place of a name. */
const NO_NAMES = /^(?:USER|LATLON)\d*$|^[NS]\d+[EW]\d+$/;

/** Whether a point has a name: one at coordinates that the navigation data lack may have one too. */
export const isFixName = (id: string): boolean =>
  /^[A-Z][A-Z\d]{1,6}$/.test(id) && !NO_NAMES.test(id);

export interface FmsPlanWaypoint {
  type: number;
  /** The coordinates as they were typed, for a point without a name. */
  id: string;
  /** "ADEP", "ADES", "DRCT", or the airway, ocean track or procedure that leads here. */
  via: string;
  /** Feet. */
  altitude: number;
  latitude: number;
  longitude: number;
  /** Set on the fixes of a procedure. */
  constraint?: ProcedureAltitude;
  constraintLabel?: string;
}

export interface FmsPlanDeparture {
  icao: string;
  runway: string | null;
  sid?: string;
  sidTransition?: string;
}

export interface FmsPlanArrival {
  icao: string;
  runway: string | null;
  star?: string;
  starTransition?: string;
  approach?: string;
  approachTransition?: string;
}

/** A flight plan as the simulator's `.fms` files hold it. */
export interface FmsPlan {
  version: number;
  /** AIRAC cycle as YYNN. */
  cycle: string | null;
  departure: FmsPlanDeparture;
  arrival: FmsPlanArrival;
  /** From the departure airport to the arrival airport. */
  waypoints: FmsPlanWaypoint[];
}
