import { useEffect } from 'react';
import { useTaxiGuidanceStore } from '../../taxi/useTaxiGuidanceStore';

/** Takes the main window's taxi routes over to the strip's window. */
export function useStripGuidanceSync(): void {
  useEffect(() => {
    const { setRoutes } = useTaxiGuidanceStore.getState();
    let isCurrent = true;
    const unsubscribe = appAPI.onFlightStripGuidance(setRoutes);
    void appAPI.getFlightStripGuidance().then((guidance) => {
      if (isCurrent) setRoutes(guidance);
    });
    return () => {
      isCurrent = false;
      unsubscribe();
    };
  }, []);
}
