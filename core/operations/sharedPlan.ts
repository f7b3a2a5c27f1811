/*
 * Keeps the latest plan in memory and broadcasts each accepted one with a new number. The last
 * plan to arrive replaces the one before as a whole, without merging. Before the first, the answer
 * is null.
 */
import { isPlainObject } from '@common/collections/isPlainObject';
import type { SharedPlanSnapshot } from '@common/plan/sharedPlan';
import type { Registrar } from '@core/bridge/registry';

/** Passes the plan on between windows and remote clients, which all edit the same one. */
export function registerSharedPlanRelay({ handle, on, broadcast }: Registrar): void {
  let latest: SharedPlanSnapshot | null = null;
  let revision = 0;

  handle('plan:get', () => latest);
  on('plan:set', (_context, snapshot) => {
    if (!isSharedPlan(snapshot)) return;
    revision += 1;
    // The revision comes after the spread so that it overrides the sender's. The plan is stored
    // before the broadcast, so anyone who then asks gets the new one.
    latest = { ...snapshot, revision };
    broadcast('plan:changed', latest);
  });
}

/**
 * Checks only the outer shape; the entries of the route are not looked into.
 */
function isSharedPlan(value: unknown): value is SharedPlanSnapshot {
  if (!isPlainObject(value)) return false;
  const { origin, map, draft } = value;
  return (
    typeof origin === 'string' &&
    origin !== '' &&
    isPlainObject(map) &&
    Array.isArray(map.route) &&
    typeof map.showFlightPlanBar === 'boolean' &&
    isPlainObject(draft) &&
    typeof draft.routeText === 'string'
  );
}
