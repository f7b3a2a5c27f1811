import { useEffect } from 'react';
import { useShallow } from 'zustand/react/shallow';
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
  // Differs for each loaded file, be it the same plan again.
  state.filedProcedures,
];

/** Has the route looked up a moment after its last change, while the builder is open. */
export function useDelayedResolution(): void {
  const isOpen = usePlanBuilderStore((state) => state.isOpen);
  const inputs = usePlanBuilderStore(useShallow(pickInputs));
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of an input starts the wait again
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(usePlanBuilderStore.getState().resolve, DELAY_MS);
    return () => clearTimeout(timer);
  }, [isOpen, inputs]);
}
