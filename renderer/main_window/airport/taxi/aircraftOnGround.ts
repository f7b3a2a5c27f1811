import { type OwnshipPosition, toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';

/** The own aircraft; null in the air, and until its heading is known, which would read as north. */
export function aircraftOnGround(): OwnshipPosition | null {
  const { state } = useXPlaneStateStore.getState();
  return state?.onGround && state.heading !== undefined ? toOwnshipPosition(state) : null;
}
