/*
 * Runs `shareAnswer` on a clock set by hand and a queue of answers, so that what is heard tells
 * how often the service was asked.
 */
import type { Fetched } from '@common/feeds/fetched';
import { expect, test } from 'vitest';
import { shareAnswer } from './shareAnswer';

test('all who ask within ten seconds get one answer, unless it is a failure or the clock is set back', async () => {
  const answers: Fetched[] = [
    { data: null, error: 'Timeout' },
    { data: 'one', error: null },
    { data: 'two', error: null },
    { data: 'three', error: null },
  ];
  let now = 0;
  const ask = shareAnswer(
    async () => answers.shift() ?? { data: null, error: 'asked' },
    () => now,
  );
  const heard: unknown[] = [];
  // The failure at 0 isn't kept, so 1 asks again. At 10,000 that answer is 9,999 ms old and still
  // good; at 10,001 it is 10,000 ms old and replaced. The last step goes back before 10,001, which
  // also asks anew.
  for (const at of [0, 1, 9_000, 10_000, 10_001, 20_000, 10_000]) {
    now = at;
    const [first, second] = await Promise.all([ask(), ask()]);
    // Both ask before the answer is there and get the same object, even when it is a failure.
    expect(second).toBe(first);
    heard.push(first.data ?? first.error);
  }
  expect(heard).toEqual(['Timeout', 'one', 'one', 'one', 'two', 'two', 'three']);
});
