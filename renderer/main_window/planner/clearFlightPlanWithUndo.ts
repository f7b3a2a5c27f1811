/*
 * Clears the plan and returns a closure that restores it with its selected waypoint and procedure.
 * These are read before clearing, as the closure has just those snapshots to go by.
 */
import { useAppStore } from '@app/stores/useAppStore';
import { loadedPlan, useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { isBuilderPlanOnMap, usePlanBuilderStore } from './usePlanBuilderStore';

/** Takes the plan off the map. Answers how to bring it back. */
export function clearFlightPlanWithUndo(): () => void {
  const before = useFlightPlanStore.getState();
  const { selectedProcedure } = useAppStore.getState();
  const builder = usePlanBuilderStore.getState();
  // Asked before clearing, while the map still holds the plan.
  if (isBuilderPlanOnMap(builder)) builder.rememberPlan();
  before.clearFlightPlan();
  builder.chooseMap();
  return () => {
    builder.chooseMap();
    const { selectedWaypointIndex } = before;
    useFlightPlanStore.setState({ ...loadedPlan(before), selectedWaypointIndex });
    useAppStore.getState().selectProcedure(selectedProcedure);
  };
}
