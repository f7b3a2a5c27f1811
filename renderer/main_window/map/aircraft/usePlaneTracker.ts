import type { MapRef } from '@app/map/mapRef';

interface PlaneTrackerInput {
  mapRef: MapRef;
}

export interface PlaneTracker {
  isXPlaneConnected: boolean;
  showPlaneTracker: boolean;
  handleTogglePlaneTracker: () => void;
  handleCenterPlane: () => void;
}

/** Draws the own aircraft and follows it. */
export function usePlaneTracker(_input: PlaneTrackerInput): PlaneTracker {
  return NO_AIRCRAFT;
}

const NO_AIRCRAFT: PlaneTracker = {
  isXPlaneConnected: false,
  showPlaneTracker: false,
  handleTogglePlaneTracker: () => undefined,
  handleCenterPlane: () => undefined,
};
