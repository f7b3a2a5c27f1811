import { flyTo } from '@app/map/flyTo';
import type { RouteChip } from '@app/planner/routeChips';
import { useAppStore } from '@app/stores/useAppStore';
import type { Map as MapLibreMap } from 'maplibre-gl';

interface PlanActions {
  /** Moves the map so that the whole plan shows. */
  framePlan: () => void;
  /** Frames the plan again unless the pilot has moved the map since; true when it did. */
  reframePlanIfUntouched: () => boolean;
  /** Opens the airport of a plan's end, and goes to any other waypoint. */
  showWaypoint: (chip: RouteChip) => void;
}

const WAYPOINT_ZOOM = 10;

export const createPlanActions = (map: MapLibreMap): PlanActions => ({
  // Nothing is drawn yet that could be framed.
  framePlan: () => undefined,
  reframePlanIfUntouched: () => false,
  showWaypoint: ({ type, id, waypoint }) => {
    if (type === 'departure' || type === 'arrival') useAppStore.getState().requestSelectAirport(id);
    else if (waypoint) flyTo(map, waypoint, { zoom: WAYPOINT_ZOOM });
  },
});
