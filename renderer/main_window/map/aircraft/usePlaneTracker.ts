import { trackEvent } from '@app/analytics/trackEvent';
import type { MapRef } from '@app/map/mapRef';
import type { OwnshipPosition } from '@app/simlink/ownshipPosition';
import { useFlightRecorderEvents } from '@app/simlink/useFlightRecorderEvents';
import { useXPlaneStateStream } from '@app/simlink/useXPlaneStateStream';
import { useMapStore } from '@app/stores/useMapStore';
import { type SettingsState, useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect, useRef } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { createGlide } from './glide';
import { looksStill } from './looksStill';
import { createOwnshipMarker } from './ownship/ownshipMarker';
import { ownshipBetween, ownshipPose } from './ownship/ownshipView';
import { useFollowPlane } from './ownship/useFollowPlane';
import { GLIDE_MS, watchOwnship } from './ownship/watchOwnship';

interface PlaneTrackerInput {
  mapRef: MapRef;
}

export interface PlaneTracker {
  isXPlaneConnected: boolean;
  showPlaneTracker: boolean;
  handleTogglePlaneTracker: () => void;
  handleCenterPlane: () => void;
}

const pickLook = ({ graphics }: SettingsState) => ({
  size: graphics.ownshipSize,
  color: graphics.ownshipColor,
  altitudeCues: graphics.ownshipAltitudeCues,
});

/** Draws the own aircraft and follows it. */
export function usePlaneTracker({ mapRef }: PlaneTrackerInput): PlaneTracker {
  useXPlaneStateStream();
  useFlightRecorderEvents();
  const isXPlaneConnected = useXPlaneStateStore((state) => state.connected);
  const showPlaneTracker = useMapStore((state) => state.showPlaneTracker);
  const look = useSettingsStore(useShallow(pickLook));
  useFirstConnection(isXPlaneConnected);

  useEffect(() => {
    const map = mapRef.current;
    if (!map || !isXPlaneConnected || !showPlaneTracker) return;
    const marker = createOwnshipMarker(map, look);
    const glide = createGlide<OwnshipPosition>({
      between: ownshipBetween,
      looksSame: (one, other) => looksStill(map, ownshipPose(one), ownshipPose(other)),
      draw: marker.moveTo,
    });
    const stopWatching = watchOwnship((position) => {
      marker.describe(position);
      glide.moveTo(position, GLIDE_MS);
    });
    return () => {
      stopWatching();
      glide.stop();
      marker.remove();
    };
  }, [mapRef, isXPlaneConnected, showPlaneTracker, look]);

  const handleCenterPlane = useFollowPlane(mapRef);
  return { isXPlaneConnected, showPlaneTracker, handleTogglePlaneTracker, handleCenterPlane };
}

/** Shows the aircraft when the simulator is first heard of, and tells the pilot. */
function useFirstConnection(isConnected: boolean): void {
  const wasConnected = useRef(false);
  useEffect(() => {
    if (!isConnected || wasConnected.current) return;
    wasConnected.current = true;
    trackEvent('xplane_connected', {});
    if (!appAPI.isRemoteClient) appAPI.requestAttention();
    useMapStore.getState().setShowPlaneTracker(true);
  }, [isConnected]);
}

function handleTogglePlaneTracker(): void {
  const { showPlaneTracker, setShowPlaneTracker } = useMapStore.getState();
  setShowPlaneTracker(!showPlaneTracker);
  trackEvent(showPlaneTracker ? 'layer_disabled' : 'layer_enabled', { layer: 'plane_tracker' });
}
