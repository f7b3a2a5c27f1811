import { planDraft, usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { createUuid } from '@app/stores/createUuid';
import { isPageInUse } from '@app/stores/isPageInUse';
import { onRemoteReconnected } from '@app/stores/remoteConnectionState';
import { loadedPlan, useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { LoadedPlan, PlanDraft } from '@common/plan/sharedPlan';
import { useEffect } from 'react';
import { createSharedStateSync, type SharedStateAdapter } from './sharedStateSync';

/** Keeps the flight plan the same in this window and on every tablet. */
export function useSharedPlanSync(): void {
  useEffect(() => {
    const sync = createSharedStateSync({
      origin: createUuid(),
      map: mapPlanAdapter,
      draft: draftPlanAdapter,
      api: {
        get: flightPlanAPI.getShared,
        set: flightPlanAPI.setShared,
        onChanged: flightPlanAPI.onSharedChanged,
      },
      isInUse: isPageInUse,
      isAtRest: () => !usePlanBuilderStore.getState().isWorking,
    });
    void sync.start();
    const endReconnections = onRemoteReconnected(sync.resync);
    window.addEventListener('pagehide', sync.flush);
    return () => {
      window.removeEventListener('pagehide', sync.flush);
      endReconnections();
      sync.stop();
    };
  }, []);
}

const mapPlanAdapter: SharedStateAdapter<LoadedPlan> = {
  read: () => loadedPlan(useFlightPlanStore.getState()),
  apply: (plan) =>
    useFlightPlanStore.setState({ ...plan, isEnriching: false, selectedWaypointIndex: null }),
  subscribe: useFlightPlanStore.subscribe,
};

const draftPlanAdapter: SharedStateAdapter<PlanDraft> = {
  read: () => planDraft(usePlanBuilderStore.getState()),
  apply: (draft) => usePlanBuilderStore.getState().followDraft(draft),
  subscribe: usePlanBuilderStore.subscribe,
};
