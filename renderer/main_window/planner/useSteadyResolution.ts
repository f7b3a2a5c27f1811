import type { RouteResolution } from '@common/plan/routeResolution';
import { useEffect, useState } from 'react';
import { usePlanBuilderStore } from './usePlanBuilderStore';

const PATIENCE_MS = 300;

/**
 * The resolved route, null without one. While a changed route is looked up, the last answer stands for
 * a moment longer, so that figures give way to new ones and not to a flicker.
 */
export function useSteadyResolution(): RouteResolution | null {
  const status = usePlanBuilderStore((state) => state.status);
  const result = usePlanBuilderStore((state) => state.result);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (status !== 'resolving') return;
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [status]);
  return status === 'ready' || (status === 'resolving' && !isLate) ? result : null;
}
