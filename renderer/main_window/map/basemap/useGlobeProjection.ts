import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useEffect } from 'react';
import { setupGlobeProjection } from './globeProjection';

/** Shows the earth as a globe from afar, and its mountains from near by. */
export function useGlobeProjection(): void {
  const map = useMap();
  useEffect(() => {
    let stop: (() => void) | undefined;
    const stopWaiting = whenStyleReady(map, () => {
      stop = setupGlobeProjection(map);
    });
    return () => {
      stopWaiting();
      stop?.();
    };
  }, [map]);
}
