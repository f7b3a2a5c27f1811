import { rendererLogger } from '@app/logging/rendererLogger';
import { askUntilConnected } from '@app/stores/remoteConnectionState';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AutoRouteRequest } from '@common/plan/autoRoute';
import type { ProcedureChoice, RouteEndpoint, RouteRequest } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import { searchMemory } from './decisions/searchMemory';
import {
  choiceAuthor,
  withChoices,
  withOwnChoices,
  withoutItsRoute,
  withoutProcedureMemory,
} from './endChoices';
import { PlanExportError, renderExport } from './export/renderExport';
import {
  NO_ROUTE_ORIGIN,
  type PlanBuilderActions,
  type PlanBuilderState,
  type PlanSide,
  type ProcedureKind,
  type RouteJoins,
} from './planBuilderState';
import { chosenProcedures } from './procedures/chosenProcedures';
import { firstProcedureFix, lastProcedureFix } from './procedures/procedureFixes';

interface PlanStore {
  get: () => PlanBuilderState & PlanBuilderActions;
  set: (changes: Partial<PlanBuilderState>) => void;
}

/** What the plan builder asks of the back end. An answer counts only for the plan it was asked for. */
export function createPlanRequests({ get, set }: PlanStore) {
  let resolutionCount = 0;
  let searchCount = 0;

  /** No answer under way lands in the plan that begins now. Answers what changes with it. */
  function abandonRequests(): Partial<PlanBuilderState> {
    resolutionCount += 1;
    searchCount += 1;
    const { status } = get();
    return {
      status: status === 'resolving' ? 'idle' : status,
      lookedUpFor: null,
      autoRouting: false,
      filedProcedures: null,
    };
  }

  async function resolve(): Promise<void> {
    const request = routeRequest(get());
    if (!request) {
      set({ ...abandonRequests(), status: 'idle', result: null });
      return;
    }
    const key = routeRequestKey(request);
    if (get().status === 'ready' && get().result && key === get().lookedUpFor) return;

    resolutionCount += 1;
    const count = resolutionCount;
    set({ status: 'resolving', lookedUpFor: key });
    const question = () => flightPlanAPI.resolveRoute(request);
    const result = await askUntilConnected(question).catch((error: unknown) => {
      if (count === resolutionCount) rendererLogger.flight.error('Route resolution failed', error);
      return null;
    });
    if (count !== resolutionCount) return;
    set({ status: result ? 'ready' : 'error', result });
    get().redraw();
  }

  async function autoRoute(
    joins?: RouteJoins,
    track?: string,
    isRepeated = false,
  ): Promise<boolean | null> {
    const request = autoRouteRequest(get(), joins, track);
    if (!request) return false;
    searchCount += 1;
    const count = searchCount;
    /** Another search, another airport or a route that the pilot types have made this one pointless. */
    const isSuperseded = () =>
      count !== searchCount ||
      get().routeText !== request.routeText ||
      get().departure?.icao !== request.departure.icao ||
      get().arrival?.icao !== request.arrival.icao;
    /** Once a new flight has other runways, the planner looks for its first route again. */
    const isSoughtAgain = () =>
      track === undefined &&
      request.routeText === '' &&
      get().decidedFor.search === undefined &&
      useSettingsStore.getState().planner.autoRouteNewPlan &&
      (get().departure?.runway !== request.departure.runway ||
        get().arrival?.runway !== request.arrival.runway);

    // Remembered once there is an answer: a plan that is left before that has its route found later.
    const search = searchMemory(get(), isRepeated);
    set({ autoRouting: true, isFollowing: false });
    try {
      const question = () => flightPlanAPI.autoRoute(request);
      const answer = await askUntilConnected(question).catch((error: unknown) => {
        if (!isSuperseded()) rendererLogger.flight.error('Auto route failed', error);
        return null;
      });
      if (isSuperseded() || isSoughtAgain()) return null;
      if (!answer) {
        set({ decidedFor: { ...get().decidedFor, search } });
        return false;
      }
      const { routeText, sid, star } = answer;
      const { suggestProcedures } = useSettingsStore.getState().planner;
      /** What the pilot has picked stays, also when it was picked during the search. */
      const take = (
        side: PlanSide,
        kind: ProcedureKind,
        found: ProcedureChoice | undefined,
      ): RouteEndpoint => {
        const end = withoutItsRoute(get()[side] ?? request[side]);
        // The pilot then chooses them all: the route begins, or ends, where there are some.
        if (!suggestProcedures) return withOwnChoices(end);
        const choice = end.runway ? found : undefined;
        const isFree = choiceAuthor(end, kind) !== 'pilot' && end.runway === request[side].runway;
        const isChosen = isFree && (choice || joins);
        return isChosen ? withChoices(end, { [kind]: choice }, 'planner') : end;
      };
      set({
        routeText,
        autoRoutedText: routeText,
        ...NO_ROUTE_ORIGIN,
        savedPath: null,
        departure: take('departure', 'sid', sid),
        arrival: take('arrival', joins?.entryKind ?? 'star', star),
        decidedFor: {
          ...withoutProcedureMemory(get().decidedFor, 'departure', 'arrival'),
          search,
        },
      });
      await get().resolve();
      return true;
    } finally {
      if (count === searchCount) set({ autoRouting: false });
    }
  }

  const exportPlan: PlanBuilderActions['exportPlan'] = async (format = 'xplane', fileName) => {
    if (!get().result) return null;
    // The last change may not have been looked up yet, and others may follow it.
    do await get().resolve();
    while (get().status === 'resolving');
    const { result, procedures, cruiseAltitudeFt } = get();
    if (!result) throw new PlanExportError('Invalid flight plan', 'invalid');
    const answer = await flightPlanAPI.exportPlan({
      format,
      ...renderExport(format, {
        plan: result.plan,
        procedures,
        cruiseAltitudeFt,
        typedName: fileName,
      }),
    });
    if (!answer.success) throw new PlanExportError(answer.error || 'save failed', answer.code);
    if (get().result === result) set({ savedPath: answer.path });
    return answer.path;
  };

  return { abandonRequests, resolve, autoRoute, exportPlan };
}

