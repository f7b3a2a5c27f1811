import { sleep } from '@common/async/withTimeout';
import { errorCodeOf } from '@common/text/errors';

/**
 * Windows lets nobody replace, rename or remove what another program has open, and virus scanners open
 * each file that has changed. What is refused for longer than this is truly in use, or not ours to change.
 */
const WAITS_MS = [10, 20, 40, 80, 160, 320];

const isRefused = (error: unknown) => /^(EPERM|EACCES|EBUSY)$/.test(errorCodeOf(error) ?? '');

/** Makes a change to files, also where another program is just looking into one of them. */
export async function whenReleased<Value>(
  change: () => Promise<Value>,
  platform: NodeJS.Platform = process.platform,
): Promise<Value> {
  for (const waitMs of platform === 'win32' ? WAITS_MS : []) {
    try {
      return await change();
    } catch (error) {
      if (!isRefused(error)) throw error;
    }
    await sleep(waitMs);
  }
  return change();
}

/** Keeps everybody waiting meanwhile: for small files that are seldom written. */
export function whenReleasedSync<Value>(
  change: () => Value,
  platform: NodeJS.Platform = process.platform,
): Value {
  for (const waitMs of platform === 'win32' ? WAITS_MS : []) {
    try {
      return change();
    } catch (error) {
      if (!isRefused(error)) throw error;
    }
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, waitMs);
  }
  return change();
}
