/*
 * Turns a start-up time in milliseconds into the named band that the app_ready event carries.
 */
import type { AnalyticsEventProperties } from '@common/analytics/events';

type StartupTime = AnalyticsEventProperties<'app_ready'>['startup'];

/**
 * Must stay in ascending order, since the first bound above the time wins: 5000 is not below 5000,
 * so it gives '5_10s'.
 */
const BUCKETS: [belowMs: number, name: StartupTime][] = [
  [2000, 'under_2s'],
  [5000, '2_5s'],
  [10_000, '5_10s'],
  [30_000, '10_30s'],
  [60_000, '30_60s'],
];

export function startupTimeBucket(elapsedMs: number): StartupTime {
  return BUCKETS.find(([belowMs]) => elapsedMs < belowMs)?.[1] ?? 'over_60s';
}
