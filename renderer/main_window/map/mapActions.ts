import { oncePerObject } from '@common/collections/oncePerObject';
import type { Position } from '@common/geo/position';
import type { FlyToOptions, Map as MapLibreMap } from 'maplibre-gl';
import { flyTo } from './flyTo';
import { useMap } from './MapContext';
import { offsetPastPanels } from './offsetPastPanels';
import { createStartPinActions } from './tools/startPinActions';

type MapActions = ReturnType<typeof createMapActions>;

const mapActions = oncePerObject(createMapActions);

/** What any part of the main screen may have the map do. Features add hooks like this of their own. */
export const useMapActions = (): MapActions => mapActions(useMap());

function createMapActions(map: MapLibreMap) {
  return {
    flyTo: (place: Position, camera: FlyToOptions) =>
      flyTo(map, place, { offset: offsetPastPanels(map), ...camera }),
    ...createStartPinActions(map),
  };
}
