/*
 * Keeps the suggested alternate in the plan builder store in step with the arrival, departure,
 * aircraft class, airport list and distance limit. An effect picks a candidate and writes it back
 * only if it differs from the present one.
 */
import { useAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useEffect } from 'react';
import { isSuggested } from '../endChoices';
import { pickAlternate } from '../performance/pickAlternate';
import { toPlanEndpoint } from '../planEndpoint';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/**
 * Gives a plan the nearest alternate that suits the aircraft, and another one when that changes. What
 * the pilot has chosen stays, also when it is none.
 */
export function useAutomaticAlternate(aircraftClass: AircraftClass): void {
  const airports = useAirportList();
  const { suggestAlternate: isWanted, alternateMaxNm } = useSettingsStore((state) => state.planner);
  const departureIcao = usePlanBuilderStore((state) => state.departure?.icao ?? null);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const alternateIcao = usePlanBuilderStore((state) => state.alternate?.icao);
  // An alternate that is there counts as decided unless it was merely suggested; with none there,
  // it counts only if the pilot declined one.
  const isDecided = usePlanBuilderStore(({ alternate, isAlternateDeclined }) =>
    alternate ? !isSuggested(alternate, 'airport') : isAlternateDeclined,
  );
  const suggestAlternate = usePlanBuilderStore((state) => state.suggestAlternate);

  useEffect(() => {
    if (!isWanted || !arrival || isDecided) return;
    const found = pickAlternate(airports, arrival, departureIcao, aircraftClass, alternateMaxNm);
    // The comparison ends the cycle, as the effect depends on the code it changes. With nothing
    // found and nothing set, both sides are undefined and nothing is written.
    if (found?.icao !== alternateIcao) suggestAlternate(found && toPlanEndpoint(found));
  }, [
    isWanted,
    alternateMaxNm,
    airports,
    departureIcao,
    arrival,
    alternateIcao,
    isDecided,
    aircraftClass,
    suggestAlternate,
  ]);
}
