/*
 * Holds the flight plan being built, persists part of it and decides when it goes on the map. The
 * pilot's changes to the plan run through `edit`, which counts them in `edits`; what is worked out
 * for the plan comes in through `decide`, uncounted. Actions that replace the flight also abandon
 * the requests under way, so that a late answer can't land on another plan. `redraw` compares the
 * count with the edit last drawn, and thereby leaves alone a map that was cleared or given to
 * something else.
 */
import { persistOptions } from '@app/stores/persistence';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { NAT_TRACK_NAME } from '@common/plan/natTracks';
import { BY_PILOT } from '@common/plan/planDecisions';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { routeTokens } from '@common/plan/routeTokens';
import type { PlanDraft } from '@common/plan/sharedPlan';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import {
  RUNWAY_MEMORY,
  withChoices,
  withItsRoute,
  withoutItsRoute,
  withoutProcedureMemory,
  withoutProcedures,
  withPilotsChoices,
} from './endChoices';
import { clearBuilderMapPlan, composePlan, isBuilderPlanOnMap, showBuilderPlan } from './mapPlan';
import { PLAN_BUILDER_MIGRATIONS, PLAN_BUILDER_VERSION } from './planBuilderMigrations';
import {
  EMPTY_PLAN_BUILDER,
  NO_ROUTE_ORIGIN,
  type PlanBuilderActions,
  type PlanBuilderState,
  type PlanSide,
} from './planBuilderState';
import { createPlanRequests } from './planRequests';
import { addPreviousPlan } from './previousPlans';
import { isAutoRouted } from './route/isAutoRouted';
import { STORED_PLAN_FIELDS } from './storedPlanFields';

export { addPreviousPlan, isAutoRouted, isBuilderPlanOnMap, NAT_TRACK_NAME, routeTokens };

/**
 * What belongs to a route between two given airports and goes when either changes. It empties
 * `decidedFor` too, so callers that carry decisions over have to set that field after spreading
 * this.
 */
