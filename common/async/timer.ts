/** Runs something once after a time. What it answers calls that off. */
export type Delay = (run: () => void, ms: number) => () => void;

export const delay: Delay = (run, ms) => {
  const timer = setTimeout(run, ms);
  return () => clearTimeout(timer);
};

/** A timer that is due at most once at a time: starting it while it runs changes nothing. */
export function createTimer(startDelay: Delay, run: () => void) {
  let cancel: (() => void) | null = null;
  return {
    isRunning: () => cancel !== null,
    start(ms: number): void {
      cancel ??= startDelay(() => {
        cancel = null;
        run();
      }, ms);
    },
    stop(): void {
      cancel?.();
      cancel = null;
    },
  };
}

/**
 * Runs when asked to, at most once in each span of time. The first run comes at once: a delay would
 * swallow every second one of requests that come at about the pace that is allowed.
 */
export function createThrottle(startDelay: Delay, spanMs: number, run: () => void) {
  let isDue = false;
  const span = createTimer(startDelay, () => {
    if (isDue) runNow();
  });

  function runNow(): void {
    isDue = false;
    span.start(spanMs);
    run();
  }

  return {
    request(): void {
      if (span.isRunning()) isDue = true;
      else runNow();
    },
    stop(): void {
      isDue = false;
      span.stop();
    },
  };
}
