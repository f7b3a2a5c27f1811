import { clamp } from '@common/math/clamp';

/** The stretch of the route that a chart shows, in nautical miles from its start. */
export interface ViewWindow {
  from: number;
  to: number;
}

export interface PlotBox {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

export interface ChartScales extends PlotBox {
  view: ViewWindow;
  maxFt: number;
  x: (distanceNm: number) => number;
  y: (altitudeFt: number) => number;
  /** The distance at a place across the plot. */
  invertX: (x: number) => number;
}

const PLOT_MARGINS = { top: 20, right: 10, bottom: 22, left: 68 };

export function plotBox(width: number, height: number): PlotBox {
  const { left, top, right, bottom } = PLOT_MARGINS;
  return {
    left,
    right: Math.max(left + 1, width - right),
    top,
    bottom: Math.max(top + 1, height - bottom),
  };
}

export function chartScales(box: PlotBox, view: ViewWindow, maxFt: number): ChartScales {
  const width = box.right - box.left;
  const height = box.bottom - box.top;
  const spanNm = positive(view.to - view.from);
  return {
    ...box,
    view,
    maxFt,
    x: (distanceNm) => box.left + ((distanceNm - view.from) / spanNm) * width,
    y: (altitudeFt) => box.bottom - (altitudeFt / positive(maxFt)) * height,
    invertX: (x) => clamp(view.from + ((x - box.left) / width) * spanNm, view.from, view.to),
  };
}

const positive = (value: number): number => (value > 0 ? value : 1);

const MIN_CEILING_FT = 10_000;
const HIGH_FROM_FT = 20_000;

/** The top of the altitude axis, with some air above the highest line. */
export function chartCeilingFt(altitudesFt: readonly (number | null | undefined)[]): number {
  const highestFt = altitudesFt.reduce<number>(
    (highest, altitude) => Math.max(highest, altitude ?? 0),
    MIN_CEILING_FT,
  );
  const stepFt = highestFt > HIGH_FROM_FT ? 5000 : 2000;
  return Math.ceil((highestFt * 1.1) / stepFt) * stepFt;
}

const NICE_STEPS = [1, 2, 2.5, 5, 10];

/** A round step that cuts a span into about so many parts. */
export function niceTickStep(span: number, count: number): number {
  if (!(span > 0) || count < 1) return 1;
  const rawStep = span / count;
  const power = 10 ** Math.floor(Math.log10(rawStep));
  const rest = rawStep / power - 1e-9;
  return power * (NICE_STEPS.find((step) => rest <= step) ?? 10);
}

/** The multiples of a round step between two values. */
export function niceTicks(from: number, to: number, count: number): number[] {
  const step = niceTickStep(to - from, count);
  const first = Math.ceil(from / step - 1e-9);
  const last = Math.floor(to / step + 1e-9);
  return Array.from({ length: Math.max(0, last - first + 1) }, (_, index) =>
    Number(((first + index) * step).toFixed(6)),
  );
}

/** Ticks that are round in another unit, of which `perOne` make one of the values'. */
export const ticksIn = (perOne: number, from: number, to: number, count: number): number[] =>
  niceTicks(from * perOne, to * perOne, count).map((tick) => tick / perOne);
