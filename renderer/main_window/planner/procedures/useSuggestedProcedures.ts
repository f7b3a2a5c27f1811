import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportProcedures } from '@common/nav/procedures';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import { useEffect, useRef, useState } from 'react';
import { isSuggested } from '../endChoices';
import type { ProcedureKind } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { firstProcedureFix, lastProcedureFix } from './procedureFixes';
import { autoPickProcedures, findProcedureVariant } from './procedureSelection';

type ProcedureLists = Pick<AirportProcedures, 'sids' | 'stars' | 'approaches'>;

/**
 * Chooses the procedures that meet the route, each kind once for what it depends on: whatever the
 * pilot picks or takes away stays so. What was chosen here before gives way to what meets a new route.
 */
export function useSuggestedProcedures(lists: ProcedureLists, areListsKnown: boolean): void {
  const { suggestProcedures, approachPreference } = useSettingsStore((state) => state.planner);
  const departure = usePlanBuilderStore((state) => state.departure);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const result = usePlanBuilderStore((state) => state.result);
  const isRouteKnown = usePlanBuilderStore(
    ({ result: found, status, autoRouting }) =>
      !autoRouting && (found !== null || status === 'error'),
  );
  const isFiled = usePlanBuilderStore((state) => state.filedProcedures !== null);
  const isSearchToCome = useIsSearchToCome();
  const isReady = areListsKnown && isRouteKnown && !isSearchToCome;
  /** A plan from a file has the procedures that it names, and no others. */
  const filedEnds = useRef<string | null>(null);
  const suggestedFor = useRef<Partial<Record<ProcedureKind, string>>>({});

  useEffect(() => {
    const start = [departure?.icao, departure?.runway, arrival?.icao].join();
    const end = [arrival?.icao, arrival?.runway, departure?.icao].join();
    // Whoever plans the same flight anew gets its procedures anew.
    if (!departure || !arrival) {
      suggestedFor.current = {};
      filedEnds.current = null;
    }
    if (isFiled) filedEnds.current = start + end;
    if (!suggestProcedures || !isReady || start + end === filedEnds.current) return;

    const [firstFix, lastFix] = routeEnds(result);
    const basis: Record<ProcedureKind, string> = {
      sid: [start, firstFix?.id].join(),
      star: [end, lastFix?.id].join(),
      approach: [end, lastFix?.id, arrival?.star?.name].join(),
    };
    const kinds = (['sid', 'star', 'approach'] as const).filter(
      (kind) => suggestedFor.current[kind] !== basis[kind],
    );
    if (kinds.length === 0) return;
    suggestedFor.current = basis;

    const sid = findProcedureVariant(lists.sids, departure?.sid, departure?.runway);
    const star = findProcedureVariant(lists.stars, arrival?.star, arrival?.runway);
    const isKept: Record<ProcedureKind, boolean> = {
      sid: sid !== undefined && (isOwn(departure, 'sid') || meets(lastProcedureFix(sid), firstFix)),
      star:
        star !== undefined && (isOwn(arrival, 'star') || meets(firstProcedureFix(star), lastFix)),
      approach: isOwn(arrival, 'approach'),
    };
    const suggested = autoPickProcedures({
      ...lists,
      approachPreference,
      departureRunway: departure?.runway,
      arrivalRunway: arrival?.runway,
      firstEnrouteFix: firstFix,
      lastEnrouteFix: lastFix,
      star: isKept.star ? star : undefined,
    });
    const { suggestChoices } = usePlanBuilderStore.getState();
    for (const kind of kinds) {
      const side = kind === 'sid' ? 'departure' : 'arrival';
      if (!isKept[kind]) suggestChoices(side, { [kind]: suggested[kind] });
    }
  }, [lists, isReady, suggestProcedures, approachPreference, departure, arrival, result, isFiled]);
}

/** Whether the pilot has chosen a procedure. */
const isOwn = (end: RouteEndpoint | null, kind: ProcedureKind): boolean =>
  end?.[kind] !== undefined && !isSuggested(end, kind);

/** Whether a procedure joins the route; a direct one can be joined from anywhere. */
const meets = (end: FmsPlanWaypoint | undefined, routeEnd: FmsPlanWaypoint | undefined): boolean =>
  !routeEnd || end?.id === routeEnd.id;

/** The first and the last fix between the airports. */
function routeEnds(result: RouteResolution | null) {
  const enroute = (result?.plan.waypoints ?? []).filter(
    ({ via }) => via !== 'ADEP' && via !== 'ADES',
  );
  return [enroute[0], enroute.at(-1)];
}

/**
 * Whether the plan still waits for its first automatic route. That search also picks a SID and a
 * STAR, which an approach chosen before would keep it from.
 */
function useIsSearchToCome(): boolean {
  const isAutomatic = useSettingsStore((state) => state.planner.autoRouteNewPlan);
  const hasRoute = usePlanBuilderStore((state) => state.routeText !== '');
  const isSearching = usePlanBuilderStore((state) => state.autoRouting);
  const pair = usePlanBuilderStore(
    ({ departure, arrival }) => departure && arrival && `${departure.icao}-${arrival.icao}`,
  );
  const [searchedPair, setSearchedPair] = useState<string | null>(null);
  useEffect(() => {
    if (isSearching || pair === null) setSearchedPair(pair);
  }, [isSearching, pair]);
  return isAutomatic && !hasRoute && searchedPair !== pair;
}
