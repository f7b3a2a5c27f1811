/*
 * Turns a startup time, a window width and a display scale into the range names that the event
 * schema lists, so a name missing from that schema is a type error here.
 */
import type { AnalyticsEventProperties } from './events';

/** Durations and sizes leave the machine only as the range that they fall into. */

type Duration = AnalyticsEventProperties<'app_ready'>['startup'];
type WindowWidth = AnalyticsEventProperties<'display'>['window_width'];
type Scale = AnalyticsEventProperties<'display'>['scale'];

/**
 * Bounds are exclusive and must ascend, since rangeOf takes the first one above the value.
 */
type Ranges<Name> = [below: number, name: Name][];

const DURATIONS_MS: Ranges<Duration> = [
  [2000, 'under_2s'],
  [5000, '2_5s'],
  [10_000, '5_10s'],
  [30_000, '10_30s'],
  [60_000, '30_60s'],
];
const WINDOW_WIDTHS_PX: Ranges<WindowWidth> = [
  [1280, 'under_1280'],
  [1600, '1280_1599'],
  [1920, '1600_1919'],
  [2560, '1920_2559'],
];
const SCALES: Scale[] = ['1', '1.25', '1.5', '1.75', '2'];
/**
 * 1.2499 still counts as 1.25, while 1.33 is 0.08 away from it and becomes 'other'.
 */
const SCALE_TOLERANCE = 0.01;

export const durationBucket = (ms: number): Duration => rangeOf(DURATIONS_MS, ms) ?? 'over_60s';

export const windowWidthBucket = (px: number): WindowWidth =>
  rangeOf(WINDOW_WIDTHS_PX, px) ?? '2560_plus';

export const scaleBucket = (factor: number): Scale =>
  SCALES.find((scale) => Math.abs(Number(scale) - factor) <= SCALE_TOLERANCE) ?? 'other';

/**
 * Undefined from the last bound upwards, where each caller supplies its open-ended name.
 */
function rangeOf<Name>(ranges: Ranges<Name>, value: number): Name | undefined {
  return ranges.find(([below]) => value < below)?.[1];
}
