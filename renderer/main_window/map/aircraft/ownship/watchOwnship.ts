import { type OwnshipPosition, toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';

/**
 * How long the way from one position to the next takes. The simulator tells of ten a second: with a
 * little more time than that the aircraft never has to stop and wait for the next one.
 */
export const GLIDE_MS = 120;

/**
 * Tells where the own aircraft is, now and whenever the simulator does, but never while the page is
 * hidden. Answers how to stop.
 */
export function watchOwnship(onPosition: (position: OwnshipPosition) => void): () => void {
  const tell = () => {
    if (document.hidden) return;
    const position = toOwnshipPosition(useXPlaneStateStore.getState().state);
    if (position) onPosition(position);
  };
  const unsubscribe = useXPlaneStateStore.subscribe((next, previous) => {
    if (next.state !== previous.state) tell();
  });
  document.addEventListener('visibilitychange', tell);
  tell();
  return () => {
    unsubscribe();
    document.removeEventListener('visibilitychange', tell);
  };
}
