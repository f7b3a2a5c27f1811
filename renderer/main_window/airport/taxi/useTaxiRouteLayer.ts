import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useEffect } from 'react';
import { attachRouteEditing } from './planning/attachRouteEditing';
import { showTaxiRoutes } from './showTaxiRoutes';
import { buildTaxiGraph } from './taxiGraph';
import { useTaxiModeActive, useTaxiRouteStore } from './useTaxiRouteStore';

/** Draws taxi routes, and lets the pilot plan them on the map. */
export function useTaxiRouteLayer(): void {
  const map = useMap();

  const network = useAppStore((state) => state.selectedAirportData?.taxiNetwork);
  useEffect(() => {
    const hasWays = network && network.nodes.length > 0 && network.edges.length > 0;
    useTaxiRouteStore.getState().setGraph(hasWays ? buildTaxiGraph(network) : null);
  }, [network]);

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

  const isPlanning = useTaxiModeActive();
  useEffect(() => (isPlanning ? attachRouteEditing(map) : undefined), [map, isPlanning]);
}
