import { toError } from '../text/errors';

export type TimerHost = Pick<typeof globalThis, 'setTimeout' | 'clearTimeout'>;

export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, ms));
}

/** Settles like the awaited result, or fails after the time given. The work itself goes on. */
export function withTimeout<T>(
  awaited: Promise<T>,
  ms: number,
  label: string,
  timers: TimerHost = globalThis,
): Promise<T> {
  return new Promise<T>((resolve, reject) => {
    const timer = timers.setTimeout(
      () => reject(new Error(`${label} did not answer within ${ms} ms`)),
      ms,
    );
    awaited
      .then(resolve, (reason: unknown) => reject(toError(reason)))
      .finally(() => timers.clearTimeout(timer));
  });
}
