import { msSince } from '@common/async/msSince';
import type { SharedPlanSnapshot } from '@common/plan/sharedPlan';
import { sharedPlanSchema } from '@common/plan/sharedPlanSchema';
import type { Registrar } from '@core/bridge/registry';
import { z } from 'zod';

/**
 * Passes the plan on between windows and remote clients, which all edit the same one. It is looked
 * at in full, since it takes the place of everybody's plan. One that was made without a connection,
 * or while the network stalled, comes late, and leaves alone what somebody has planned since.
 */
export function registerSharedPlanRelay({ handle, on, broadcast }: Registrar): void {
  let latest: SharedPlanSnapshot | null = null;
  let madeAt = 0;
  let revision = 0;

  const isOutdated = (snapshot: SharedPlanSnapshot, ageMs: number, now: number) => {
    // A connection that its page has given up can deliver an earlier plan after a later one.
    if (latest?.origin === snapshot.origin) return (snapshot.count ?? 0) < (latest.count ?? 0);
    // Its page has yet to hear of the latest, and sends it again then, by its age alone. Tablets can have
    // a number from an earlier run.
    const isNumbered = snapshot.revision > 0 && snapshot.revision <= revision;
    if (isNumbered) return snapshot.revision < revision;
    return ageMs > msSince(madeAt, now);
  };

  handle('plan:get', () => latest);
  on('plan:set', z.tuple([sharedPlanSchema, z.number().optional()]), ([snapshot, ageMs = 0]) => {
    const now = Date.now();
    if (isOutdated(snapshot, ageMs, now)) return;
    // The first is what a page has kept from the last run.
    madeAt = latest ? now - ageMs : 0;
    revision += 1;
    latest = { ...snapshot, revision };
    broadcast('plan:changed', latest);
  });
}
