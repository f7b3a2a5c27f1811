import { useAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useEffect } from 'react';
import { pickAlternate } from '../performance/pickAlternate';
import { toPlanEndpoint } from '../planEndpoint';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Gives a plan without an alternate the nearest one that suits the aircraft. */
export function useAutomaticAlternate(aircraftClass: AircraftClass): void {
  const airports = useAirportList();
  const { suggestAlternate, alternateMaxNm } = useSettingsStore((state) => state.planner);
  const departureIcao = usePlanBuilderStore((state) => state.departure?.icao ?? null);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const isMissing = usePlanBuilderStore((state) => state.alternate === null);
  const setAlternate = usePlanBuilderStore((state) => state.setAlternate);

  useEffect(() => {
    if (!suggestAlternate || !arrival || !isMissing) return;
    const found = pickAlternate(airports, arrival, departureIcao, aircraftClass, alternateMaxNm);
    if (found) setAlternate(toPlanEndpoint(found));
  }, [
    suggestAlternate,
    alternateMaxNm,
    airports,
    departureIcao,
    arrival,
    isMissing,
    aircraftClass,
    setAlternate,
  ]);
}
