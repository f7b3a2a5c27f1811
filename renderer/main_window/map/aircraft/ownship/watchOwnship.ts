import { looksEven } from '@app/map/aircraft/looksStill';
import { type OwnshipPosition, toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { ownshipPose } from './ownshipView';

/**
 * How long the way from one position to the next takes. The simulator tells of ten a second: with a
 * little more time than that the aircraft never has to stop and wait for the next one.
 */
export const GLIDE_MS = 120;

/**
 * Tells where the own aircraft is, now and whenever the simulator does, but never while the page is
 * hidden; and how long to take for the way there, so that the aircraft and the map that follows it move
 * as one. Answers how to stop.
 */
export function watchOwnship(
  map: MapLibreMap,
  onPosition: (position: OwnshipPosition, wayMs: number) => void,
): () => void {
  let before: OwnshipPosition | null = null;
  const tell = () => {
    if (document.hidden) return;
    const position = toOwnshipPosition(useXPlaneStateStore.getState().state);
    if (!position) return;
    // Each picture on the way would have the whole map drawn, beside a simulator that needs the time.
    const isStep = before && looksEven(map, ownshipPose(before), ownshipPose(position));
    before = position;
    onPosition(position, isStep ? 0 : GLIDE_MS);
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
