/*
 * Checks the wording of past times, including unknown languages, which come out in English.
 */
import { expect, test } from 'vitest';
import { formatRelativeTime } from './formatRelativeTime';

/**
 * At 21:00 local time, 37 hours back is 08:00 yesterday and 46 hours back is 23:00 the day before.
 */
const NOW = new Date(2026, 2, 20, 21).getTime();

test.each([
  [30, 'en', 'now'],
  [90, 'en', '1 min. ago'],
  [3 * 3600, 'en', '3 hr. ago'],
  [26 * 3600, 'en', 'yesterday'],
  [37 * 3600, 'de', 'gestern'],
  [46 * 3600, 'de', 'vorgestern'],
  [20 * 60, 'de', 'vor 20 Min.'],
  [20 * 86_400, 'en', '2/28/26'],
  [3 * 3600, 'no such_language', '3 hr. ago'],
  [3 * 3600, 'pirate', '3 hr. ago'],
])('%d seconds ago in "%s"', (seconds, locale, text) => {
  expect(formatRelativeTime(new Date(NOW - seconds * 1000), locale, NOW)).toBe(text);
});
