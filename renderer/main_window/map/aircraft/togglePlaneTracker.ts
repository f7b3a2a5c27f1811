/*
 * Flips a flag in the map store and reports the switch to analytics.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useMapStore } from '@app/stores/useMapStore';

/** Shows or hides the own aircraft. */
export function togglePlaneTracker(): void {
  const { showPlaneTracker, setShowPlaneTracker } = useMapStore.getState();
  setShowPlaneTracker(!showPlaneTracker);
  // The flag was read before the flip, so true means that the layer has just gone off.
  trackEvent(showPlaneTracker ? 'layer_disabled' : 'layer_enabled', { layer: 'plane_tracker' });
}
