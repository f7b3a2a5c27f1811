import type { AircraftClass } from '../settings/aircraftClasses';

/** The aircraft that a plan is worked out for. */
export interface PlanAircraft {
  icao: string;
  name: string;
  usableFuelLbs: number | null;
  cls?: AircraftClass;
  /** Picked for the plan, flying in the simulator, or chosen for the next flight. */
  origin: 'plan' | 'sim' | 'setup';
  /** When it was picked, which tells one pick from the next. */
  pickedAt?: number;
}

/** A cruise level that the planner has chosen: it is the planner's own while the plan flies at `ft`. */
export interface SuggestedLevel {
  ft: number;
  /** What the distance alone asks for, from which each route's level is worked out anew. */
  usualFt: number;
  /** The aircraft that it suits; null where none was known. */
  aircraftType: string | null;
  aircraftClass: AircraftClass;
  /** The lower of the type's and the pilot's own. */
  ceilingFt: number | null;
}

/** For what an automatic route was last searched. */
export interface SearchMemory {
  runways: (string | null)[];
  levelFt: number | null;
  /** Whose level that was: the pilot's, or the planner's for which aircraft. */
  levelOf: string;
  /** The fixes that the chosen procedures asked for, which the route found need not pass. */
  joinIds: string[];
  /** The flight's second search, for the level that its first route asked for. */
  isRepeated: boolean;
}

/** In place of what a decision was made for: the pilot's word counts until the flight changes. */
export const BY_PILOT = 'pilot';

/** For what each thing was last decided. It is due again once that differs. */
export interface PlanMemory {
  departureRunway?: string;
  arrivalRunway?: string;
  sid?: string;
  star?: string;
  approach?: string;
  alternate?: string;
  /**
   * Null where none was wanted: by the settings, or since the pilot has typed a route, or taken it
   * away, before any was searched.
   */
  search?: SearchMemory | null;
}

/** What a plan remembers of how it came about. */
export interface PlanDecisions {
  planAircraft: PlanAircraft | null;
  /** Null once the level is the pilot's own, or a file's. */
  suggestedLevel: SuggestedLevel | null;
  /** What the automatic router last found: the route is still its own while both texts agree. */
  autoRoutedText: string | null;
  decidedFor: PlanMemory;
}
