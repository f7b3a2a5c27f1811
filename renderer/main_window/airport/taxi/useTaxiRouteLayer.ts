import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useEffect } from 'react';
import { attachRouteEditing } from './planning/attachRouteEditing';
import { showTaxiRoutes } from './showTaxiRoutes';
import { openTaxiField } from './taxiField';
import { useTaxiRouteStore } from './useTaxiRouteStore';

/** Draws taxi routes, and lets the pilot plan them on the map. */
export function useTaxiRouteLayer(): void {
  const map = useMap();

  const airport = useAppStore((state) => state.selectedAirportData);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the field is that of the open airport
  useEffect(() => useTaxiRouteStore.getState().setGraph(openTaxiField()), [airport]);

  useEffect(() => {
    let stop: (() => void) | null = null;
    const stopWaiting = whenStyleReady(map, () => {
      stop = showTaxiRoutes(map);
    });
    return () => {
      stopWaiting();
      stop?.();
    };
  }, [map]);

  const isPlanning = useTaxiRouteStore((state) => state.clickModeEnabled);
  useEffect(() => (isPlanning ? attachRouteEditing(map) : undefined), [map, isPlanning]);
}
