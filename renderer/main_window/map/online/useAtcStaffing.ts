import { useAirportList } from '@app/queries/useAirportList';
import { useMapStore } from '@app/stores/useMapStore';
import { useLayoutEffect } from 'react';
import { groupStationsByAirport } from './airportStaffing';
import { useOnlineNetwork } from './useOnlineNetwork';

/** Marks the airports that online controllers staff. Draws nothing yet. */
export function useAtcStaffing(): void {
  const { stations } = useOnlineNetwork();
  const airports = useAirportList();
  const setAtcStaffing = useMapStore((state) => state.setAtcStaffing);
  // Before the page is drawn: what the feed has brought appears all at once.
  useLayoutEffect(
    () => setAtcStaffing(groupStationsByAirport(stations, airports)),
    [stations, airports, setAtcStaffing],
  );
}
