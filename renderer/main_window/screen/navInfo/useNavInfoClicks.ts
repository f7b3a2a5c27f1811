import { useMap } from '@app/map/MapContext';
import { useEffect } from 'react';
import { attachNavClickHandler } from './attachNavClickHandler';

/** Opens the card of what is clicked of the navigation layers and the plan. */
export function useNavInfoClicks(): void {
  const map = useMap();
  useEffect(() => attachNavClickHandler(map), [map]);
}
