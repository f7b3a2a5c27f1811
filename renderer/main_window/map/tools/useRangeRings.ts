/*
 * Shows range rings around the open airport while they are switched on and at least one class is
 * chosen. A change of airport, classes or theme builds the rings anew, whereas a change of the
 * hours goes to the existing rings through a store subscription.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { airportDatum } from '@app/queries/useSelectedAirportNavData';
import { useAppStore } from '@app/stores/useAppStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect, useMemo } from 'react';
import { showRangeRings } from './rangeRings/showRangeRings';

/** Draws how far aircraft of each class fly from the open airport in the chosen time. */
export function useRangeRings(): void {
  const map = useMap();
  const airport = useAppStore((state) => state.selectedAirportData);
  // Memoised so that the effect below, which depends on this object, runs again only for another
  // airport.
  const center = useMemo(() => airportDatum(airport), [airport]);
  const theme = useSettingsStore((state) => baseStyleKind(state.map.mapStyleUrl));
  const isSwitchedOn = useMapStore((state) => state.rangeRingsEnabled);
  const classes = useMapStore((state) => state.rangeRingsCategories);

  useEffect(() => {
    if (!isSwitchedOn || !center || classes.length === 0) return;
    let rings: ReturnType<typeof showRangeRings> | null = null;
    const stopWaiting = whenStyleReady(map, () => {
      // Read when the style is ready, so hours changed during the wait are not lost.
      const { rangeRingsDuration: hours, setRangeRingsDuration } = useMapStore.getState();
      try {
        rings = showRangeRings(map, { center, classes, hours }, theme, setRangeRingsDuration);
      } catch (error) {
        rendererLogger.map.error('Failed to add range rings layer', error);
      }
    });
    // Does nothing while there are no rings yet, or after drawing them has failed.
    const stopFollowing = useMapStore.subscribe(({ rangeRingsDuration: hours }, before) => {
      if (hours !== before.rangeRingsDuration) rings?.setHours(hours);
    });
    return () => {
      stopWaiting();
      stopFollowing();
      rings?.remove();
    };
  }, [map, center, classes, isSwitchedOn, theme]);
}
