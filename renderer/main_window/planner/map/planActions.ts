import { flyTo } from '@app/map/flyTo';
import { frameBounds } from '@app/map/frameBounds';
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
  /** Frames the plan again unless the pilot has moved the map since; true when it did. */
  reframePlanIfUntouched: () => boolean;
  /** Opens the airport of a plan's end, and goes to any other waypoint. */
  showWaypoint: (chip: RouteChip) => void;
}

const WAYPOINT_ZOOM = 10;

const planActions = oncePerObject(createPlanActions);
export const usePlanActions = (): PlanActions => planActions(useMap());

function createPlanActions(map: MapLibreMap): PlanActions {
  /** Where the map came to rest when it last framed a plan. */
  let framedView: View | null = null;

  function framePlan(): void {
    const plan = useFlightPlanStore.getState().fmsData;
    const bounds = plan && planBounds(plan);
    if (!bounds) return;
    // The next move that ends is then this one.
    map.stop();
    void map.once('moveend', () => {
      framedView = viewOf(map);
    });
    frameBounds(map, bounds);
  }

  return {
    framePlan,
    reframePlanIfUntouched() {
      const hasPlan = useFlightPlanStore.getState().fmsData !== null;
      if (!hasPlan || !framedView || !isSameView(framedView, viewOf(map))) return false;
      framePlan();
      return true;
    },
    showWaypoint({ type, id, waypoint }) {
      if (type === 'departure' || type === 'arrival') {
        useAppStore.getState().requestSelectAirport(id);
      } else if (waypoint) flyTo(map, waypoint, { zoom: WAYPOINT_ZOOM });
    },
  };
}

type View = ReturnType<typeof viewOf>;

const viewOf = (map: MapLibreMap) => ({
  center: map.getCenter(),
  zoom: map.getZoom(),
  bearing: map.getBearing(),
  pitch: map.getPitch(),
});

const MAX_SHIFT_M = 500;
const MAX_DIFFERENCE = 0.01;

/** A change of the map's padding alone leaves all of these as they are. */
const isSameView = (one: View, other: View): boolean =>
  one.center.distanceTo(other.center) < MAX_SHIFT_M &&
  (['zoom', 'bearing', 'pitch'] as const).every(
    (part) => Math.abs(one[part] - other[part]) < MAX_DIFFERENCE,
  );
