import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect } from 'react';

/** One that stands may still tremble. */
const MOVING_KT = 1;

/** Keeps what can wait out of sight while the aircraft moves. */
export function useNoticesWaitInFlight(): void {
  const isMoving = useXPlaneStateStore(
    ({ connected, state }) => connected && (state?.groundspeed ?? 0) > MOVING_KT,
  );
  useEffect(() => {
    document.body.toggleAttribute('data-aircraft-moving', isMoving);
    return () => document.body.removeAttribute('data-aircraft-moving');
  }, [isMoving]);
}
