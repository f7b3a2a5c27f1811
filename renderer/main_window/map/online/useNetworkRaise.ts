import type { MapRef } from '@app/map/mapRef';
import { useEffect } from 'react';
import type { OnlineNetwork } from './onlineRecords';
import { raiseNetworkLayers } from './raiseNetworkLayers';

interface NetworkRaiseInput {
  mapRef: MapRef;
  network: OnlineNetwork | null;
}

/** Keeps the layers of the online network on top whenever the map's style changes. */
export function useNetworkRaise({ mapRef, network }: NetworkRaiseInput): void {
  useEffect(() => {
    const map = mapRef.current;
    if (!map || !network) return;
    const raise = () => raiseNetworkLayers(map);
    map.on('styledata', raise);
    return () => {
      map.off('styledata', raise);
    };
  }, [mapRef, network]);
}
