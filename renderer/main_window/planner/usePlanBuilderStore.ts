import type { RouteEndpoint, RouteRequest } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { rendererLogger } from '../logging/rendererLogger';
import type { ExploreTab } from '../map/explore/exploreTabs';
import { persistOptions } from '../stores/persistence';
import { STORAGE_KEYS } from '../stores/storageKeys';
import { useAppStore } from '../stores/useAppStore';
import { composeMapPlan } from './composeMapPlan';
import { enrichLoadedPlan } from './enrichLoadedPlan';
import { PLAN_BUILDER_MIGRATIONS, PLAN_BUILDER_VERSION } from './planBuilderMigrations';
import { EMPTY_PLAN_BUILDER, type FmsPlanImport, type PlanBuilderState } from './planBuilderState';
import { addPreviousPlan } from './previousPlans';
import { STORED_PLAN_FIELDS } from './storedPlanFields';
import { useFlightPlanStore } from './useFlightPlanStore';

interface PlanBuilderActions {
  open: () => void;
  close: () => void;
  setPanel: (panel: PlanBuilderState['panel']) => void;
  setExplore: (tab: ExploreTab | null) => void;
  openExplore: (tab: ExploreTab) => void;

  /** Another airport starts a new route and keeps the old plan among the previous ones. */
  setDeparture: (departure: RouteEndpoint | null) => void;
  setArrival: (arrival: RouteEndpoint | null) => void;
  setRouteText: (text: string) => void;
  /** The cycle that a link named with its route. */
  setLinkAirac: (cycle: string | null) => void;
  /** Takes a plan over as it is. */
  restoreDraft: (draft: PlanDraft) => void;
  /** Opens the builder with a plan that a file holds. */
  loadFromFms: (plan: FmsPlanImport) => void;
  /** Keeps the plan among the previous ones. */
  rememberPlan: () => void;

  /** Has the back end look the route up, unless it has done so already. */
  resolve: () => Promise<void>;
  /** Puts the resolved plan on the map. */
  showOnMap: () => void;
  /** Opens the departure airport, and makes room for it. */
  startAtDeparture: () => void;
}

const NO_ROUTE_ORIGIN = { routeNotes: [], routeSource: null, linkAirac: null };
const NO_ROUTE = { routeText: '', cruiseAltitudeFt: null, result: null, ...NO_ROUTE_ORIGIN };
/** Of a plan that was taken over and has yet to be looked up. */
const UNRESOLVED = {
  ...NO_ROUTE_ORIGIN,
  undoDraft: null,
  status: 'idle',
  result: null,
  procedures: {},
  savedPath: null,
} as const;

/** What the back end last found belongs to these inputs. */
let resolvedKey: string | null = null;

