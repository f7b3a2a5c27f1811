/*
 * Checks that navigation stays on the application's own page, query and hash included, and that
 * longer host names, other schemes and unparsable text are refused.
 */
import { expect, test } from 'vitest';
import { isAllowedNavigationUrl, PAGE_ADDRESS } from './appPage';

test.each([
  [PAGE_ADDRESS, true],
  [`${PAGE_ADDRESS}?view=flight-strip#top`, true],
  ['app://corvane.evil.example/index.html', false],
  ['app://other/index.html', false],
  ['file:///etc/passwd', false],
  ['http://localhost:9222/', false],
  ['https://corvane.example/', false],
  ['not an address', false],
])('a page may go to %s: %s', (address, isAllowed) => {
  expect(isAllowedNavigationUrl(address)).toBe(isAllowed);
});
