/*
 * Turns an exact duration into one of four coarse ranges for usage events.
 */
import type { AnalyticsEventProperties } from '@common/analytics/events';

type TimeOpen = AnalyticsEventProperties<'launch_abandoned'>['time_open'];

/**
 * Must stay in rising order, as the first limit above the time wins: 10 000 ms is already
 * '10_60s'.
 */
const BUCKETS: [belowMs: number, name: TimeOpen][] = [
  [10_000, 'under_10s'],
  [60_000, '10_60s'],
  [5 * 60_000, '1_5m'],
];

/** How long a panel or dialog was open. */
export function timeOpenBucket(elapsedMs: number): TimeOpen {
  return BUCKETS.find(([belowMs]) => elapsedMs < belowMs)?.[1] ?? 'over_5m';
}
