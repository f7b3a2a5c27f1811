/*
 * Offers a map together with the actions made for it to everything below in the tree.
 */
import type { Map as MapLibreMap } from 'maplibre-gl';
import { type ReactNode, useMemo } from 'react';
import { MapContext } from './MapContext';
import { createMapActions } from './mapActions';

interface MapProviderProps {
  map: MapLibreMap;
  children: ReactNode;
}

export function MapProvider({ map, children }: MapProviderProps) {
  // Memoized by map: a new object in every render would make all consumers of the context render
  // again.
  const access = useMemo(() => ({ map, actions: createMapActions(map) }), [map]);
  return <MapContext value={access}>{children}</MapContext>;
}
