import { useUpcomingNotice } from '@app/screen/useUpcomingNotice';
import { useEffect } from 'react';
import { useDelayedResolution } from './useDelayedResolution';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** The flight planner. It keeps its route resolved without being seen. */
export function FlightPlanBuilder() {
  const isFullyOpen = usePlanBuilderStore((state) => state.isOpen && state.panel === 'full');
  const isDone = usePlanBuilderStore(
    ({ isOpen, panel, status, departure, arrival }) =>
      isOpen &&
      panel === 'half' &&
      (status === 'ready' || status === 'error' || !departure || !arrival),
  );
  const close = usePlanBuilderStore((state) => state.close);
  const setPanel = usePlanBuilderStore((state) => state.setPanel);
  useDelayedResolution();
  // The plan that a link brings still gets on the map.
  useUpcomingNotice(isFullyOpen, () => setPanel('half'));

  // Nothing else would end a builder that opened unseen, to put a plan on the map.
  useEffect(() => {
    if (isDone) close();
  }, [isDone, close]);

  return null;
}
