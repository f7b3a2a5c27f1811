/*
 * Links the stores to the map through effects that share one set of airport actions. The settings
 * decide whether the airport ground is drawn, which is not done over satellite imagery. The app
 * store tells when no airport is selected, so that the map can be cleared, and which airport has
 * been asked for. Updated airport data refreshes the one that is open.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';
import { useAirportActions } from './airportActions';

/** Keeps the airport on the map the one that is selected, and opens those that are asked for. */
export function useAirportSelection(): void {
  const map = useAirportActions();

  const isImagery = useSettingsStore(({ map }) => baseStyleKind(map.mapStyleUrl) === 'satellite');
  useEffect(() => map.showAirportGround(!isImagery), [map, isImagery]);

  const isAnySelected = useAppStore((state) => state.selectedICAO !== null);
  useEffect(() => {
    if (!isAnySelected) map.clearClosedAirport();
  }, [map, isAnySelected]);

  useEffect(
    () =>
      appAPI.onAirportsUpdated(() => {
        map
          .updateOpenAirport()
          .catch((error: unknown) =>
            rendererLogger.map.warn('Could not update the airport', error),
          );
      }),
    [map],
  );

  const requestedIcao = useAppStore((state) => state.pendingAirportSelectionIcao);
  useEffect(() => {
    if (requestedIcao === null) return;
    const { pendingAirportKeepsView, clearPendingAirportSelection } = useAppStore.getState();
    // Clearing the request before opening lets the same airport be asked for again: the value goes
    // back to null, so a second request for it is a change and runs this effect once more.
    clearPendingAirportSelection();
    void map.openAirport(requestedIcao, pendingAirportKeepsView);
  }, [map, requestedIcao]);
}
