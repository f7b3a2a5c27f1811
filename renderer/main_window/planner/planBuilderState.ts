import type { StandCode } from '@common/airports/airport';
import type { Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { ProcedureJoin } from '@common/plan/autoRoute';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { ExportFormat } from '@common/plan/exportTargets';
import type { FmsPlan, FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { PlanAircraft } from '@common/plan/planDecisions';
import type { ProcedureChoice, RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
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
  /** They are being looked for in the navigation data. */
  isInHand?: true;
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

/** What a picker knows of the aircraft that the pilot picked. */
export type PickedAircraft = Omit<PlanAircraft, 'origin' | 'pickedAt'>;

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

export interface PlanBuilderState extends PlanDraft {
  isOpen: boolean;
  panel: 'full' | 'half' | 'rail';
  /** The explore tab that is open beside the plan. */
  explore: ExploreTab | null;
  /** The smallest stand an explored airport must have: "aircraft" for one that the aircraft fits. */
  exploreMinStand: 'any' | 'aircraft' | StandCode;

  status: 'idle' | 'resolving' | 'ready' | 'error';
  /** The `routeRequestKey` of the plan that the back end has looked up, or is about to. */
  lookedUpFor: string | null;
  result: RouteResolution | null;
  procedures: ResolvedProcedures;
  autoRouting: boolean;
  /** The pilot is at the route's text. */
  isTyping: boolean;
  /** Counts what the pilot does with the plan, on whichever page. */
  edits: number;
  /** Another page decides this plan, until the pilot does something here. */
  isFollowing: boolean;
  /** The plan will change yet: only then is the ground below it looked up. */
  isWorking: boolean;
  routeNotes: RouteNote[];
  /** The network whose pilot filed the route. */
  routeSource: 'vatsim' | 'ivao' | null;
  /** The AIRAC cycle that the link with the route named. */
  linkAirac: string | null;
  /** Waits until the airports' procedures are known. */
  filedProcedures: FiledProcedures | null;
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
  /** Turns the plan round, for the way back. */
  swapEndpoints: () => void;
  /** Another runway drops the procedures of its end. */
  setRunway: (side: PlanSide, runway: string | undefined, runwayEnd?: RunwayEnd) => void;
  /** Null for none, which holds until another choice, airport or runway. */
  setProcedureChoice: (kind: ProcedureKind, choice: ProcedureChoice | null) => void;
  /** Takes what the planner has decided by itself. All other actions are the pilot's. */
  decide: (changes: Partial<PlanBuilderState>) => void;

  /** While it is being typed, the planner waits for more. */
  setRouteText: (text: string, isTyping?: boolean) => void;
  /** Takes one word out of the route, by its place among the `routeTokens`. */
  removeRouteToken: (index: number) => void;
  /** The cycle that a link named with its route. */
  setLinkAirac: (cycle: string | null) => void;

  setCruiseAltitude: (ft: number | null) => void;
  /** Null follows the simulator. The cruise level is then suggested anew. */
  setPlanAircraft: (aircraft: PickedAircraft | null) => void;

  /** Has the back end look the route up, unless it has done so already. */
  resolve: () => Promise<void>;
  /**
   * Has the back end find a route: false when there is none, null when another search, another
   * airport or a typed route has made this one pointless.
   */
  autoRoute: (joins?: RouteJoins, track?: string, isRepeated?: boolean) => Promise<boolean | null>;
  composed: () => ComposedPlan | null;
  /** Puts the resolved plan on the map. */
  showOnMap: () => void;
  /** Keeps the map in step with the plan. A plan that another page decides comes with its map. */
  redraw: () => void;
  /** The pilot has chosen what the map shows, which stays until the pilot goes on with this plan. */
  chooseMap: () => void;
  /** Answers the written path, null without a resolved plan; throws a `PlanExportError`. */
  exportPlan: (format?: ExportFormat, fileName?: string) => Promise<string | null>;
  /** Opens the departure airport, and makes room for it. */
  startAtDeparture: () => void;

  /** Clears the plan and answers what it was. */
  reset: () => PlanDraft;
  /** Takes a plan back as it was, but for the aircraft. */
  restoreDraft: (draft: PlanDraft) => void;
  /** Takes over what another page has made of the plan, and leaves the decisions to it. */
  followDraft: (draft: PlanDraft) => void;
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

/** Of a route that was neither filed, linked nor changed on its way. */
export const NO_ROUTE_ORIGIN = { routeNotes: [], routeSource: null, linkAirac: null };

export const EMPTY_PLAN_BUILDER: PlanBuilderState = {
  departure: null,
  arrival: null,
  alternate: null,
  routeText: '',
  filedFixes: [],
  cruiseAltitudeFt: null,
  aircraftClass: null,
  isOpen: false,
  panel: 'full',
  explore: null,
  exploreMinStand: 'any',
  planAircraft: null,
  suggestedLevel: null,
  autoRoutedText: null,
  decidedFor: {},
  status: 'idle',
  lookedUpFor: null,
  result: null,
  procedures: {},
  autoRouting: false,
  isTyping: false,
  edits: 0,
  isFollowing: false,
  isWorking: false,
  ...NO_ROUTE_ORIGIN,
  filedProcedures: null,
  savedPath: null,
  undoDraft: null,
  previousPlans: [],
};
