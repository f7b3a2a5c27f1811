import { airportProceduresQuery } from '@app/queries/useAirportProcedures';
import { greatCircleNm } from '@common/geo/greatCircle';
import { filterProceduresByRunway } from '@common/nav/procedureRunway';
import type { AirportProcedures, Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useRef } from 'react';
import type { PlanSide, RouteJoins } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { applyFiledProcedures } from './applyFiledProcedures';
import { firstProcedureFix, lastProcedureFix } from './procedureFixes';
import { findProcedureVariant, procedureJoins } from './procedureSelection';
import { airportRunwaysQuery } from './runwayEnds';
import { takeNameFromRoute } from './takeNameFromRoute';
import { useRunwayPick } from './useRunwayPick';
import { useSuggestedProcedures } from './useSuggestedProcedures';

type ProcedureLists = Pick<AirportProcedures, 'sids' | 'stars' | 'approaches'>;

export interface BuilderProcedures extends ProcedureLists {
  /** Offered to the automatic router. */
  joins: RouteJoins;
  /** Until the procedures of both airports are known, and their runways picked. */
  loading: boolean;
}

/** Keeps the plan's runways and procedures in step with the navigation data. */
export function useBuilderProcedures(isOpen: boolean): BuilderProcedures {
  const departure = usePlanBuilderStore((state) => state.departure);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  // What was asked stays known while the builder is closed.
  const outbound = useQuery({
    ...airportProceduresQuery(departure?.icao ?? null),
    enabled: isOpen,
  });
  const inbound = useQuery({ ...airportProceduresQuery(arrival?.icao ?? null), enabled: isOpen });
  const sids = useMemo(() => withoutFaaOnly(outbound.data?.sids), [outbound.data]);
  const stars = useMemo(() => withoutFaaOnly(inbound.data?.stars), [inbound.data]);
  const approaches = useMemo(() => withoutFaaOnly(inbound.data?.approaches), [inbound.data]);
  const lists = useMemo(() => ({ sids, stars, approaches }), [sids, stars, approaches]);

  const departureEnds = useRunwayEnds('departure', isOpen, departure);
  const arrivalEnds = useRunwayEnds('arrival', isOpen, arrival);
  const isDeparturePending = useRunwayPick('departure', {
    isOpen,
    ends: departureEnds,
    procedures: outbound.isLoading ? undefined : sids,
  });
  const isArrivalPending = useRunwayPick('arrival', {
    isOpen,
    ends: arrivalEnds,
    procedures: inbound.isLoading ? undefined : approaches,
  });

  const loading = outbound.isLoading || inbound.isLoading;
  const areListsKnown = outbound.data !== undefined && inbound.data !== undefined;
  useFiledProcedures(lists, isOpen && areListsKnown);
  useSuggestedProcedures(lists, isOpen && !loading);
  useResolvedProcedures(lists);
  useNamesInRoute(lists);

  const joins = useMemo(() => routeJoins(lists, departure, arrival), [lists, departure, arrival]);
  return useMemo(
    () => ({ ...lists, joins, loading: loading || isDeparturePending || isArrivalPending }),
    [lists, joins, loading, isDeparturePending, isArrivalPending],
  );
}

/** The FAA's helicopter procedures are not known to the simulator. */
export const withoutFaaOnly = (procedures: Procedure[] = []): Procedure[] =>
  procedures.filter(({ faaOnly }) => !faaOnly);

export function routeJoins(
  { sids, stars, approaches }: ProcedureLists,
  departure: RouteEndpoint | null,
  arrival: RouteEndpoint | null,
): RouteJoins {
  const entryKind = stars.length > 0 ? 'star' : 'approach';
  const entered = entryKind === 'star' ? stars : approaches;
  const flightNm = departure && arrival ? greatCircleNm(departure, arrival) : 0;
  const joinsOf = (
    airport: RouteEndpoint | null,
    procedures: readonly Procedure[],
    fixOf: typeof firstProcedureFix,
  ) =>
    procedureJoins(filterProceduresByRunway(procedures, airport?.runway), fixOf).filter(
      // On a short hop, some lead farther away than the other airport is.
      (join) => airport && greatCircleNm(airport, join) < flightNm,
    );
  return {
    exits: joinsOf(departure, sids, lastProcedureFix),
    entries: joinsOf(arrival, entered, firstProcedureFix),
    entryKind,
  };
}

/** An airport's runway ends, undefined while loading. A chosen runway gets its end from them. */
function useRunwayEnds(
  side: PlanSide,
  isOpen: boolean,
  airport: RouteEndpoint | null,
): RunwayEnd[] | undefined {
  const { data, isLoading } = useQuery({
    ...airportRunwaysQuery(airport?.icao ?? null),
    enabled: isOpen,
  });
  useEffect(() => {
    if (!airport?.runway || airport.runwayEnd) return;
    const end = data?.find(({ name }) => name === airport.runway);
    if (end) usePlanBuilderStore.getState().setRunway(side, airport.runway, end);
  }, [side, airport, data]);
  return data ?? (isLoading ? undefined : NO_ENDS);
}

const NO_ENDS: RunwayEnd[] = [];

function useFiledProcedures(lists: ProcedureLists, isReady: boolean): void {
  const filed = usePlanBuilderStore((state) => state.filedProcedures);
  useEffect(() => {
    if (filed && isReady) void applyFiledProcedures(lists);
  }, [filed, isReady, lists]);
}

/** Hands the legs of the chosen procedures to the plan. */
function useResolvedProcedures({ sids, stars, approaches }: ProcedureLists): void {
  const departure = usePlanBuilderStore((state) => state.departure);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const sid = findProcedureVariant(sids, departure?.sid, departure?.runway);
  const star = findProcedureVariant(stars, arrival?.star, arrival?.runway);
  const approach = findProcedureVariant(approaches, arrival?.approach, arrival?.runway);
  const known = usePlanBuilderStore((state) => state.procedures);
  useEffect(() => {
    // A plan that was taken over comes without them, also when it names the same ones.
    const isKnown = known.sid === sid && known.star === star && known.approach === approach;
    if (!isKnown) usePlanBuilderStore.getState().setResolvedProcedures({ sid, star, approach });
  }, [known, sid, star, approach]);
}

function useNamesInRoute(lists: ProcedureLists): void {
  const result = usePlanBuilderStore((state) => (state.status === 'ready' ? state.result : null));
  const handled = useRef<RouteResolution | null>(null);
  useEffect(() => {
    if (!result || result === handled.current) return;
    if (takeNameFromRoute(result, lists)) handled.current = result;
  }, [result, lists]);
}
