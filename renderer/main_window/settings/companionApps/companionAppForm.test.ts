/*
 * Checks how typed delays and paths become stored values, and which of them count as missing.
 */
import { expect, test } from 'vitest';
import { formOf, isDelayUnreadable, readForm } from './companionAppForm';

/**
 * Starts from a form that is valid, so a null result can come only from the changed field.
 */
const read = (changes: object) =>
  readForm({ ...formOf({ name: 'Radar', exePath: '/opt/radar' }), ...changes });

test.each([
  ['2.7', 2],
  ['1,500', 1500],
  ['', 0],
  ['-5', 0],
])('a delay of "%s" is kept as %s', (delay, seconds) => {
  expect(isDelayUnreadable(delay)).toBe(false);
  expect(read({ delay })?.delayBeforeXPlaneSec).toBe(seconds);
});

test('a path is taken out of the quotes that it was copied in', () => {
  expect(read({ exePath: ' "C:\\My apps\\radar.exe" ', cwd: '""' })).toMatchObject({
    exePath: 'C:\\My apps\\radar.exe',
    cwd: undefined,
  });
  // Quotes around nothing leave an empty path, and that counts as no program.
  expect(read({ exePath: '""' })).toBeNull();
});
