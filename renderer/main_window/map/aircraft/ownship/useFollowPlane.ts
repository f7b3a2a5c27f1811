/*
 * Ties the follow switch in `useMapStore` to a camera: while it is on, positions from
 * `watchOwnship` go to the camera, which can switch it off through its callback.
 * `toggleFollowPlane` flips the same switch and, when turning it on, first sends the map to the
 * aircraft. Whoever turns it off, the effect's clean-up ends both the watching and the camera.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { flyTo } from '@app/map/flyTo';
import { useMap } from '@app/map/MapContext';
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { destinationPoint } from '@common/geo/greatCircle';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { AIRCRAFT_MOVE, createFollowCamera } from '../createFollowCamera';
import { ownshipPose } from './ownshipView';
import { watchOwnship } from './watchOwnship';

const FOLLOW_ZOOM = 12;
const FLIGHT_TO_PLANE_MS = 1500;
const MS_PER_HOUR = 3_600_000;

/** Keeps the map over the own aircraft until the pilot goes somewhere else. */
export function useFollowPlane(): void {
  const map = useMap();
  const isFollowing = useMapStore((state) => state.followPlane);

  useEffect(() => {
    if (!isFollowing) return;
    const camera = createFollowCamera(map, () => useMapStore.getState().setFollowPlane(false));
    camera.holdWheel(true);
    const stopWatching = watchOwnship(map, (position, wayMs) =>
      camera.follow(ownshipPose(position), wayMs),
    );
    return () => {
      // The positions end first, so that none reaches a camera that has stopped.
      stopWatching();
      camera.stop();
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
    // Knots times hours: at 120 kt the aircraft gets 0.05 NM further during the flight.
    const flownNm = (groundspeed * FLIGHT_TO_PLANE_MS) / MS_PER_HOUR;
    const arrival = destinationPoint(position, heading, flownNm);
    const camera = { bearing: heading, zoom: FOLLOW_ZOOM, duration: FLIGHT_TO_PLANE_MS };
    flyTo(map, arrival, camera, AIRCRAFT_MOVE);
  }
  // Comes after `flyTo`, so the flight is already under way when the effect creates its camera.
  setFollowPlane(!followPlane);
  trackEvent(followPlane ? 'layer_disabled' : 'layer_enabled', { layer: 'follow_plane' });
}
