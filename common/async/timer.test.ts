/*
 * Drives a throttle with a clock moved by hand, using requests that swing slightly around the
 * allowed pace.
 */
import { expect, test } from 'vitest';
import { createTestDelay } from './testDelay';
import { createThrottle } from './timer';

test('a throttle keeps up with requests that come at about its own pace', () => {
  const { delay, pass } = createTestDelay();
  const runs: number[] = [];
  let now = 0;
  const throttle = createThrottle(delay, 100, () => runs.push(now));
  for (let count = 0; count < 100; count++) {
    // Gives 0, 103, 200, 303 and so on. The request at 200 comes 97 ms after the run at 103, so it
    // is held until the span ends and runs at 203.
    const next = 100 * count + (count % 2 ? 3 : 0);
    while (now < next) {
      // Counted up before pass(), so a run that falls due inside it records the right time.
      now++;
      pass(1);
    }
    throttle.request();
  }
  expect(runs.length).toBeGreaterThan(95);
  const spans = runs.slice(1).map((at, index) => at - (runs[index] ?? 0));
  expect(Math.min(...spans)).toBeGreaterThanOrEqual(100);
  // A swallowed request would leave a gap of about 200 ms.
  expect(Math.max(...spans)).toBeLessThan(110);
});
