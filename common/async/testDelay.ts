import type { Delay } from './timer';

/** Time that passes only when a test says so. */
export function createTestDelay() {
  const due = new Set<{ at: number; run: () => void }>();
  let now = 0;
  const delay: Delay = (run, ms) => {
    const timer = { at: now + ms, run };
    due.add(timer);
    return () => void due.delete(timer);
  };
  return {
    delay,
    /** Runs what falls due on the way, in the order of its time. */
    pass(ms: number): void {
      const end = now + ms;
      for (;;) {
        const [next] = [...due].filter(({ at }) => at <= end).sort((a, b) => a.at - b.at);
        if (!next) break;
        due.delete(next);
        now = next.at;
        next.run();
      }
      now = end;
    },
  };
}