/** The flight plan that the pilot is building. The airports, the route and earlier plans are kept. */
export const usePlanBuilderStore = create<PlanBuilderState & PlanBuilderActions>()(
  persist(
    (set, get) => ({
      ...EMPTY_PLAN_BUILDER,

      open: () => set({ isOpen: true, panel: 'full' }),
      close: () => set({ isOpen: false, panel: 'full', explore: null }),
      setPanel: (panel) => set(panel === 'full' ? { panel } : { panel, explore: null }),
      setExplore: (explore) => set({ explore }),
      openExplore: (explore) => set({ isOpen: true, panel: 'full', explore }),

      setDeparture: (departure) => {
        if (!departure) clearBuilderMapPlan(get());
        set((state) => ({
          ...changesOfEnd(state, state.departure, departure, state.arrival),
          departure,
        }));
      },
      setArrival: (arrival) => {
        if (!arrival) clearBuilderMapPlan(get());
        set((state) => ({
          ...changesOfEnd(state, state.arrival, arrival, state.departure),
          ...(arrival?.icao !== state.arrival?.icao && { alternate: null }),
          arrival,
        }));
      },
      setRouteText: (routeText) => set({ routeText, savedPath: null, ...NO_ROUTE_ORIGIN }),
      setLinkAirac: (linkAirac) => set({ linkAirac }),
      restoreDraft: (draft) => set({ ...draft, ...UNRESOLVED }),
      loadFromFms: ({ filed, ...plan }) => {
        get().rememberPlan();
        clearBuilderMapPlan(get());
        set({
          ...plan,
          ...UNRESOLVED,
          isOpen: true,
          alternate: null,
          filedProcedures: filed,
          autoRoutedText: null,
        });
      },
      rememberPlan: () =>
        set((state) => ({
          previousPlans: addPreviousPlan(state.previousPlans, planDraft(state), Date.now()),
        })),

      resolve: async () => {
        const request = routeRequest(get());
        if (!request) {
          set({ status: 'idle', result: null });
          return;
        }
        const key = resolveKey(request);
        if (get().status === 'ready' && get().result && key === resolvedKey) return;
        set({ status: 'resolving' });

        // An answer for a plan that has changed meanwhile is dropped: the new one is asked for anew.
        const isCurrent = () => {
          const current = routeRequest(get());
          return current !== null && resolveKey(current) === key;
        };
        const result = await flightPlanAPI.resolveRoute(request).catch((error: unknown) => {
          if (isCurrent()) rendererLogger.flight.error('Route resolution failed', error);
          return null;
        });
        if (!isCurrent()) return;
        resolvedKey = key;
        set({ status: result ? 'ready' : 'error', result });
        if (get().isOpen) get().showOnMap();
      },
      showOnMap: () => {
        const { departure, arrival } = get();
        const plan = composeMapPlan(get());
        if (!departure || !arrival || !plan) return;
        const { sid, sidTransition } = plan.departure;
        const { star, starTransition } = plan.arrival;
        useFlightPlanStore.setState({
          fmsData: plan,
          simbriefData: null,
          fileName: mapPlanName(departure, arrival),
          isEnriching: false,
          selectedWaypointIndex: null,
          showFlightPlanBar: true,
          departure: {
            icao: departure.icao,
            runway: departure.runway,
            procedure: sid,
            transition: sidTransition,
          },
          arrival: {
            icao: arrival.icao,
            runway: arrival.runway,
            procedure: star,
            transition: starTransition,
          },
        });
        void enrichLoadedPlan(plan);
      },
      startAtDeparture: () => {
        const { departure, setPanel } = get();
        if (!departure) return;
        useAppStore.getState().requestSelectAirport(departure.icao);
        setPanel('half');
      },
    }),
    persistOptions({
      name: STORAGE_KEYS.planBuilder,
      version: PLAN_BUILDER_VERSION,
      fields: STORED_PLAN_FIELDS,
      migrations: PLAN_BUILDER_MIGRATIONS,
    }),
  ),
);

/** The plan as it is passed on, remembered and taken back. */
export function planDraft({
  departure,
  arrival,
  alternate,
  aircraftClass,
  routeText,
  cruiseAltitudeFt,
}: PlanDraft): PlanDraft {
  return { departure, arrival, alternate, aircraftClass, routeText, cruiseAltitudeFt };
}

function routeRequest({
  departure,
  arrival,
  routeText,
  cruiseAltitudeFt,
}: PlanDraft): RouteRequest | null {
  return departure && arrival && { departure, arrival, routeText, cruiseAltitudeFt };
}

/** Differs when the route has to be looked up again; the chosen procedures don't matter to it. */
const resolveKey = ({ departure, arrival, routeText, cruiseAltitudeFt }: RouteRequest): string =>
  JSON.stringify([
    departure.icao,
    departure.runway,
    arrival.icao,
    arrival.runway,
    routeText,
    cruiseAltitudeFt,
  ]);

const mapPlanName = (departure: RouteEndpoint, arrival: RouteEndpoint): string =>
  `${departure.icao}-${arrival.icao}`;

/** What else changes with one end of the plan. */
function changesOfEnd(
  state: PlanBuilderState,
  before: RouteEndpoint | null,
  after: RouteEndpoint | null,
  otherEnd: RouteEndpoint | null,
): Partial<PlanBuilderState> {
  return {
    savedPath: null,
    undoDraft: after && otherEnd ? null : state.undoDraft,
    ...(after?.icao !== before?.icao && {
      previousPlans: addPreviousPlan(state.previousPlans, planDraft(state), Date.now()),
      ...NO_ROUTE,
    }),
  };
}

/** Takes the builder's own plan off the map, and no plan that came from elsewhere. */
function clearBuilderMapPlan(draft: PlanDraft): void {
  if (isBuilderPlanOnMap(draft)) useFlightPlanStore.getState().clearFlightPlan();
}

export function isBuilderPlanOnMap({ departure, arrival }: PlanDraft): boolean {
  const { fmsData, simbriefData, fileName } = useFlightPlanStore.getState();
  if (!departure || !arrival || !fmsData || simbriefData) return false;
  return fileName === mapPlanName(departure, arrival);
}
