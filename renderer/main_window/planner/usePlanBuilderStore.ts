import { persistOptions } from '@app/stores/persistence';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { useAppStore } from '@app/stores/useAppStore';
import { NAT_TRACK_NAME } from '@common/plan/natTracks';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { isEastboundRoute, raiseLevelFloor, snapCruiseLevel } from './cruiseLevels';
import { withChoices, withoutSuggestions, withSuggestions } from './endChoices';
import { clearBuilderMapPlan, composePlan, isBuilderPlanOnMap, showBuilderPlan } from './mapPlan';
import { PLAN_BUILDER_MIGRATIONS, PLAN_BUILDER_VERSION } from './planBuilderMigrations';
import {
  EMPTY_PLAN_BUILDER,
  type PlanBuilderActions,
  type PlanBuilderState,
  type PlanSide,
} from './planBuilderState';
import { createPlanRequests } from './planRequests';
import { addPreviousPlan } from './previousPlans';
import { isAutoRouted, routeTokens } from './route/routeTokens';
import { STORED_PLAN_FIELDS } from './storedPlanFields';

export { addPreviousPlan, isAutoRouted, isBuilderPlanOnMap, NAT_TRACK_NAME, routeTokens };

const NO_ROUTE_ORIGIN = { routeNotes: [], routeSource: null, linkAirac: null };
const NO_ROUTE = {
  routeText: '',
  filedFixes: [],
  cruiseAltitudeFt: null,
  suggestedLevel: null,
  result: null,
  ...NO_ROUTE_ORIGIN,
};
const NO_ALTERNATE = { alternate: null, isAlternateDeclined: false };
/** Of a plan that has yet to be looked up. */
const UNRESOLVED = {
  ...NO_ROUTE_ORIGIN,
  status: 'idle',
  result: null,
  procedures: {},
  savedPath: null,
} as const;

