/*
 * Pins down what scrubbing takes out of texts and crash events, and what it must leave. Both event
 * tests build one event twice, with real values and with placeholders, so `toEqual` also proves
 * that the other fields come through unchanged.
 */
import { expect, test } from 'vitest';
import { scrubCrashEvent, scrubUserPaths } from './scrubUserPaths';

// An escaped blank does not end a name, so `ann%20lee` goes whole. `/srv/home/ann` stays because
// its `/home/` follows a letter, and `/HOME/ann` because the pattern minds case.
test.each([
  ['/home/ann/X-Plane 12/Log.txt', '/home/<user>/X-Plane 12/Log.txt'],
  ["open '/Users/ann/a' (/Users/ann/b)", "open '/Users/<user>/a' (/Users/<user>/b)"],
  ['path=C:\\Users\\Ann Lee\\X-Plane', 'path=C:\\Users\\<user> Lee\\X-Plane'],
  ["{ path: 'D:\\\\Users\\\\ann\\\\x' }", "{ path: 'D:\\\\Users\\\\<user>\\\\x' }"],
  ['at file:///home/ann/app/main.js:3', 'at file:///home/<user>/app/main.js:3'],
  ['at file:///C:/Users/ann%20lee/main.js', 'at file:///C:/Users/<user>/main.js'],
  ['first line\n/home/ann', 'first line\n/home/<user>'],
  ['/srv/home/ann and /HOME/ann', '/srv/home/ann and /HOME/ann'],
])('%s', (text, scrubbed) => {
  expect(scrubUserPaths(text)).toBe(scrubbed);
});

test('a crash event loses the name wherever a path turns up, and nothing else', () => {
  const event = (user: string) => ({
    event_id: '1',
    message: `/home/${user}/a`,
    exception: { values: [{ value: `/home/${user}/b`, lineno: 4 }] },
    breadcrumbs: [{ message: `/home/${user}/c`, timestamp: 5 }],
    extra: { msg: `Not read: /home/${user}/d` },
  });
  expect(scrubCrashEvent(event('ann'))).toEqual(event('<user>'));
});

// Thirty-two hex digits count as a key only behind `token=`, so the `trace_id` of the same length
// survives; 64 digits are replaced without such a prefix.
test('a crash event gives nobody access, though clicks are told with what stood there', () => {
  const event = (pairing: string, key: string) => ({
    breadcrumbs: [
      { message: `svg[aria-label="http://10.0.0.2:8480/?token=${pairing}"]` },
      { message: `span.block[title="${key}"]` },
    ],
    contexts: { trace: { trace_id: 'a'.repeat(32) } },
  });
  expect(scrubCrashEvent(event('b'.repeat(32), 'c'.repeat(64)))).toEqual(event('<key>', '<key>'));
});
