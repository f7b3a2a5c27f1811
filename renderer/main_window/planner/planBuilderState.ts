import type { StandCode } from '@common/airports/airport';
import type { Procedure } from '@common/nav/procedures';
import type { ProcedureChoice, RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { ExploreTab } from '../map/explore/exploreTabs';

/** An earlier plan; the time at which it was replaced tells it from the others. */
export interface PreviousPlan extends PlanDraft {
  /** Milliseconds since 1970. */
  savedAt: number;
}

/** The chosen procedures with their legs. */
export interface ResolvedProcedures {
  sid?: Procedure;
  star?: Procedure;
  approach?: Procedure;
}

/** The procedures that an imported file names. */
export interface FiledProcedures {
  sid?: ProcedureChoice;
  star?: ProcedureChoice;
  approach?: ProcedureChoice;
}

/** What the builder takes over from a plan file. */
export interface FmsPlanImport {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
  routeText: string;
  cruiseAltitudeFt: number | null;
  filed: FiledProcedures;
}

/** A procedure that was taken out of the route text, or that the navigation data lack. */
export interface RouteNote {
  kind: 'sid' | 'star' | 'sidMissing' | 'starMissing' | 'approachMissing';
  /** The procedure's name. */
  text: string;
}

/** The aircraft that a plan is worked out for. */
export interface PlanAircraft {
  icao: string;
  name: string;
  usableFuelLbs: number | null;
  cls?: AircraftClass;
  /** Picked for the plan, flying in the simulator, or chosen for the next flight. */
  origin: 'plan' | 'sim' | 'setup';
}

export interface PlanBuilderState extends PlanDraft {
  isOpen: boolean;
  panel: 'full' | 'half' | 'rail';
  /** The explore tab that is open beside the plan. */
  explore: ExploreTab | null;
  /** The smallest stand an explored airport must have: "aircraft" for one that the aircraft fits. */
  exploreMinStand: 'any' | 'aircraft' | StandCode;

  status: 'idle' | 'resolving' | 'ready' | 'error';
  result: RouteResolution | null;
  procedures: ResolvedProcedures;
  autoRouting: boolean;
  /** What the automatic router last found; the route is still its own while both texts agree. */
  autoRoutedText: string | null;
  routeNotes: RouteNote[];
  /** The network whose pilot filed the route. */
  routeSource: 'vatsim' | 'ivao' | null;
  /** The AIRAC cycle that the link with the route named. */
  linkAirac: string | null;
  /** Waits until the airports' procedures are known. */
  filedProcedures: FiledProcedures | null;
  /** An ocean track picked on the map, which the builder has yet to take. */
  trackRequest: { track: string } | null;
  planAircraft: PlanAircraft | null;

  /** Where the plan was last exported to. */
  savedPath: string | null;
  /** What the last reset took away. */
  undoDraft: PlanDraft | null;
  /** At most ten, the newest first. */
  previousPlans: PreviousPlan[];
}

export const EMPTY_PLAN_BUILDER: PlanBuilderState = {
  departure: null,
  arrival: null,
  alternate: null,
  routeText: '',
  cruiseAltitudeFt: null,
  aircraftClass: null,
  isOpen: false,
  panel: 'full',
  explore: null,
  exploreMinStand: 'any',
  status: 'idle',
  result: null,
  procedures: {},
  autoRouting: false,
  autoRoutedText: null,
  routeNotes: [],
  routeSource: null,
  linkAirac: null,
  filedProcedures: null,
  trackRequest: null,
  planAircraft: null,
  savedPath: null,
  undoDraft: null,
  previousPlans: [],
};
