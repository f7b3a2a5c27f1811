import { applyAirportLabelColors } from '@app/map/airports/airportLayers';
import { whenStyleReady } from '@app/map/layers/styleReady';
import type { MapRef } from '@app/map/mapRef';
import { useEffect } from 'react';
import { baseStyleKind } from './baseStyleKind';
import { showBaseMap } from './showBaseMap';

interface MapStyleSwitchInput {
  mapRef: MapRef;
  mapStyleUrl: string;
}

/** Lays the chosen base map under the program's own layers, which are there before it. */
export function useMapStyleSwitch({ mapRef, mapStyleUrl }: MapStyleSwitchInput): void {
  useEffect(() => {
    const map = mapRef.current;
    if (!map) return;
    const restyle = () => applyAirportLabelColors(map, baseStyleKind(mapStyleUrl));
    map.on('style.load', restyle);
    const switching = new AbortController();
    const show = () => void showBaseMap(map, mapStyleUrl, switching.signal);
    const stopWaiting = whenStyleReady(map, show);
    return () => {
      stopWaiting();
      switching.abort();
      map.off('style.load', restyle);
    };
  }, [mapRef, mapStyleUrl]);
}
