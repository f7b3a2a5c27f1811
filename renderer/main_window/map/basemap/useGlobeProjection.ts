import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useEffect } from 'react';
import { setupGlobeProjection } from './globeProjection';

/** Shows the earth as a globe from afar. */
export function useGlobeProjection(): void {
  const map = useMap();
  useEffect(() => whenStyleReady(map, () => setupGlobeProjection(map)), [map]);
}
