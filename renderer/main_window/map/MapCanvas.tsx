/*
 * Puts the map's container on the page and shares the map with the children once there is one.
 */
import type { ReactNode } from 'react';
import { MapContext } from './MapContext';
import { useMapInstance } from './useMapInstance';

/** The map, and on it whatever needs one. */
export function MapCanvas({ children }: { children: ReactNode }) {
  const { containerRef, map } = useMapInstance();
  return (
    <>
      <div ref={containerRef} className="absolute inset-0" />
      {map && <MapContext value={map}>{children}</MapContext>}
    </>
  );
}
