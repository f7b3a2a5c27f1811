import type { Map as MapLibreMap } from 'maplibre-gl';
import { createContext, useContext } from 'react';
import type { MapActions } from './mapActions';

interface MapAccess {
  map: MapLibreMap;
  actions: MapActions;
}

export const MapContext = createContext<MapAccess | null>(null);

/** The window's one map, for everything that stands on the main screen. */
export const useMap = (): MapLibreMap => useMapAccess().map;

/** What any part of the main screen may have the map do. */
export const useMapActions = (): MapActions => useMapAccess().actions;

function useMapAccess(): MapAccess {
  const access = useContext(MapContext);
  if (!access) throw new Error('There is no map outside the main screen');
  return access;
}
