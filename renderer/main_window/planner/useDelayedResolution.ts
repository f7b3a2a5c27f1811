import { useEffect } from 'react';
import { shallow } from 'zustand/shallow';
import type { PlanBuilderState } from './planBuilderState';
import { usePlanBuilderStore } from './usePlanBuilderStore';

const DELAY_MS = 400;

const pickInputs = (state: PlanBuilderState) => [
  state.departure?.icao,
  state.departure?.runway,
  state.arrival?.icao,
  state.arrival?.runway,
  state.routeText,
  state.cruiseAltitudeFt,
];

/** So is a plan that was taken over whole, be it the same route again. */
const isForgotten = ({ status, result }: PlanBuilderState) => status === 'idle' && result === null;

/** Has the route looked up a moment after its last change, while the builder is open. */
export function useDelayedResolution(): void {
  const isOpen = usePlanBuilderStore((state) => state.isOpen);
  useEffect(() => {
    if (!isOpen) return;
    const wait = () => setTimeout(usePlanBuilderStore.getState().resolve, DELAY_MS);
    let timer = wait();
    const unsubscribe = usePlanBuilderStore.subscribe((state, before) => {
      const isNewlyForgotten = isForgotten(state) && !isForgotten(before);
      if (!isNewlyForgotten && shallow(pickInputs(state), pickInputs(before))) return;
      clearTimeout(timer);
      timer = wait();
    });
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, [isOpen]);
}
