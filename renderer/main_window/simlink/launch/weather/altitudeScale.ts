/*
 * Converts between altitude and the chart's y on one linear scale, so drawing and dragging agree.
 */
import { CEILING_FT } from '@app/stores/launch/nextLayer';
import { clamp } from '@common/math/clamp';

/** The chart's drawing, in its own units with y down. */
export const CHART = { width: 632, height: 560, left: 8, right: 520, top: 8, ground: 532 } as const;
const STEP_FT = 500;
const HEIGHT = CHART.ground - CHART.top;

export const altitudeToChartY = (altitudeFt: number): number =>
  CHART.ground - (altitudeFt / CEILING_FT) * HEIGHT;

/**
 * Clamps first, then rounds: the y drawn for 12,740 ft comes back as 12,500.
 */
export function chartYToAltitude(y: number): number {
  const altitudeFt = clamp(((CHART.ground - y) / HEIGHT) * CEILING_FT, 0, CEILING_FT);
  return Math.round(altitudeFt / STEP_FT) * STEP_FT;
}
