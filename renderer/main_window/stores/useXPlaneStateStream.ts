/*
 * Feeds the simulator's state from the service into the shared store while a component is mounted.
 * Each state passes through hear, which stores it and restarts a timer that marks the simulator
 * silent after three seconds. A remote client also starts the stream again after reconnecting.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { onRemoteConnectionState, onRemoteReconnected } from '@app/stores/remoteConnectionState';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { XPlaneState } from '@common/sim/xplaneState';
import { useEffect } from 'react';

const PATIENCE_MS = 3000;

/** Keeps this window's copy of the simulator's state current for as long as it is mounted. */
export function useXPlaneStateStream(): void {
  useEffect(() => {
    const { setState, setConnected, setSilent } = useXPlaneStateStore.getState();
    const warn = (error: unknown) => rendererLogger.flight.warn('State stream', error);
    const start = () => void xplaneServiceAPI.startStateStream().catch(warn);
    let silence: ReturnType<typeof setTimeout> | undefined;
    const hear = (state: XPlaneState | null) => {
      // Without this the timer of an earlier state would fire although newer ones have come.
      clearTimeout(silence);
      setState(state);
      if (state && !state.isPaused) silence = setTimeout(setSilent, PATIENCE_MS);
    };
    const subscriptions = [
      xplaneServiceAPI.onStateUpdate(hear),
      xplaneServiceAPI.onConnectionChange(setConnected),
      xplaneServiceAPI.onStateClear(() => hear(null)),
      onRemoteConnectionState((state) => {
        // Only a loss is taken over: a link to the remote end doesn't tell whether the simulator
        // is connected there.
        if (state !== 'connected') setConnected(false);
      }),
      onRemoteReconnected(start),
    ];
    // Started after subscribing, so that the first messages find their listeners.
    start();
    return () => {
      // The store outlives the component, so a timer left running would mark it silent later.
      clearTimeout(silence);
      xplaneServiceAPI.stopStateStream().catch(warn);
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, []);
}
