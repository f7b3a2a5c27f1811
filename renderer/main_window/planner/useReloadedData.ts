import { useEffect } from 'react';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** Has the route looked up again once airports or navigation data have been loaded anew. */
export function useReloadedData(): void {
  useEffect(
    () =>
      appAPI.onAirportsUpdated(() => {
        const { status, isOpen, resolve } = usePlanBuilderStore.getState();
        // While the builder is closed, that waits until it opens.
        if (status === 'ready') usePlanBuilderStore.setState({ status: 'idle', savedPath: null });
        if (isOpen) void resolve();
      }),
    [],
  );
}
