import { useEffect } from 'react';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** Has the route looked up again once airports or navigation data have been loaded anew. */
export function useReloadedData(): void {
  useEffect(
    () =>
      appAPI.onAirportsUpdated(() => {
        const { status, isOpen, resolve } = usePlanBuilderStore.getState();
        // While the builder is closed, that waits until it opens. A saved plan stays as it was saved.
        if (status === 'ready') usePlanBuilderStore.setState({ status: 'idle' });
        if (isOpen) void resolve();
      }),
    [],
  );
}
