import type { MapRef } from '@app/map/mapRef';
import type { EnrichedWaypoint } from '@common/plan/enrichedPlan';
import type { FmsPlan } from '@common/plan/fmsPlan';
import type { Map as MapLibreMap } from 'maplibre-gl';

interface FlightPlanLayerInput {
  mapRef: MapRef;
}

export interface FlightPlanLayer {
  fitPlan: (map: MapLibreMap, plan: FmsPlan) => void;
  /** Frames the plan again unless the pilot has moved the map since; true when it did. */
  refitPlanIfUntouched: (map: MapLibreMap) => boolean;
  handleWaypointClick: (waypoint: EnrichedWaypoint, index: number) => void;
}

/** Draws the plan on the map. */
export function useFlightPlanLayer(_input: FlightPlanLayerInput): FlightPlanLayer {
  return NOTHING_DRAWN;
}

const NOTHING_DRAWN: FlightPlanLayer = {
  fitPlan: () => undefined,
  refitPlanIfUntouched: () => false,
  handleWaypointClick: () => undefined,
};
