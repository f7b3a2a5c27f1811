/*
 * Keeps the update status in a closure. A patch never alters the old record but puts a merged copy
 * in its place, then calls the listeners in the order they subscribed.
 */
import { PRODUCT_LINKS } from '@common/app/productLinks';
import type { UpdateStatus } from '@common/app/updates';

type Listener = (status: UpdateStatus, previous: UpdateStatus) => void;

/** Holds the one record that tells of updates, and tells its listeners of every change. */
export function createUpdateStatusStore({ managed }: { managed: boolean }) {
  const listeners: Listener[] = [];
  let status: UpdateStatus = {
    latestVersion: null,
    url: PRODUCT_LINKS.download,
    managed,
    install: 'idle',
    installVersion: null,
    error: null,
    betaAvailable: false,
    betaEnabled: false,
    latestBetaVersion: null,
  };

  return {
    get: () => status,

    patch(change: Partial<UpdateStatus>): void {
      const previous = status;
      const next = { ...previous, ...change };
      const fields = Object.keys(next) as (keyof UpdateStatus)[];
      // Setting `install` to `idle` while it is `idle` keeps the same object and calls nobody.
      if (fields.every((field) => next[field] === previous[field])) return;
      // Comes before the listeners, so that `get` already gives them the new status.
      status = next;
      for (const listener of listeners) listener(next, previous);
    },

    subscribe: (listener: Listener) => void listeners.push(listener),
  };
}
