import type { AircraftClass } from '../settings/aircraftClasses';
import type { EnrichedFlightPlan } from './enrichedPlan';
import type { FmsPlanWaypoint } from './fmsPlan';
import type { PlanDecisions } from './planDecisions';
import type { RouteEndpoint } from './routeResolution';
import type { SimbriefOfp } from './simbriefOfp';

/** One end of the plan on the map. */
export interface LoadedEndpoint {
  icao: string;
  runway?: string;
  /** The SID or STAR. */
  procedure?: string;
  transition?: string;
}

/** One point of a route that was typed. */
export interface LoadedRoutePoint {
  id: string;
  type: 'airport' | 'waypoint' | 'navaid';
  /** The airway that leads to it. */
  via?: string;
}

/** The plan on the map. */
export interface LoadedPlan {
  departure: LoadedEndpoint | null;
  arrival: LoadedEndpoint | null;
  route: LoadedRoutePoint[];
  /** Feet. */
  cruiseAltitude: number | null;
  fmsData: EnrichedFlightPlan | null;
  fileName: string | null;
  simbriefData: SimbriefOfp | null;
  showFlightPlanBar: boolean;
}

/** The plan that the pilot is building. */
export interface PlanDraft extends PlanDecisions {
  departure: RouteEndpoint | null;
  arrival: RouteEndpoint | null;
  alternate: RouteEndpoint | null;
  aircraftClass: AircraftClass | null;
  routeText: string;
  /** Of the plan file that the route came from: the navigation data may lack some of them. */
  filedFixes: FmsPlanWaypoint[];
  cruiseAltitudeFt: number | null;
}

/** What all windows and remote clients hold in common of the flight plan. */
export interface SharedPlanSnapshot {
  /** By which a window or client knows its own changes again. */
  origin: string;
  /** Counted by the back end. */
  revision: number;
  /** How many its window or client had sent by then. */
  count?: number;
  map: LoadedPlan;
  draft: PlanDraft;
}
