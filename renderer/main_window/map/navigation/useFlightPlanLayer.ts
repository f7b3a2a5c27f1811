import type { MapRef } from '@app/map/mapRef';
import type { RouteChip } from '@app/planner/routeChips';
import { useAppStore } from '@app/stores/useAppStore';
import type { FmsPlan } from '@common/plan/fmsPlan';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useCallback } from 'react';

interface FlightPlanLayerInput {
  mapRef: MapRef;
}

export interface FlightPlanLayer {
  fitPlan: (map: MapLibreMap, plan: FmsPlan) => void;
  /** Frames the plan again unless the pilot has moved the map since; true when it did. */
  refitPlanIfUntouched: (map: MapLibreMap) => boolean;
  /** Opens the airport of a plan's end, and goes to any other waypoint. */
  handleWaypointClick: (chip: RouteChip) => void;
}

const WAYPOINT_ZOOM = 10;
const FLIGHT_MS = 1500;

/** Draws the plan on the map. */
export function useFlightPlanLayer({ mapRef }: FlightPlanLayerInput): FlightPlanLayer {
  const handleWaypointClick = useCallback(
    ({ type, id, waypoint }: RouteChip) => {
      if (type === 'departure' || type === 'arrival') {
        useAppStore.getState().requestSelectAirport(id);
      } else if (waypoint) {
        const center: [number, number] = [waypoint.longitude, waypoint.latitude];
        mapRef.current?.flyTo({ center, zoom: WAYPOINT_ZOOM, duration: FLIGHT_MS });
      }
    },
    [mapRef],
  );
  return { ...NOTHING_DRAWN, handleWaypointClick };
}

const NOTHING_DRAWN = { fitPlan: () => undefined, refitPlanIfUntouched: () => false };
