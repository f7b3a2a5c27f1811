import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportProcedures } from '@common/nav/procedures';
import type { RouteResolution } from '@common/plan/routeResolution';
import { useEffect, useRef, useState } from 'react';
import type { ProcedureKind } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { autoPickProcedures, findProcedureVariant } from './procedureSelection';

type ProcedureLists = Pick<AirportProcedures, 'sids' | 'stars' | 'approaches'>;

/**
 * Chooses the procedures that meet the route, each kind once for what it depends on: whatever the
 * pilot picks or takes away stays so.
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
    const start = [departure?.icao, departure?.runway].join();
    const end = [arrival?.icao, arrival?.runway].join();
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

    const suggested = autoPickProcedures({
      ...lists,
      approachPreference,
      departureRunway: departure?.runway,
      arrivalRunway: arrival?.runway,
      firstEnrouteFix: firstFix,
      lastEnrouteFix: lastFix,
      star: findProcedureVariant(lists.stars, arrival?.star, arrival?.runway),
    });
    const { setProcedureChoice } = usePlanBuilderStore.getState();
    for (const kind of kinds) {
      const isEmpty = !(kind === 'sid' ? departure?.sid : arrival?.[kind]);
      if (isEmpty && suggested[kind]) setProcedureChoice(kind, suggested[kind]);
    }
  }, [lists, isReady, suggestProcedures, approachPreference, departure, arrival, result, isFiled]);
}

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
