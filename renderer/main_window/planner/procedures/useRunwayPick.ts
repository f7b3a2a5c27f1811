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
 * Picks the runway of an airport for a flight that is new and has no route yet, once: a runway that
 * the pilot picks or takes away stays so. Answers whether the pick is still to come.
 */
export function useRunwayPick(side: PlanSide, input: RunwayPickInput): boolean {
  const { isOpen, ends, procedures } = input;
  const end = usePlanBuilderStore((state) => state[side]);
  const otherEnd = usePlanBuilderStore((state) =>
    side === 'departure' ? state.arrival : state.departure,
  );
  const hasRoute = usePlanBuilderStore((state) => state.routeText !== '');
  const isWanted = useSettingsStore((state) => state.planner.suggestProcedures);
  const [settledFlight, setSettledFlight] = useState<string | null>(null);

  const icao = end?.icao ?? null;
  const flight = icao && [icao, otherEnd?.icao].join();
  const isDecided = Boolean(end?.runway || end?.sid || end?.star || end?.approach) || hasRoute;
  const isDue = isOpen && isWanted && icao !== null && flight !== settledFlight && !isDecided;
  const metar = useVatsimMetar(isDue ? icao : null);
  const isPatienceOver = useElapsed(isDue ? icao : null, PATIENCE_MS);
  const isWindKnown = metar.isFetched || isPatienceOver;

  useEffect(() => {
    if (flight === null) setSettledFlight(null);
    if (!isOpen || !end || flight === settledFlight) return;
    if (!isDue) {
      setSettledFlight(flight);
      return;
    }
    if (!otherEnd || !ends || !procedures || !isWindKnown) {
      // The pilot may go back to the flight before.
      setSettledFlight(null);
      return;
    }
    setSettledFlight(flight);
    const { departure, suggestChoices } = usePlanBuilderStore.getState();
    const towards = initialBearingDeg(end, otherEnd);
    // A flight that comes back lands in the direction in which it took off.
    const isBack = side === 'arrival' && end.icao === departure?.icao;
    const takenFrom = isBack ? ends.find(({ name }) => name === departure.runway) : undefined;
    const picked = pickRunway(ends, {
      wind: metar.data?.parsed.wind,
      courseDeg: side === 'departure' ? towards : towards + 180,
      hasProcedures: (name) =>
        filterProceduresByRunway(procedures, name).some((one) => procedureRunway(one) !== null),
    });
    const runway = takenFrom ?? picked;
    if (runway) suggestChoices(side, { runway: runway.name, runwayEnd: runway });
  }, [
    side,
    isOpen,
    isDue,
    flight,
    settledFlight,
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
