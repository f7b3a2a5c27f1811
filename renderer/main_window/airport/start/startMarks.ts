import { isStyleReady } from '@app/map/layers/styleReady';
import type { StartPosition } from '@app/stores/startPosition';
import type { AirportData } from '@common/airports/airportData';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { RUNWAY_ENDS } from '../layers/runwayEnds';
import { GATES } from '../stands/gates';
import { startKind } from './startPlace';

/** A place on the map that can be picked. */
export interface PlaceFeature {
  source: string;
  id: number;
}

/** Null for a start that isn't at one of the airport's places. */
export function startFeature(
  start: StartPosition | null,
  airport: AirportData | null,
): PlaceFeature | null {
  if (!start || start.airport !== airport?.id) return null;
  switch (startKind(start)) {
    case 'stand':
      return { source: GATES, id: start.index };
    case 'helipad':
      return { source: GATES, id: airport.startupLocations.length + start.index };
    case 'runwayEnd':
      return { source: RUNWAY_ENDS, id: start.index };
    default:
      return null;
  }
}

/** Does nothing when the airport is no longer on the map. */
export function markPlace(
  map: MapLibreMap,
  feature: PlaceFeature,
  state: { selected: boolean } | { hover: boolean },
): void {
  if (isStyleReady(map) && map.getSource(feature.source)) map.setFeatureState(feature, state);
}