const NO_ROUTE = {
  routeText: '',
  filedFixes: [],
  cruiseAltitudeFt: null,
  suggestedLevel: null,
  autoRoutedText: null,
  decidedFor: {},
  result: null,
  isTyping: false,
  ...NO_ROUTE_ORIGIN,
};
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
      // The requests become actions of the store, while `abandonRequests` stays in here. Its
      // result is spread into a change, so that giving up the requests and changing the plan are
      // one update.
      const { abandonRequests, ...requests } = createPlanRequests({ get, set });
      /** What `edits` was when the plan was last drawn, or left the map to a briefing. */
      let drawnEdit: number | null = null;

      /** What the pilot does here also ends the following of another page. */
      const edit = (changes: Partial<PlanBuilderState>) =>
        set(({ edits }) => ({ edits: edits + 1, isFollowing: false, ...changes }));

      /** Sets one end of the plan, and what changes with it. */
      const setEnd = (side: PlanSide, end: RouteEndpoint | null) => {
        // The plan as it was: needed below to take it off the map, to file it and to see what
        // carries over.
        const state = get();
        const other = side === 'departure' ? 'arrival' : 'departure';
        if (!end) clearBuilderMapPlan(state);
        // Also holds when an empty end is emptied again, as undefined equals undefined. Then no
        // runway is picked, and the end stays as it is.
        if (end?.icao === state[side]?.icao) {
          // Picked again, an airport keeps its runway and its procedures.
          const isRunwayPicked = end?.runway !== undefined;
          const picked = isRunwayPicked && { [side]: end, ...decidedByPilot(state, side) };
          edit({ savedPath: null, ...picked });
          return;
        }
        // Later spreads win, so what carries over comes after `NO_ROUTE`. The alternate belongs to
        // the arrival: a new departure keeps the decision about it, and a new arrival drops both.
        // Once both ends are set, a new flight is under way and the cleared plan can't be brought
        // back by undo.
        edit({
          savedPath: null,
          ...(end && state[other] && { undoDraft: null }),
          ...abandonRequests(),
          ...NO_ROUTE,
          previousPlans: withCurrentPlan(state),
          [other]: state[other] && withPilotsChoices(state[other]),
          [side]: end,
          ...(side === 'arrival' && { alternate: null }),
          decidedFor: {
            ...(side === 'departure' && { alternate: state.decidedFor.alternate }),
            ...runwayByPilot(state, other),
          },
        });
      };

      /** In one step: the plan that was is kept once, and none between the two. */
      const takeOver = ({ departure, arrival, ...plan }: Partial<PlanBuilderState>) => {
        // Filing the old plan and clearing the map both need it, so they come before the edit that
        // overwrites it.
        get().rememberPlan();
        clearBuilderMapPlan(get());
        // An empty object counts as filed procedures here, so a file loaded with `filed: {}` and
        // no route text is still routed, and gets `search: null` to keep a search from replacing
        // it.
        const isRouted = Boolean(plan.routeText) || Boolean(plan.filedProcedures);
        const takeEnd = (end: RouteEndpoint | null = null) =>
          end && isRouted ? withItsRoute(end) : end;
        // The defaults come first, so that whatever the new plan brings replaces them. The ends
        // come last, because they may have been marked as belonging to its route.
        edit({
          ...abandonRequests(),
          ...NO_ROUTE,
          ...UNRESOLVED,
          alternate: null,
          isOpen: true,
          undoDraft: null,
          ...plan,
          ...(isRouted && { decidedFor: { search: null } }),
          departure: takeEnd(departure),
          arrival: takeEnd(arrival),
        });
      };

      return {
        ...EMPTY_PLAN_BUILDER,
        ...requests,

        open: () => set({ isOpen: true, panel: 'full' }),
        close: () => set({ isOpen: false, panel: 'full', explore: null }),
        // Exploring needs the full panel, so any other size ends it.
        setPanel: (panel) => set(panel === 'full' ? { panel } : { panel, explore: null }),
        setExplore: (explore) => set({ explore }),
        openExplore: (explore) => set({ isOpen: true, panel: 'full', explore }),
        setExploreMinStand: (exploreMinStand) => set({ exploreMinStand }),

        setDeparture: (departure) => setEnd('departure', departure),
        setArrival: (arrival) => setEnd('arrival', arrival),
        setAlternate: (alternate) => {
          // Null is the pilot's word as well: an alternate that was taken away is remembered as
          // decided.
          edit({ alternate, decidedFor: { ...get().decidedFor, alternate: BY_PILOT } });
          get().redraw();
        },
        // Runways that the pilot decided on change sides along with their airports: a decision
        // about the departure is kept as one about the arrival. SIDs, STARs and approaches don't
        // turn round and are dropped.
        swapEndpoints: () => {
          const state = get();
          clearBuilderMapPlan(state);
          edit({
            ...abandonRequests(),
            ...NO_ROUTE,
            previousPlans: withCurrentPlan(state),
            departure: turnedRound(state.arrival),
            arrival: turnedRound(state.departure),
            decidedFor: {
              ...runwayByPilot(state, 'arrival', 'departure'),
              ...runwayByPilot(state, 'departure', 'arrival'),
            },
            alternate: null,
            procedures: {},
            savedPath: null,
          });
        },
        // Another runway drops the end's procedures and the notes on them; the same one again
        // keeps both. Undefined stands for any runway, and it too is remembered as the pilot's
        // decision.
        setRunway: (side, runway, runwayEnd) => {
          const state = get();
          const end = state[side];
          if (!end) return;
          const isSame = runway === end.runway;
          edit({
            [side]: withChoices(isSame ? end : withoutProcedures(end), { runway, runwayEnd }),
            ...decidedByPilot(state, side),
            ...(!isSame && {
              savedPath: null,
              routeNotes: notesWithout(state, side),
            }),
          });
        },
        // The departure has the SID, and the arrival every other kind. An end that isn't set has
        // nothing to choose for.
        setProcedureChoice: (kind, choice) => {
          const side = kind === 'sid' ? 'departure' : 'arrival';
          const state = get();
          const end = state[side];
          if (!end) return;
          edit({
            [side]: withChoices(end, { [kind]: choice }),
            savedPath: null,
            routeNotes: notesWithout(state, side),
          });
        },
        // Doesn't count as an edit, so on its own it never brings back a plan that has left the
        // map.
        decide: (changes) => {
          set(changes);
          // An alternate of null has to be redrawn too, so the key is looked for and not its
          // value.
          if (changes.procedures || 'alternate' in changes) get().redraw();
        },

        setRouteText: (routeText, isTyping = false) =>
          edit({ ...withRouteText(get(), routeText), isTyping, ...NO_ROUTE_ORIGIN }),
        // Unlike newly written text, a route that loses a word keeps its origin. The index counts
        // words as `routeTokens` parts them, not characters.
        removeRouteToken: (index) => {
          const words = routeTokens(get().routeText).toSpliced(index, 1);
          edit(withRouteText(get(), words.join(' ')));
        },
        setLinkAirac: (linkAirac) => set({ linkAirac }),

        setCruiseAltitude: (cruiseAltitudeFt) =>
          edit({ cruiseAltitudeFt, suggestedLevel: null, savedPath: null }),
        // The altitude goes with the old aircraft. Null takes the aircraft away, and its class
        // with it.
        setPlanAircraft: (aircraft) =>
          edit({
            planAircraft: aircraft && { ...aircraft, origin: 'plan', pickedAt: Date.now() },
            aircraftClass: aircraft?.cls ?? null,
            cruiseAltitudeFt: null,
            suggestedLevel: null,
            savedPath: null,
          }),

        composed: () => composePlan(get()),
        showOnMap: () => {
          const { departure, arrival, composed, edits } = get();
          const plan = composed();
          if (!departure || !arrival || !plan) return;
          // Marks this edit as drawn. If the plan later leaves the map, `redraw` won't bring it
          // back before the next edit.
          drawnEdit = edits;
          showBuilderPlan(departure, arrival, plan);
        },
        // With `edits` and `drawnEdit` both at 3, a plan still on the map is refreshed, but one
        // that was cleared stays away until edit 4. A page that follows another draws nothing
        // here.
        redraw: () => {
          const { isOpen, isFollowing, result, edits, showOnMap } = get();
          // A page that is loaded anew finds a briefing there.
          const isFound = edits === 0 && useFlightPlanStore.getState().simbriefData !== null;
          // What the map shows since then, be it nothing, stays until the pilot goes on with this plan.
          const isDue = isOpen && edits !== drawnEdit && !isFound;
          const isOnMap = isBuilderPlanOnMap(get());
          if (isFollowing || !result || !(isDue || isOnMap)) return;
          // Read before drawing, because drawing shows the bar again. A plan that is newly put on
          // the map keeps the bar shown.
          const { showFlightPlanBar, setFlightPlanBarShown } = useFlightPlanStore.getState();
          showOnMap();
          // The pilot may have hidden it.
          if (isOnMap) setFlightPlanBarShown(showFlightPlanBar);
        },
        // Leaves the map as it is: with `edits` at 4, both numbers become 5, and `redraw` finds
        // nothing due.
        chooseMap: () => {
          // Other pages have to learn that the pilot did something, which the plan itself doesn't show.
          drawnEdit = get().edits + 1;
          set({ edits: drawnEdit });
        },
        startAtDeparture: () => {
          const { departure, setPanel } = get();
          if (!departure) return;
          useAppStore.getState().requestSelectAirport(departure.icao);
          useAppStore.getState().requestAirportTab(departure.icao, 'start');
          setPanel('half');
        },

        reset: () => {
          // Copied first, since the edit below empties the plan, and handed to the caller as well
          // as to undo.
          const before = planDraft(get());
          get().rememberPlan();
          clearBuilderMapPlan(before);
          // An alternate or an altitude alone isn't worth an undo. A second reset therefore clears
          // the undo of the first.
          const hadPlan = before.departure || before.arrival || before.routeText !== '';
          edit({
            ...abandonRequests(),
            ...NO_ROUTE,
            ...UNRESOLVED,
            alternate: null,
            departure: null,
            arrival: null,
            undoDraft: hadPlan ? before : null,
          });
          return before;
        },
        restoreDraft: (draft) => {
          const { aircraftClass, planAircraft } = get();
          // The current aircraft stays, whatever the draft was planned for. `planDraft` also
          // strips the `savedAt` of an earlier plan.
          const before = { ...planDraft(draft), aircraftClass, planAircraft };
          edit({ ...abandonRequests(), ...before, ...UNRESOLVED, undoDraft: null });
        },
        // Takes the draft whole, its aircraft included, and files no earlier plan. The page
        // follows until the next `edit` here.
        followDraft: (draft) =>
          set(({ edits }) => ({
            ...abandonRequests(),
            ...draft,
            ...UNRESOLVED,
            undoDraft: null,
            isFollowing: true,
            edits: edits + 1,
          })),
        planFlight: (flight) => takeOver({ ...flight, panel: 'full' }),
        loadFromFms: ({ filed, ...plan }) =>
          takeOver({ ...plan, filedProcedures: filed, filedFixes: filed.enroute ?? [] }),
        rememberPlan: () => set((state) => ({ previousPlans: withCurrentPlan(state) })),
        restorePreviousPlan: (savedAt) => {
          const plan = get().previousPlans.find((one) => one.savedAt === savedAt);
          if (!plan) return;
          // The current plan is filed before the restored one overwrites it. An unknown time has
          // already returned above, with nothing changed.
          get().rememberPlan();
          clearBuilderMapPlan(get());
          get().restoreDraft(plan);
          set({ isOpen: true });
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

/**
 * Returns the new list without storing it, so that callers can put it into the same update that
 * replaces the plan.
 */
const withCurrentPlan = (state: PlanBuilderState) =>
  addPreviousPlan(state.previousPlans, planDraft(state), Date.now());

/** The plan as it is passed on, remembered and taken back. */
export function planDraft(plan: PlanDraft): PlanDraft {
  // Callers pass the whole state or an earlier plan, so the fields are named one by one to leave
  // the rest behind. A field missing here is lost on undo and in earlier plans.
  const { departure, arrival, alternate, routeText, filedFixes, cruiseAltitudeFt } = plan;
  const { aircraftClass, planAircraft, suggestedLevel, autoRoutedText, decidedFor } = plan;
  return {
    departure,
    arrival,
    alternate,
    aircraftClass,
    routeText,
    filedFixes,
    cruiseAltitudeFt,
    planAircraft,
    suggestedLevel,
    autoRoutedText,
    decidedFor,
  };
}

/** A pilot can be quicker to write the route of a new flight than the planner to pick its runways. */
const RUNWAYS_DUE = { departureRunway: '', arrivalRunway: '' };

/** A route that the pilot has written, be it empty: none is searched in its place. */
const withRouteText = ({ departure, arrival, decidedFor }: PlanDraft, routeText: string) => ({
  routeText,
  departure: departure && withoutItsRoute(departure),
  arrival: arrival && withoutItsRoute(arrival),
  decidedFor: {
    ...(decidedFor.search === undefined && RUNWAYS_DUE),
    ...decidedFor,
    search: decidedFor.search ?? null,
  },
  savedPath: null,
});

/** A runway that the pilot has set or taken away stays so, and its procedures are chosen anew. */
const decidedByPilot = ({ decidedFor }: PlanDraft, side: PlanSide) => ({
  decidedFor: {
    ...withoutProcedureMemory(decidedFor, side),
    [RUNWAY_MEMORY[side]]: BY_PILOT,
  },
});

/** What was noted of an end's procedures is over once others are chosen there. */
const notesWithout = ({ routeNotes }: PlanBuilderState, side: PlanSide) =>
  routeNotes.filter(({ kind }) => kind.startsWith('sid') !== (side === 'departure'));

/** What another flight takes over: the pilot's word on a runway, also that any will do. */
const runwayByPilot = ({ decidedFor }: PlanDraft, side: PlanSide, newSide = side) =>
  decidedFor[RUNWAY_MEMORY[side]] === BY_PILOT && { [RUNWAY_MEMORY[newSide]]: BY_PILOT };

/** An end of the flight back. */
const turnedRound = (end: RouteEndpoint | null): RouteEndpoint | null =>
  end && withPilotsChoices(withoutProcedures(end));
