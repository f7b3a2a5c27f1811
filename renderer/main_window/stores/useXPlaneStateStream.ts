import { rendererLogger } from '@app/logging/rendererLogger';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect } from 'react';

/** Keeps this window's copy of the simulator's state current for as long as it is mounted. */
export function useXPlaneStateStream(): void {
  useEffect(() => {
    const { setState, setConnected } = useXPlaneStateStore.getState();
    const subscriptions = [
      xplaneServiceAPI.onStateUpdate(setState),
      xplaneServiceAPI.onConnectionChange(setConnected),
      xplaneServiceAPI.onStateClear(() => setState(null)),
    ];
    const warn = (error: unknown) => rendererLogger.flight.warn('State stream', error);
    xplaneServiceAPI.startStateStream().catch(warn);
    return () => {
      xplaneServiceAPI.stopStateStream().catch(warn);
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, []);
}
