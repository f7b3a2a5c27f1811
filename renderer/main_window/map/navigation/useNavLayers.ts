import { useMap } from '@app/map/MapContext';
import { useEffect } from 'react';
import { attachNavClickHandler } from './attachNavClickHandler';
import { ilsLayer } from './ilsLayer';

/** Draws the navaids, ILS beams and airspaces around the selected airport. */
export function useNavLayers(): void {
  const map = useMap();
  useEffect(() => {
    attachNavClickHandler(map);
    ilsLayer.attach(map);
    return () => ilsLayer.detach();
  }, [map]);
}
