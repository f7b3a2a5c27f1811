import { useMap } from '@app/map/MapContext';
import { useEffect } from 'react';
import { useAirportActions } from '../airportActions';
import { attachAirportHover } from './airportHover';

/** Names the airport under the pointer, and opens or closes it with a click. */
export function useAirportHover(): void {
  const map = useMap();
  const { toggleAirport } = useAirportActions();
  useEffect(() => attachAirportHover(map, toggleAirport), [map, toggleAirport]);
}
