import { trackEvent } from '@app/analytics/trackEvent';
import type { MapRef } from '@app/map/mapRef';
import { toOwnshipPosition } from '@app/simlink/ownshipPosition';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { destinationPoint } from '@common/geo/greatCircle';
import { useCallback, useEffect } from 'react';
import { looksStill } from '../looksStill';
import { ownshipPose } from './ownshipView';
import { GLIDE_MS, watchOwnship } from './watchOwnship';

const FOLLOW_ZOOM = 12;
const FLIGHT_TO_PLANE_MS = 1500;
const MS_PER_HOUR = 3_600_000;

/** Goes with the moves that follow the aircraft. */
const OWN_MOVE = { isFollowing: true };

/** Keeps the map over the own aircraft until the pilot drags it. Answers how to begin and end that. */
export function useFollowPlane(mapRef: MapRef): () => void {
  const isFollowing = useMapStore((state) => state.followPlane);

  useEffect(() => {
    const map = mapRef.current;
    if (!map || !isFollowing) return;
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
      const { lat: latitude, lng: longitude } = map.getCenter();
      const shown = { latitude, longitude, headingDeg: map.getBearing() };
      if (isZooming || looksStill(map, shown, ownshipPose(position))) return;
      const { lng, lat, heading } = position;
      const motion = { duration: GLIDE_MS, easing: (share: number) => share, essential: true };
      map.easeTo({ center: [lng, lat], bearing: heading, ...motion }, OWN_MOVE);
    });
    return () => {
      stopWatching();
      for (const subscription of subscriptions) subscription.unsubscribe();
    };
  }, [mapRef, isFollowing]);

  return useCallback(() => {
    const map = mapRef.current;
    const position = toOwnshipPosition(useXPlaneStateStore.getState().state);
    if (!map || !position) return;
    const { followPlane, setFollowPlane } = useMapStore.getState();
    if (!followPlane) {
      const { lat, lng, heading, groundspeed } = position;
      const flownNm = (groundspeed * FLIGHT_TO_PLANE_MS) / MS_PER_HOUR;
      const arrival = destinationPoint({ latitude: lat, longitude: lng }, heading, flownNm);
      map.flyTo({
        center: [arrival.longitude, arrival.latitude],
        bearing: heading,
        zoom: FOLLOW_ZOOM,
        duration: FLIGHT_TO_PLANE_MS,
      });
    }
    setFollowPlane(!followPlane);
    trackEvent(followPlane ? 'layer_disabled' : 'layer_enabled', { layer: 'follow_plane' });
  }, [mapRef]);
}
