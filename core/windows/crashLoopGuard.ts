const LOOP_WINDOW_MS = 60_000;

/** Tells a single crash from a page that crashes again and again. */
export function createCrashLoopGuard(now: () => number = Date.now) {
  let lastCrashAt: number | null = null;
  return {
    next(): 'reload' | 'ask' {
      const crashedAt = now();
      const isLoop = lastCrashAt !== null && crashedAt - lastCrashAt < LOOP_WINDOW_MS;
      lastCrashAt = crashedAt;
      return isLoop ? 'ask' : 'reload';
    },
  };
}
