import type { SharedPlanSnapshot } from '@common/plan/sharedPlan';
import { sharedPlanSchema } from '@common/plan/sharedPlanSchema';
import type { Registrar } from '@core/bridge/registry';
import { z } from 'zod';

/**
 * Passes the plan on between windows and remote clients, which all edit the same one. It is looked
 * at in full, since it takes the place of everybody's plan.
 */
export function registerSharedPlanRelay({ handle, on, broadcast }: Registrar): void {
  let latest: SharedPlanSnapshot | null = null;
  let revision = 0;

  handle('plan:get', () => latest);
  on('plan:set', z.tuple([sharedPlanSchema]), ([snapshot]) => {
    revision += 1;
    latest = { ...snapshot, revision };
    broadcast('plan:changed', latest);
  });
}
