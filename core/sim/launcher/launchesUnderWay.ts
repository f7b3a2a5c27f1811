/*
 * Keeps an abort controller for each launch that is followed, grouped by the sender's id, so that
 * giving up aborts all launches of that sender and nobody else's.
 */
import type { CallSender } from '@core/bridge/registry';

type SenderId = CallSender['id'];

export type LaunchesUnderWay = ReturnType<typeof createLaunchesUnderWay>;

/** The launches that are not over yet. Whoever began one can give it up. */
export function createLaunchesUnderWay() {
  const launches = new Map<SenderId, Set<AbortController>>();
  return {
    async follow<Result>(
      { id }: CallSender,
      launch: (signal: AbortSignal) => Promise<Result>,
    ): Promise<Result> {
      const own = launches.get(id) ?? new Set();
      const givingUp = new AbortController();
      launches.set(id, own.add(givingUp));
      try {
        return await launch(givingUp.signal);
      } finally {
        own.delete(givingUp);
        // Giving up only aborts; entries are removed here, once the launch settles, and no empty
        // set stays behind.
        if (own.size === 0) launches.delete(id);
      }
    },
    giveUp({ id }: CallSender): void {
      for (const givingUp of launches.get(id) ?? []) givingUp.abort();
    },
  };
}
