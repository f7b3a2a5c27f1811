import { useMap } from '@app/map/MapContext';
import type { MapLibreEvent } from 'maplibre-gl';
import { useEffect } from 'react';

/** Comes with a move that turns the map to suit a place at an airport. */
export const TURNS_TO_PLACE = { turnsToPlace: true };

/** Further out, the map shows more than the airport. */
const AIRPORT_ZOOM = 12;

/** Turns the map back to north when the zoom leaves the place it was turned for, and the pilot hasn't turned it. */
export function useTurnBackToNorth(): void {
  const map = useMap();
  useEffect(() => {
    let isTurned = false;
    const follow = (event: MapLibreEvent & Partial<typeof TURNS_TO_PLACE>) => {
      if (event.turnsToPlace) isTurned = true;
      else if (event.originalEvent) isTurned = false;
    };
    const turnBack = () => {
      if (!isTurned || map.getZoom() >= AIRPORT_ZOOM) return;
      // Zooming on interrupts the turn, which then goes on after it.
      if (map.getBearing() === 0) isTurned = false;
      else map.rotateTo(0);
    };
    map.on('rotatestart', follow);
    map.on('moveend', turnBack);
    return () => {
      map.off('rotatestart', follow);
      map.off('moveend', turnBack);
    };
  }, [map]);
}
