import type { StandCode } from '@common/airports/airport';
import type { Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { ProcedureJoin } from '@common/plan/autoRoute';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { ExportFormat } from '@common/plan/exportTargets';
import type { FmsPlan, FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { ProcedureChoice, RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { EndChoices } from './endChoices';
import type { ExploreTab } from './explore/exploreTabs';

/** An earlier plan; the time at which it was replaced tells it from the others. */
export interface PreviousPlan extends PlanDraft {
  /** Milliseconds since 1970. */
  savedAt: number;
}

export type PlanSide = 'departure' | 'arrival';
export type ProcedureKind = 'sid' | 'star' | 'approach';

/** The chosen procedures with their legs. */
export interface ResolvedProcedures {
  sid?: Procedure;
  star?: Procedure;
  approach?: Procedure;
}

/** What an imported file says of its procedures. */
export interface FiledProcedures {
  sid?: ProcedureChoice;
  star?: ProcedureChoice;
  approach?: ProcedureChoice;
  /** The fixes between the airports: files leave out those where the procedures join. */
  enroute?: FmsPlanWaypoint[];
}

/** What the builder takes over from a plan file. */
export interface FmsPlanImport {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
  routeText: string;
  cruiseAltitudeFt: number | null;
  filed: FiledProcedures;
}

/** A flight that is taken over whole. Without a route one is looked for. */
export type PlannedFlight = Record<PlanSide, RouteEndpoint> &
  Partial<Pick<PlanBuilderState, 'routeText' | 'cruiseAltitudeFt' | 'routeSource'>>;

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

/** What a picker knows of the aircraft that the pilot picked. */
export type PickedAircraft = Omit<PlanAircraft, 'origin'>;

/** Where the route may leave a SID, and where it may enter a STAR or an approach. */
export interface RouteJoins {
  exits: ProcedureJoin[];
  entries: ProcedureJoin[];
  /** What the entries belong to: an airport without STARs is entered by its approaches. */
  entryKind: 'star' | 'approach';
}

/** The builder's plan with the fixes of its procedures, as a file's plan and as the map draws it. */
export interface ComposedPlan {
  plan: FmsPlan;
  enriched: EnrichedFlightPlan;
}

/** A cruise level that the planner has chosen by itself. */
export interface SuggestedLevel {
  /** As the plan has it. */
  ft: number;
  /** Before a route was known. */
  usualFt: number;
  /** Brought to where the finished route can be flown, which is no reason for another route. */
  isFitted: boolean;
  /** The aircraft that it suits. */
  aircraftClass: AircraftClass;
  ceilingFt: number | null;
}

export interface PlanBuilderState extends PlanDraft {
  /** The pilot wants none, until there is another arrival. */
  isAlternateDeclined: boolean;
  isOpen: boolean;
  panel: 'full' | 'half' | 'rail';
  /** The explore tab that is open beside the plan. */
  explore: ExploreTab | null;
  /** The smallest stand an explored airport must have: "aircraft" for one that the aircraft fits. */
  exploreMinStand: 'any' | 'aircraft' | StandCode;

  /** Null once the level is the pilot's own, or a file's. */
  suggestedLevel: SuggestedLevel | null;
  status: 'idle' | 'resolving' | 'ready' | 'error';
  result: RouteResolution | null;
  procedures: ResolvedProcedures;
  autoRouting: boolean;
  /** What the automatic router last found; the route is still its own while both texts agree. */
  autoRoutedText: string | null;
  /** The `ownJoinIds` of its last search, which its route need not pass. */
  autoRoutedJoinIds: string[];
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

export interface PlanBuilderActions {
  open: () => void;
  close: () => void;
  setPanel: (panel: PlanBuilderState['panel']) => void;
  setExplore: (tab: ExploreTab | null) => void;
  openExplore: (tab: ExploreTab) => void;
  setExploreMinStand: (stand: PlanBuilderState['exploreMinStand']) => void;

  /** Another airport starts a new route and keeps the old plan among the previous ones. */
  setDeparture: (departure: RouteEndpoint | null) => void;
  setArrival: (arrival: RouteEndpoint | null) => void;
  setAlternate: (alternate: RouteEndpoint | null) => void;
  /** Takes the one that the planner has found, as long as it suits the flight. */
  suggestAlternate: (alternate: RouteEndpoint | null) => void;
  /** Turns the plan round, for the way back. */
  swapEndpoints: () => void;
  /** Another runway drops the procedures of its end. */
  setRunway: (side: PlanSide, runway: string | undefined, runwayEnd?: RunwayEnd) => void;
  /** Null for none, which holds until another choice, airport or runway. */
  setProcedureChoice: (kind: ProcedureKind, choice: ProcedureChoice | null) => void;
  /** Takes what the planner has chosen by itself, until the flight changes. */
  suggestChoices: (side: PlanSide, choices: EndChoices) => void;
  /** The variants that belong to the choices. */
  setResolvedProcedures: (procedures: ResolvedProcedures) => void;
  setFiledProcedures: (filed: FiledProcedures | null) => void;

  setRouteText: (text: string) => void;
  /** Takes one word out of the route, by its place among the `routeTokens`. */
  removeRouteToken: (index: number) => void;
  addRouteNote: (note: RouteNote) => void;
  /** The cycle that a link named with its route. */
  setLinkAirac: (cycle: string | null) => void;
  /** A track picked on the map. */
  requestTrack: (track: string) => void;
  clearTrackRequest: () => void;

  setCruiseAltitude: (ft: number | null) => void;
  setSuggestedLevel: (level: SuggestedLevel) => void;
  /** Moves the cruise level to the nearest one that the route and the direction allow. */
  adjustCruiseAltitude: () => void;
  /** Another aircraft clears the cruise level, which is then suggested anew. */
  setAircraftClass: (aircraftClass: AircraftClass | null) => void;
  /** Null follows the simulator. */
  setPlanAircraft: (aircraft: PickedAircraft | null) => void;

  /** Has the back end look the route up, unless it has done so already. */
  resolve: () => Promise<void>;
  /**
   * Has the back end find a route: false when there is none, null when another search, another
   * airport or a typed route has made this one pointless.
   */
  autoRoute: (joins?: RouteJoins, track?: string) => Promise<boolean | null>;
  composed: () => ComposedPlan | null;
  /** Puts the resolved plan on the map. */
  showOnMap: () => void;
  /** Answers the written path, null without a resolved plan; throws a `PlanExportError`. */
  exportPlan: (format?: ExportFormat, fileName?: string) => Promise<string | null>;
  /** Opens the departure airport, and makes room for it. */
  startAtDeparture: () => void;

  /** Clears the plan and answers what it was. */
  reset: () => PlanDraft;
  /** Takes a plan over as it is. */
  restoreDraft: (draft: PlanDraft) => void;
  /** Opens the builder with another flight. */
  planFlight: (flight: PlannedFlight) => void;
  /** Opens the builder with a plan that a file holds. */
  loadFromFms: (plan: FmsPlanImport) => void;
  /** Keeps the plan among the previous ones. */
  rememberPlan: () => void;
  /** Previous plans are told apart by the time at which they were kept. */
  restorePreviousPlan: (savedAt: number) => void;
  removePreviousPlan: (savedAt: number) => void;
}

export const EMPTY_PLAN_BUILDER: PlanBuilderState = {
  departure: null,
  arrival: null,
  alternate: null,
  isAlternateDeclined: false,
  routeText: '',
  filedFixes: [],
  cruiseAltitudeFt: null,
  aircraftClass: null,
  isOpen: false,
  panel: 'full',
  explore: null,
  exploreMinStand: 'any',
  suggestedLevel: null,
  status: 'idle',
  result: null,
  procedures: {},
  autoRouting: false,
  autoRoutedText: null,
  autoRoutedJoinIds: [],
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
