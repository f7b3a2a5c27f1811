/*
 * Plays the sweep along the approach lights of the selected airport while the setting and the
 * layer's visibility both allow it. What playFlashes returns becomes the effect's cleanup, which
 * React calls before the next sweep and on unmounting.
 */
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';
import { approachSweep } from './approachSweep';
import { playFlashes } from './playFlashes';

/** Runs a flash along the approach lights, by day too. */
export function useApproachLights(): void {
  const map = useMap();
  // Selected alone, so that a change elsewhere in the airport data doesn't restart the sweep.
  const runways = useAppStore((state) => state.selectedAirportData?.runways);
  const isEnabled = useSettingsStore((state) => state.graphics.approachLightAnimation);
  const isShown = useMapStore((state) => state.layerVisibility.approachLights);
  useEffect(() => {
    if (runways && isEnabled && isShown) return playFlashes(map, approachSweep(runways));
  }, [map, runways, isEnabled, isShown]);
}
