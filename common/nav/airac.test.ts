/*
 * Checks cycle names against their dates in both directions, and that names without a cycle give
 * nulls.
 */
import { expect, test } from 'vitest';
import { airacCycleDates, airacStatus, currentAiracCycle } from './airac';

// 2020 has a fourteenth cycle because its first starts as early as 2 January.
test.each([
  ['2501', '2025-01-23', '2025-02-20'],
  ['2513', '2025-12-25', '2026-01-22'],
  ['2014', '2020-12-31', '2021-01-28'],
  ['2001', '2020-01-02', '2020-01-30'],
])('cycle %s holds from %s to %s', (cycle, effective, expiration) => {
  expect(airacCycleDates(cycle)).toEqual({
    effectiveDate: `${effective}T00:00:00.000Z`,
    expirationDate: `${expiration}T00:00:00.000Z`,
  });
  expect(currentAiracCycle(new Date(effective))).toBe(cycle);
  expect(currentAiracCycle(Date.parse(expiration) - 1)).toBe(cycle);
  // At the expiration instant itself the cycle is not yet expired; one millisecond later it is.
  expect(airacStatus(cycle, Date.parse(expiration)).isExpired).toBe(false);
  expect(airacStatus(cycle, Date.parse(expiration) + 1).isExpired).toBe(true);
});

// 2514 would start on 2026-01-22, which already belongs to 2026.
test.each(['2514', '0000', '2515', '2500', '251', 'next'])('there is no cycle %s', (cycle) => {
  expect(airacCycleDates(cycle)).toBeNull();
  expect(airacStatus(cycle)).toEqual({
    effectiveDate: null,
    expirationDate: null,
    isExpired: false,
  });
});
