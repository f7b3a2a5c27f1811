import type { AppSettings } from '@app/stores/appSettings';
import type { AirportSummary } from '@common/airports/airport';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { NatTrackFeed } from '@common/plan/natTracks';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { IWind } from 'metar-taf-parser';
import type { ClassGradients } from '../performance/performanceProfile';
import type { ProcedureLists } from '../procedures/knownProcedures';
import type { ProfileInputPoint } from '../profile/verticalProfile';

/** What has been asked: undefined until there is an answer, null where there is none to be had. */
export type Answer<Fact> = Fact | null | undefined;

export interface AirportFacts {
  runways: readonly RunwayEnd[];
  /** In knots. */
  wind: Answer<IWind>;
  /** The planner goes on without the first weather report, but it may yet come. */
  isReportDue: boolean;
}

export interface AircraftFacts {
  /** False once the simulator is closed: what was decided for its aircraft then stays. */
  isKnown: boolean;
  /** Some have none. */
  type: string | null;
  aircraftClass: AircraftClass;
  /** What its type reaches; null when nobody knows. */
  ceilingFt: number | null;
  gradients: ClassGradients;
}

/** What the planner decides by, beside the plan itself. */
export interface PlanFacts {
  /** False on a tablet that has lost the program. */
  isConnected: boolean;
  /** The pilot prepares the launch, whether the planner is open or not. */
  isFlightSetUp: boolean;
  settings: AppSettings['planner'];
  airports: readonly AirportSummary[];
  aircraft: AircraftFacts;
  /** Until then the next three have empty lists, as they have where none can be had. */
  areListsKnown: boolean;
  /** The SIDs of the departure airport, the others of the arrival airport. */
  procedures: ProcedureLists;
  departure: AirportFacts;
  arrival: AirportFacts;
  /** Of the ocean that the plan crosses. */
  tracks: Answer<NatTrackFeed>;
  /** At which the plan clears the ground. */
  groundFt: Answer<number>;
  /** The resolved plan with its procedures; null without one. */
  points: ProfileInputPoint[] | null;
}
