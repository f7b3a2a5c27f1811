import type { Map as MapLibreMap } from 'maplibre-gl';
import { looksStill, type Pose } from './looksStill';

/** Goes with the moves that follow the aircraft. */
const OWN_MOVE = { isFollowing: true };

/** Whether an event of the map comes from a move that follows an aircraft. */
export const isFollowMove = (event: object): boolean => 'isFollowing' in event;

/** Keeps the map over an aircraft, with its nose up, until the pilot drags the map away. */
export function createFollowCamera(map: MapLibreMap, onDrag: () => void) {
  // On its way to the aircraft or to another zoom, the map is left alone until it is there.
  let isZooming = map.isZooming();
  const subscriptions = [
    map.on('zoomstart', (event) => {
      isZooming = !isFollowMove(event);
    }),
    map.on('zoomend', () => {
      isZooming = false;
    }),
    map.on('dragstart', onDrag),
  ];
  return {
    follow(pose: Pose, durationMs: number): void {
      const { lat, lng } = map.getCenter();
      const shown = { latitude: lat, longitude: lng, headingDeg: map.getBearing() };
      if (isZooming || looksStill(map, shown, pose)) return;
      const { longitude, latitude, headingDeg } = pose;
      const motion = { duration: durationMs, easing: (share: number) => share, essential: true };
      map.easeTo({ center: [longitude, latitude], bearing: headingDeg, ...motion }, OWN_MOVE);
    },
    stop(): void {
      for (const subscription of subscriptions) subscription.unsubscribe();
    },
  };
}
