/*
 * Passes parts of three stores on to the flight-strip window while the component is mounted: its
 * lock and always-on-top options, the taxi guidance, and the simulator's connection, which may
 * open the window. Each `followStore` call returns the function that ends it, and unmounting runs
 * them all. A remote client does nothing here.
 */
import { useTaxiGuidanceStore } from '@app/airport/taxi/useTaxiGuidanceStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect } from 'react';
import { followStore } from './followStore';

/** Tells the flight-strip window how to lie and what to show, and opens it with the simulator. */
export function useFlightStripWindowSync(): void {
  useEffect(() => {
    if (appAPI.isRemoteClient) return;
    const ends = [
      followStore(
        useSettingsStore,
        ({ flightStrip: { locked, alwaysOnTop } }) => ({ locked, alwaysOnTop }),
        appAPI.setFlightStripWindowOptions,
      ),
      followStore(
        useTaxiGuidanceStore,
        ({ departure, arrival, going }) => ({ departure, arrival, going }),
        appAPI.setFlightStripGuidance,
      ),
      followStore(useXPlaneStateStore, (state) => state.connected, openOnConnection),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);
}

/**
 * Reads `autoOpen` when the connection state is reported and does not follow it: turning the
 * setting on while already connected does not open the window by itself. Losing the connection
 * leaves the window as it is.
 */
function openOnConnection(isConnected: boolean): void {
  const { autoOpen } = useSettingsStore.getState().flightStrip;
  if (isConnected && autoOpen) void appAPI.showFlightStripWindow();
}
