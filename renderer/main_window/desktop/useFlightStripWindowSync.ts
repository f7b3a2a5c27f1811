import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect } from 'react';
import { followStore } from './followStore';

/** Keeps the flight-strip window's options current, and opens it with the simulator if wanted. */
export function useFlightStripWindowSync(): void {
  useEffect(() => {
    if (appAPI.isRemoteClient) return;
    const ends = [
      followStore(
        useSettingsStore,
        ({ flightStrip: { locked, alwaysOnTop } }) => ({ locked, alwaysOnTop }),
        appAPI.setFlightStripWindowOptions,
      ),
      followStore(useXPlaneStateStore, (state) => state.connected, openOnConnection),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);
}

function openOnConnection(isConnected: boolean): void {
  const { autoOpen } = useSettingsStore.getState().flightStrip;
  if (isConnected && autoOpen) void appAPI.showFlightStripWindow();
}
