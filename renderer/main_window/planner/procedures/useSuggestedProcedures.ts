import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportProcedures } from '@common/nav/procedures';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { RouteResolution } from '@common/plan/routeResolution';
import { useEffect, useRef, useState } from 'react';
import { isOwnProcedure } from '../endChoices';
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
  const suggestedFor = useRef<Partial<Record<ProcedureKind, string>>>({});
  const flight = useRef<string | null>(null);

  useEffect(() => {
    const start = [departure?.icao, departure?.runway, arrival?.icao].join();
    const end = [arrival?.icao, arrival?.runway, departure?.icao].join();
    const pair = [departure?.icao, arrival?.icao].join();
    // Whoever comes back to a flight gets its procedures anew.
    if (pair !== flight.current) suggestedFor.current = {};
    flight.current = pair;
    if (!suggestProcedures || !isReady || isFiled) return;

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
      sid: sid
        ? isOwnProcedure(departure, 'sid') || meets(lastProcedureFix(sid), firstFix)
        : departure?.sid === null,
      star: star
        ? isOwnProcedure(arrival, 'star') || meets(firstProcedureFix(star), lastFix)
        : arrival?.star === null,
      approach: arrival?.approach === null || isOwnProcedure(arrival, 'approach'),
    };
    const suggested = autoPickProcedures({
      ...lists,
      // An approach then meets the route itself.
      stars: arrival?.star === null ? [] : lists.stars,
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
    setSearchedPair((searched) => (isSearching || searched === pair ? pair : null));
  }, [isSearching, pair]);
  return isAutomatic && !hasRoute && searchedPair !== pair;
}
