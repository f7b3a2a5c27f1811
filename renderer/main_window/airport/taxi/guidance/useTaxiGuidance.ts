/*
 * Feeds the aircraft's state and the published routes to a tracker of its own, and hands the
 * component what that answers.
 */
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useMemo, useState } from 'react';
import { useTaxiGuidanceStore } from '../useTaxiGuidanceStore';
import { createGuidanceTracker, type GuidanceState } from './createGuidanceTracker';

/** Where the own aircraft is along its taxi route, and what comes next; null in the air. */
export function useTaxiGuidance(): GuidanceState | null {
  // Passed uncalled, so React creates one tracker at mount and keeps it between renders.
  const [tracker] = useState(createGuidanceTracker);
  const aircraft = useXPlaneStateStore((store) => store.state);
  const departure = useTaxiGuidanceStore((store) => store.departure);
  const arrival = useTaxiGuidanceStore((store) => store.arrival);
  const going = useTaxiGuidanceStore((store) => store.going);
  return useMemo(() => {
    // Also null before the first state arrives; the tracker isn't updated then.
    if (!aircraft?.onGround) return null;
    return tracker.update({ departure, arrival, going }, toOwnshipPosition(aircraft));
  }, [tracker, aircraft, departure, arrival, going]);
}
