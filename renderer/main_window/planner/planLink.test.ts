/*
 * Covers parts that are tidied, parts that are left out, and plans that give no link.
 */
import { expect, test } from 'vitest';
import { buildPlanLink } from './planLink';

test.each([
  [{ airac: '2501' }, null],
  [{ from: 'EDDB', to: 'K' }, '?from=EDDB'],
  [
    { from: ' eddb ', to: 'ksyr', via: 'sodri  UL620\tdct', airac: '2501' },
    '?from=EDDB&to=KSYR&via=SODRI%20UL620%20DCT&airac=2501',
  ],
  [{ via: 'N0450F350 A/B', airac: '25' }, '?via=N0450F350%20A%2FB'],
  [{ via: '<script>' }, null],
])('%j', (plan, query) => {
  // A null query passes through the `&&` and expects null.
  expect(buildPlanLink(plan)).toBe(query && `https://corvane.example/plan/${query}`);
});
