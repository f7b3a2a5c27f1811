import type { RouteEndpoint } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import type { ExploreTab } from '../map/explore/exploreTabs';
import { persistOptions } from '../stores/persistence';
import { STORAGE_KEYS } from '../stores/storageKeys';
import { PLAN_BUILDER_MIGRATIONS, PLAN_BUILDER_VERSION } from './planBuilderMigrations';
import { EMPTY_PLAN_BUILDER, type PlanBuilderState } from './planBuilderState';
import { addPreviousPlan } from './previousPlans';
import { useFlightPlanStore } from './useFlightPlanStore';

export interface PlanBuilderActions {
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
}

const NO_ROUTE_ORIGIN = { routeNotes: [], routeSource: null, linkAirac: null };
const NO_ROUTE = { routeText: '', cruiseAltitudeFt: null, result: null, ...NO_ROUTE_ORIGIN };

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
      restoreDraft: (draft) =>
        set({
          ...draft,
          ...NO_ROUTE_ORIGIN,
          undoDraft: null,
          status: 'idle',
          result: null,
          procedures: {},
          savedPath: null,
        }),
    }),
    persistOptions({
      name: STORAGE_KEYS.planBuilder,
      version: PLAN_BUILDER_VERSION,
      fields: [
        'departure',
        'arrival',
        'alternate',
        'aircraftClass',
        'routeText',
        'cruiseAltitudeFt',
        'exploreMinStand',
        'previousPlans',
        'planAircraft',
      ],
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
export function clearBuilderMapPlan({ departure, arrival }: PlanDraft): void {
  const { fmsData, simbriefData, fileName, clearFlightPlan } = useFlightPlanStore.getState();
  const isBuilders =
    departure && arrival && fileName === `${departure.icao}-${arrival.icao}` && !simbriefData;
  if (fmsData && isBuilders) clearFlightPlan();
}
