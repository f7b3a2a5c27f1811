import { trackEvent } from '@app/analytics/trackEvent';
import { useMap } from '@app/map/MapContext';
import { toOwnshipPosition } from '@app/simlink/ownshipPosition';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { destinationPoint } from '@common/geo/greatCircle';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { looksStill } from '../looksStill';
import { ownshipPose } from './ownshipView';
import { GLIDE_MS, watchOwnship } from './watchOwnship';

const FOLLOW_ZOOM = 12;
const FLIGHT_TO_PLANE_MS = 1500;
const MS_PER_HOUR = 3_600_000;

/** Goes with the moves that follow the aircraft. */
const OWN_MOVE = { isFollowing: true };

/** Keeps the map over the own aircraft until the pilot drags it. */
export function useFollowPlane(): void {
  const map = useMap();
  const isFollowing = useMapStore((state) => state.followPlane);

  useEffect(() => {
    if (!isFollowing) return;
    // On its way to the aircraft or to another zoom, the map is left alone until it is there.
    let isZooming = map.isZooming();
    const subscriptions = [
      map.on('zoomstart', (event) => {
        isZooming = !('isFollowing' in event);
      }),
      map.on('zoomend', () => {
        isZooming = false;
      }),
      map.on('dragstart', () => useMapStore.getState().setFollowPlane(false)),
    ];
    const stopWatching = watchOwnship((position) => {
      const { lat, lng } = map.getCenter();
      const shown = { latitude: lat, longitude: lng, headingDeg: map.getBearing() };
      if (isZooming || looksStill(map, shown, ownshipPose(position))) return;
      const { longitude, latitude, heading } = position;
      const motion = { duration: GLIDE_MS, easing: (share: number) => share, essential: true };
      map.easeTo({ center: [longitude, latitude], bearing: heading, ...motion }, OWN_MOVE);
    });
    return () => {
      stopWatching();
      for (const subscription of subscriptions) subscription.unsubscribe();
    };
  }, [map, isFollowing]);
}

/** Begins to follow the own aircraft, or ends it. */
export function toggleFollowPlane(map: MapLibreMap): void {
  const position = toOwnshipPosition(useXPlaneStateStore.getState().state);
  if (!position) return;
  const { followPlane, setFollowPlane } = useMapStore.getState();
  if (!followPlane) {
    const { heading, groundspeed } = position;
    const flownNm = (groundspeed * FLIGHT_TO_PLANE_MS) / MS_PER_HOUR;
    const arrival = destinationPoint(position, heading, flownNm);
    map.flyTo({
      center: [arrival.longitude, arrival.latitude],
      bearing: heading,
      zoom: FOLLOW_ZOOM,
      duration: FLIGHT_TO_PLANE_MS,
    });
  }
  setFollowPlane(!followPlane);
  trackEvent(followPlane ? 'layer_disabled' : 'layer_enabled', { layer: 'follow_plane' });
}
