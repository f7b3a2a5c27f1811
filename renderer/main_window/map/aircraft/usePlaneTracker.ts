/*
 * Keeps a marker for the own aircraft on the map while the simulator is connected and the tracker
 * is switched on. Positions come from watchOwnship, go through a glide that fills in the way
 * between them, and end at the marker. All of that lives in one effect, so a change of map,
 * connection, switch or look tears it down and builds it anew. Two smaller effects watch the
 * connection alone, to greet the simulator and to report its loss.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useMap } from '@app/map/MapContext';
import type { OwnshipPosition } from '@app/stores/ownshipPosition';
import { useMapStore } from '@app/stores/useMapStore';
import { type SettingsState, useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { useShallow } from 'zustand/react/shallow';
import { createGlide } from './glide';
import { looksStill } from './looksStill';
import { createOwnshipMarker } from './ownship/ownshipMarker';
import { ownshipBetween, ownshipPose } from './ownship/ownshipView';
import { watchOwnship } from './ownship/watchOwnship';

/**
 * Makes a new object on each call. The shallow comparison where it is used keeps the marker from
 * being rebuilt when other settings change.
 */
const pickLook = ({ graphics }: SettingsState) => ({
  size: graphics.ownshipSize,
  color: graphics.ownshipColor,
  altitudeCues: graphics.ownshipAltitudeCues,
});

/** Draws the own aircraft. */
export function usePlaneTracker(): void {
  const map = useMap();
  const isXPlaneConnected = useXPlaneStateStore((state) => state.connected);
  const showPlaneTracker = useMapStore((state) => state.showPlaneTracker);
  const look = useSettingsStore(useShallow(pickLook));
  useFirstConnection(isXPlaneConnected);
  useFarewell(isXPlaneConnected);

  useEffect(() => {
    if (!isXPlaneConnected || !showPlaneTracker) return;
    const marker = createOwnshipMarker(map, look);
    const glide = createGlide<OwnshipPosition>({
      between: ownshipBetween,
      looksSame: (one, other) => looksStill(map, ownshipPose(one), ownshipPose(other)),
      draw: marker.moveTo,
    });
    const stopWatching = watchOwnship(map, (position, wayMs) => {
      marker.describe(position);
      glide.moveTo(position, wayMs);
    });
    // Whether two positions look the same depends on the zoom, so a move too small to draw from
    // afar is judged again from nearer by.
    map.on('zoom', glide.lookAgain);
    // The subscription below reports only changes, so the present state has to be set here first.
    marker.setStale(useXPlaneStateStore.getState().isSilent);
    const stopListening = useXPlaneStateStore.subscribe(({ isSilent }, before) => {
      if (isSilent !== before.isSilent) marker.setStale(isSilent);
    });
    return () => {
      stopWatching();
      stopListening();
      map.off('zoom', glide.lookAgain);
      glide.stop();
      marker.remove();
    };
  }, [map, isXPlaneConnected, showPlaneTracker, look]);
}

/** Says that the simulator is gone, and the aircraft with it. */
function useFarewell(isConnected: boolean): void {
  const { t } = useTranslation();
  useEffect(() => {
    // A tablet can't tell it from the loss of its own link.
    if (!isConnected || appAPI.isRemoteClient) return;
    // This cleanup also runs on unmounting or a change of language. Only a store that says the
    // connection is gone brings up the message.
    return () => {
      if (!useXPlaneStateStore.getState().connected) toast.info(t('app.xplaneGone'));
    };
  }, [isConnected, t]);
}

/** Shows the aircraft when the simulator is first heard of, and tells the pilot. */
function useFirstConnection(isConnected: boolean): void {
  const wasConnected = useRef(false);
  useEffect(() => {
    if (!isConnected || wasConnected.current) return;
    // The ref outlasts a lost connection, so a reconnection doesn't switch the tracker back on for
    // a pilot who has turned it off.
    wasConnected.current = true;
    trackEvent('xplane_connected', {});
    if (!appAPI.isRemoteClient) appAPI.requestAttention();
    useMapStore.getState().setShowPlaneTracker(true);
  }, [isConnected]);
}
