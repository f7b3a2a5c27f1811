import { createAirportActions } from '@app/airport/airportActions';
import { createStartActions } from '@app/airport/start/startActions';
import { createPlanActions } from '@app/planner/map/planActions';
import type { Position } from '@common/geo/position';
import type { FlyToOptions, Map as MapLibreMap } from 'maplibre-gl';
import { flyTo } from './flyTo';
import { offsetPastPanels } from './offsetPastPanels';
import { createStartPinActions } from './tools/startPinActions';

export type MapActions = ReturnType<typeof createMapActions>;

/** What the features do with the map when any part of the screen asks for it. */
export const createMapActions = (map: MapLibreMap) => ({
  flyTo: (place: Position, camera: FlyToOptions) =>
    flyTo(map, place, { offset: offsetPastPanels(map), ...camera }),
  ...createAirportActions(map),
  ...createStartActions(map),
  ...createStartPinActions(map),
  ...createPlanActions(map),
});