/** The flight plan that the pilot is building. The airports, the route and earlier plans are kept. */
export const usePlanBuilderStore = create<PlanBuilderState & PlanBuilderActions>()(
  persist(
    (set, get) => {
      const { abandonResolution, ...requests } = createPlanRequests({ get, set });

      /** Sets one end of the plan, and what changes with it. */
      const setEnd = (side: PlanSide, end: RouteEndpoint | null) => {
        const state = get();
        const other = side === 'departure' ? 'arrival' : 'departure';
        const isSameAirport = end?.icao === state[side]?.icao;
        if (!end) clearBuilderMapPlan(state);
        set({
          savedPath: null,
          ...(end && state[other] && { undoDraft: null }),
          ...(!isSameAirport && {
            ...abandonResolution(),
            ...NO_ROUTE,
            previousPlans: withCurrentPlan(state),
            [other]: state[other] && withoutSuggestions(state[other]),
            ...(side === 'arrival' && NO_ALTERNATE),
          }),
          // Picked again, an airport keeps its runway and its procedures.
          [side]: isSameAirport && !end?.runway ? state[side] : end,
        });
      };

      /** In one step: the plan that was is kept once, and none between the two. */
      const takeOver = (plan: Partial<PlanBuilderState>) => {
        get().rememberPlan();
        clearBuilderMapPlan(get());
        set({
          ...abandonResolution(),
          ...NO_ROUTE,
          ...UNRESOLVED,
          ...NO_ALTERNATE,
          isOpen: true,
          undoDraft: null,
          autoRoutedText: null,
          ...plan,
        });
      };

      const redraw = () => {
        const { isOpen, result, showOnMap } = get();
        if (isOpen && result) showOnMap();
      };

      return {
        ...EMPTY_PLAN_BUILDER,
        ...requests,

        open: () => set({ isOpen: true, panel: 'full' }),
        close: () => set({ isOpen: false, panel: 'full', explore: null }),
        setPanel: (panel) => set(panel === 'full' ? { panel } : { panel, explore: null }),
        setExplore: (explore) => set({ explore }),
        openExplore: (explore) => set({ isOpen: true, panel: 'full', explore }),
        setExploreMinStand: (exploreMinStand) => set({ exploreMinStand }),

        setDeparture: (departure) => setEnd('departure', departure),
        setArrival: (arrival) => setEnd('arrival', arrival),
        setAlternate: (alternate) => set({ alternate, isAlternateDeclined: alternate === null }),
        suggestAlternate: (alternate) =>
          set({ alternate: alternate && { ...alternate, suggested: ['airport'] } }),
        swapEndpoints: () => {
          const state = get();
          clearBuilderMapPlan(state);
          set({
            ...abandonResolution(),
            ...NO_ROUTE,
            previousPlans: withCurrentPlan(state),
            departure: turnedRound(state.arrival),
            arrival: turnedRound(state.departure),
            ...NO_ALTERNATE,
            procedures: {},
            savedPath: null,
          });
        },
        setRunway: (side, runway, runwayEnd) => {
          const end = get()[side];
          if (!end) return;
          if (runway === end.runway) {
            set({ [side]: { ...end, runwayEnd } });
            redraw();
          } else {
            const changed = withChoices(withoutProcedures(end), { runway, runwayEnd });
            set({ [side]: changed, savedPath: null });
          }
        },
        setProcedureChoice: (kind, choice) => {
          const side = kind === 'sid' ? 'departure' : 'arrival';
          const end = get()[side];
          if (end) set({ [side]: withChoices(end, { [kind]: choice }), savedPath: null });
        },
        suggestChoices: (side, choices) => {
          const end = get()[side];
          if (end) set({ [side]: withSuggestions(end, choices), savedPath: null });
        },
        setResolvedProcedures: (procedures) => {
          set({ procedures });
          redraw();
        },
        setFiledProcedures: (filedProcedures) => set({ filedProcedures }),

        setRouteText: (routeText) => set({ routeText, savedPath: null, ...NO_ROUTE_ORIGIN }),
        removeRouteToken: (index) => {
          const words = routeTokens(get().routeText).toSpliced(index, 1);
          set({ routeText: words.join(' '), savedPath: null });
        },
        addRouteNote: (note) => set(({ routeNotes }) => ({ routeNotes: [...routeNotes, note] })),
        setLinkAirac: (linkAirac) => set({ linkAirac }),
        requestTrack: (track) => set({ trackRequest: { track } }),
        clearTrackRequest: () => set({ trackRequest: null }),

        setCruiseAltitude: (cruiseAltitudeFt) =>
          set({ cruiseAltitudeFt, suggestedLevel: null, savedPath: null }),
        setSuggestedLevel: (suggestedLevel) =>
          set({ cruiseAltitudeFt: suggestedLevel.ft, suggestedLevel, savedPath: null }),
        adjustCruiseAltitude: () => {
          const { result, departure, arrival, procedures, cruiseAltitudeFt } = get();
          if (!result || !departure || !arrival) return;
          const band = raiseLevelFloor(result.levels, procedures);
          const eastbound = isEastboundRoute(departure, arrival);
          const level = snapCruiseLevel(cruiseAltitudeFt, band, eastbound);
          if (level !== cruiseAltitudeFt) get().setCruiseAltitude(level);
        },
        setAircraftClass: (aircraftClass) => set({ aircraftClass, cruiseAltitudeFt: null }),
        setPlanAircraft: (aircraft) =>
          set({
            planAircraft: aircraft && { ...aircraft, origin: 'plan' },
            aircraftClass: aircraft?.cls ?? null,
            cruiseAltitudeFt: null,
          }),

        composed: () => composePlan(get()),
        showOnMap: () => {
          const { departure, arrival, composed } = get();
          const plan = composed();
          if (departure && arrival && plan) showBuilderPlan(departure, arrival, plan);
        },
        startAtDeparture: () => {
          const { departure, setPanel } = get();
          if (!departure) return;
          useAppStore.getState().requestSelectAirport(departure.icao);
          useAppStore.getState().requestAirportTab(departure.icao, 'start');
          setPanel('half');
        },

        reset: () => {
          const before = planDraft(get());
          get().rememberPlan();
          clearBuilderMapPlan(before);
          const hadPlan = before.departure || before.arrival || before.routeText !== '';
          set({
            ...abandonResolution(),
            ...NO_ROUTE,
            ...UNRESOLVED,
            ...NO_ALTERNATE,
            departure: null,
            arrival: null,
            undoDraft: hadPlan ? before : null,
          });
          return before;
        },
        restoreDraft: (draft) =>
          set({
            ...abandonResolution(),
            ...draft,
            ...UNRESOLVED,
            isAlternateDeclined: draft.alternate === null,
            undoDraft: null,
          }),
        planFlight: (flight) => takeOver({ ...flight, panel: 'full' }),
        loadFromFms: ({ filed, ...plan }) =>
          takeOver({ ...plan, filedProcedures: filed, filedFixes: filed.enroute ?? [] }),
        rememberPlan: () => set((state) => ({ previousPlans: withCurrentPlan(state) })),
        restorePreviousPlan: (savedAt) => {
          const plan = get().previousPlans.find((one) => one.savedAt === savedAt);
          if (!plan) return;
          get().rememberPlan();
          clearBuilderMapPlan(get());
          // The aircraft stays, and its class with it.
          get().restoreDraft({ ...planDraft(plan), aircraftClass: get().aircraftClass });
          set({ isOpen: true, suggestedLevel: null });
          get().removePreviousPlan(savedAt);
        },
        removePreviousPlan: (savedAt) =>
          set(({ previousPlans }) => ({
            previousPlans: previousPlans.filter((plan) => plan.savedAt !== savedAt),
          })),
      };
    },
    persistOptions({
      name: STORAGE_KEYS.planBuilder,
      version: PLAN_BUILDER_VERSION,
      fields: STORED_PLAN_FIELDS,
      migrations: PLAN_BUILDER_MIGRATIONS,
    }),
  ),
);

const withCurrentPlan = (state: PlanBuilderState) =>
  addPreviousPlan(state.previousPlans, planDraft(state), Date.now());

/** The plan as it is passed on, remembered and taken back. */
export function planDraft({
  departure,
  arrival,
  alternate,
  aircraftClass,
  routeText,
  filedFixes,
  cruiseAltitudeFt,
}: PlanDraft): PlanDraft {
  return { departure, arrival, alternate, aircraftClass, routeText, filedFixes, cruiseAltitudeFt };
}

const withoutProcedures = (end: RouteEndpoint): RouteEndpoint =>
  withChoices(end, { sid: undefined, star: undefined, approach: undefined });

/** An end of the flight back. */
const turnedRound = (end: RouteEndpoint | null): RouteEndpoint | null =>
  end && withoutProcedures(withoutSuggestions(end));
