import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { isBuilderPlanOnMap, usePlanBuilderStore } from '../usePlanBuilderStore';
import { planCruiseAltitudeFt } from './verticalProfile';

/**
 * The cruise altitude of the plan on the map, in feet. The pilot's own comes first: a short plan may
 * have no waypoint that is flown at it, and a procedure one that lies above it.
 */
export function useMapCruiseFt(): number | null {
  const plan = useFlightPlanStore((state) => state.fmsData);
  const storedFt = useFlightPlanStore((state) => state.cruiseAltitude);
  const plannedFt = usePlanBuilderStore((state) =>
    isBuilderPlanOnMap(state) ? state.cruiseAltitudeFt : null,
  );
  return plan && planCruiseAltitudeFt(plan, plannedFt ?? storedFt);
}
