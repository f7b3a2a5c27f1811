/*
 * Provides the plan's two ways to move the map: framing the whole route and going to a single
 * waypoint. The actions belong to a map, not to a plan, so the same ones serve when the plan
 * changes.
 */
import { flyTo } from '@app/map/flyTo';
import { frameBounds } from '@app/map/frameBounds';
import { keepFramed } from '@app/map/keepFramed';
import { useMap } from '@app/map/MapContext';
import type { RouteChip } from '@app/planner/routeChips';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { oncePerObject } from '@common/collections/oncePerObject';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { planBounds } from './planBounds';

export interface PlanActions {
  /** Moves the map so that the whole plan shows. */
  framePlan: () => void;
  /** Opens the airport of a plan's end, and goes to any other waypoint. */
  showWaypoint: (chip: RouteChip) => void;
}

const WAYPOINT_ZOOM = 10;

const planActions = oncePerObject(createPlanActions);
export const usePlanActions = (): PlanActions => planActions(useMap());

function createPlanActions(map: MapLibreMap): PlanActions {
  return {
    framePlan() {
      keepFramed(map, () => {
        // Read inside the callback, so that framing again takes the plan of that moment.
        const plan = useFlightPlanStore.getState().fmsData;
        const bounds = plan && planBounds(plan);
        if (bounds) frameBounds(map, bounds);
        return bounds !== null;
      });
    },
    // The ends of a plan go by their id and need no waypoint; another chip without one does
    // nothing.
    showWaypoint({ type, id, waypoint }) {
      if (type === 'departure' || type === 'arrival') {
        useAppStore.getState().requestSelectAirport(id);
      } else if (waypoint) flyTo(map, waypoint, { zoom: WAYPOINT_ZOOM });
    },
  };
}
