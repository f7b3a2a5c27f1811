/*
 * Polls a condition every 100 ms until it holds or the time limit has passed, and reports which it
 * was.
 */
import { sleep } from '@common/async/withTimeout';

const CHECK_EVERY_MS = 100;

/** Whether the condition came true in time. */
export async function waitUntil(condition: () => boolean, limitMs: number): Promise<boolean> {
  // The condition is tested before the deadline, so it gets one test even with a limit of 0.
  const deadline = performance.now() + limitMs;
  while (!condition()) {
    if (performance.now() > deadline) return false;
    await sleep(CHECK_EVERY_MS);
  }
  return true;
}
