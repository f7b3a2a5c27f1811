import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import type { AirportFilters } from '@app/stores/airportFilters';
import { useMapStore } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { AIRPORT_LAYER_IDS, airportLayerFilter } from './airportLayerFilter';

/** Applies the airport filters to the map. */
export function useAirportFilters(): void {
  const map = useMap();
  const filters = useMapStore((state) => state.airportFilters);
  useEffect(() => whenStyleReady(map, () => filterAirports(map, filters)), [map, filters]);
}

/** Labels and hit boxes too, so that a hidden airport can't be clicked. */
function filterAirports(map: MapLibreMap, filters: AirportFilters): void {
  for (const id of AIRPORT_LAYER_IDS) {
    if (map.getLayer(id)) map.setFilter(id, airportLayerFilter(id, filters));
  }
}
