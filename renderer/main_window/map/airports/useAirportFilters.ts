import type { AirportFilters } from '@app/map/airportFilters';
import { whenStyleReady } from '@app/map/layers/styleReady';
import type { MapRef } from '@app/map/mapRef';
import { useMapStore } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { AIRPORT_LAYER_IDS, airportLayerFilter } from './airportLayerFilter';

interface AirportFiltersInput {
  mapRef: MapRef;
}

/** Applies the airport filters to the map. */
export function useAirportFilters({ mapRef }: AirportFiltersInput): void {
  const filters = useMapStore((state) => state.airportFilters);
  useEffect(() => {
    const map = mapRef.current;
    return map ? whenStyleReady(map, () => filterAirports(map, filters)) : undefined;
  }, [mapRef, filters]);
}

/** Labels and hit boxes too, so that a hidden airport can't be clicked. */
function filterAirports(map: MapLibreMap, filters: AirportFilters): void {
  for (const id of AIRPORT_LAYER_IDS) {
    if (map.getLayer(id)) map.setFilter(id, airportLayerFilter(id, filters));
  }
}