function routeRequest({
  departure,
  arrival,
  routeText,
  cruiseAltitudeFt,
  filedFixes,
}: PlanDraft): RouteRequest | null {
  if (!departure || !arrival) return null;
  const filed = filedFixes.length > 0 && { filedFixes };
  return { departure, arrival, routeText, cruiseAltitudeFt, ...filed };
}

/** Differs when the route has to be looked up again; the chosen procedures don't matter to it. */
export const routeRequestKey = ({
  departure,
  arrival,
  routeText,
  cruiseAltitudeFt,
}: RouteRequest): string =>
  JSON.stringify([
    departure.icao,
    departure.runway,
    arrival.icao,
    arrival.runway,
    routeText,
    cruiseAltitudeFt,
  ]);

/** The route runs between the chosen procedures; where none is chosen, the search may pick one. */
function autoRouteRequest(
  state: PlanBuilderState,
  joins: RouteJoins | undefined,
  track: string | undefined,
): AutoRouteRequest | null {
  const request = routeRequest({ ...state, filedFixes: [] });
  if (!request) return null;
  const { sid, star, approach } = chosenProcedures(state);
  // What an earlier search has picked does not bind this one.
  const isSidFree = joins && choiceAuthor(state.departure, 'sid') !== 'pilot';
  // An approach that the pilot has picked is reached by a STAR, where there is one.
  const isByStar = star || joins?.entryKind === 'star';
  const isEntryFree =
    joins && choiceAuthor(state.arrival, isByStar ? 'star' : 'approach') !== 'pilot';
  const exit = isSidFree ? undefined : lastProcedureFix(sid);
  const entry = isEntryFree ? undefined : firstProcedureFix(star ?? approach);
  const { airways, directLegs, restrictedAirspace } = useSettingsStore.getState().planner;
  return {
    ...request,
    airways,
    directLegs,
    restrictedAirspace,
    routeFrom: exit ? { latitude: exit.latitude, longitude: exit.longitude } : null,
    routeTo: entry ? { latitude: entry.latitude, longitude: entry.longitude } : null,
    exits: exit ? [] : (joins?.exits ?? []),
    entries: entry ? [] : (joins?.entries ?? []),
    track: track ?? null,
  };
}
