import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { initialBearingDeg } from '@common/geo/greatCircle';
import { filterProceduresByRunway, procedureRunway } from '@common/nav/procedureRunway';
import type { Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { useEffect, useState } from 'react';
import type { PlanSide } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { pickRunway } from './pickRunway';

/** A plan does not wait longer for the wind. */
const PATIENCE_MS = 400;

interface RunwayPickInput {
  isOpen: boolean;
  /** Undefined while they are loading. */
  ends: RunwayEnd[] | undefined;
  /** The SIDs, or the approaches; undefined while they are loading. */
  procedures: Procedure[] | undefined;
}

/**
 * Picks the runway of an airport that is new to a plan without a route yet, once: a runway that the
 * pilot picks or takes away stays so. Answers whether the pick is still to come.
 */
export function useRunwayPick(side: PlanSide, input: RunwayPickInput): boolean {
  const { isOpen, ends, procedures } = input;
  const end = usePlanBuilderStore((state) => state[side]);
  const otherEnd = usePlanBuilderStore((state) =>
    side === 'departure' ? state.arrival : state.departure,
  );
  const hasRoute = usePlanBuilderStore((state) => state.routeText !== '');
  const isWanted = useSettingsStore((state) => state.planner.suggestProcedures);
  const [settledIcao, setSettledIcao] = useState<string | null>(null);

  const icao = end?.icao ?? null;
  const isDecided = Boolean(end?.runway || end?.sid || end?.star || end?.approach) || hasRoute;
  const isDue = isOpen && isWanted && icao !== null && icao !== settledIcao && !isDecided;
  const metar = useVatsimMetar(isDue ? icao : null);
  const isPatienceOver = useElapsed(isDue ? icao : null, PATIENCE_MS);
  const isWindKnown = metar.isFetched || isPatienceOver;

  useEffect(() => {
    if (icao === null) setSettledIcao(null);
    if (!isOpen || !end || icao === settledIcao) return;
    if (!isDue) {
      setSettledIcao(icao);
      return;
    }
    if (!otherEnd || !ends || !procedures || !isWindKnown) return;
    setSettledIcao(icao);
    const towards = initialBearingDeg(end, otherEnd);
    const runway = pickRunway(ends, {
      wind: metar.data?.parsed.wind,
      courseDeg: side === 'departure' ? towards : towards + 180,
      hasProcedures: (name) =>
        filterProceduresByRunway(procedures, name).some((one) => procedureRunway(one) !== null),
    });
    if (runway) usePlanBuilderStore.getState().setRunway(side, runway.name, runway);
  }, [
    side,
    isOpen,
    isDue,
    icao,
    settledIcao,
    end,
    otherEnd,
    ends,
    procedures,
    isWindKnown,
    metar.data,
  ]);

  return isDue;
}

/** Whether something has been so for this long. */
function useElapsed(subject: string | null, ms: number): boolean {
  const [elapsed, setElapsed] = useState<string | null>(null);
  useEffect(() => {
    if (subject === null) return;
    const timer = setTimeout(() => setElapsed(subject), ms);
    return () => clearTimeout(timer);
  }, [subject, ms]);
  return subject !== null && elapsed === subject;
}
