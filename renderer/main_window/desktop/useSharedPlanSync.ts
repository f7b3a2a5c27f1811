/*
 * Joins the flight plan store and the plan builder store to `createSharedStateSync`, which
 * exchanges them with the back end through `flightPlanAPI`. Two adapters at the end translate
 * between each store and the shared form. The sync starts on mount, reads the plan again after a
 * reconnection and stops on unmount. An origin kept in `sessionStorage` lets a reloaded page
 * recognise what it sent before.
 */
import { planDraft, usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { createUuid } from '@app/stores/createUuid';
import { isPageInUse } from '@app/stores/isPageInUse';
import { onRemoteReconnected } from '@app/stores/remoteConnectionState';
import { loadedPlan, useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { LoadedPlan, PlanDraft } from '@common/plan/sharedPlan';
import { useEffect } from 'react';
import { createSharedStateSync, type SharedStateAdapter } from './sharedStateSync';

/** A page leaves its origin here only as it ends, so that a copy of its tab has another. */
const FORMER_ORIGIN = 'plan-origin';

/** Keeps the flight plan the same in this window and on every tablet. */
export function useSharedPlanSync(): void {
  useEffect(() => {
    const origin = createUuid();
    const formerOrigin = sessionStorage.getItem(FORMER_ORIGIN);
    // Read first, then removed: while the page lives there is nothing for a copied tab to inherit.
    sessionStorage.removeItem(FORMER_ORIGIN);
    const sync = createSharedStateSync({
      origin,
      formerOrigin,
      map: mapPlanAdapter,
      draft: draftPlanAdapter,
      api: {
        get: flightPlanAPI.getShared,
        set: flightPlanAPI.setShared,
        onChanged: flightPlanAPI.onSharedChanged,
      },
      isInUse: isPageInUse,
      isAtRest: () => !usePlanBuilderStore.getState().isWorking,
      edits: () => usePlanBuilderStore.getState().edits,
    });
    // Not awaited, so the reconnection and `pagehide` listeners are in place while the first plan
    // is still being fetched.
    void sync.start();
    const endReconnections = onRemoteReconnected(sync.resync);
    // `flush` sends a change that is still waiting out the debounce, under the same origin that is
    // stored here for the next page.
    const leave = () => {
      sessionStorage.setItem(FORMER_ORIGIN, origin);
      sync.flush();
    };
    window.addEventListener('pagehide', leave);
    return () => {
      window.removeEventListener('pagehide', leave);
      endReconnections();
      sync.stop();
    };
  }, []);
}

/**
 * Applying a plan also drops the selected waypoint, whose index belonged to the old list, and ends
 * the enriching state.
 */
const mapPlanAdapter: SharedStateAdapter<LoadedPlan> = {
  read: () => loadedPlan(useFlightPlanStore.getState()),
  apply: (plan) =>
    useFlightPlanStore.setState({ ...plan, isEnriching: false, selectedWaypointIndex: null }),
  subscribe: useFlightPlanStore.subscribe,
};

/**
 * A draft from elsewhere goes in through `followDraft` and not through `setState`, so the builder
 * store itself decides how to take it over.
 */
const draftPlanAdapter: SharedStateAdapter<PlanDraft> = {
  read: () => planDraft(usePlanBuilderStore.getState()),
  apply: (draft) => usePlanBuilderStore.getState().followDraft(draft),
  subscribe: usePlanBuilderStore.subscribe,
};
