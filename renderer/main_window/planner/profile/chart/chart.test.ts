/*
 * Pins down the pure arithmetic behind the chart: scales and ticks, zooming and placing the view,
 * finding the nearest row, and building SVG paths. The scales made at the top are shared by the
 * pixel and path tests, whose expected numbers all follow from that one plot.
 */
import { expect, test } from 'vitest';
import { chartCeilingFt, chartScales, niceTicks, plotBox, ticksIn } from './chartScales';
import { nearestRowIndex } from './nearestRowIndex';
import { groundPaths, seriesPaths, stepPath } from './seriesPaths';
import { minViewSpanNm, placeView, zoomView } from './viewWindow';

/**
 * The margins leave a plot from x 68 to 268 and y 20 to 120, so 1 px is 1 nm across and 100 ft
 * upwards.
 */
const scales = chartScales(plotBox(278, 142), { from: 100, to: 300 }, 10_000);

test('the axis leaves air above the highest line', () => {
  // 37,000 with a tenth added is 40,700, rounded up to the next 5000. The 9000 below is first
  // raised to the minimum of 10,000, then 11,000 goes up to a multiple of 2000.
  expect(chartCeilingFt([37_000, null])).toBe(45_000);
  expect(chartCeilingFt([9000])).toBe(12_000);
});

test('a pixel leads back to its distance, and never out of the view', () => {
  expect(scales.x(150)).toBe(118);
  expect(scales.invertX(118)).toBe(150);
  expect(scales.invertX(0)).toBe(100);
  expect(scales.y(5000)).toBe(70);
});

test.each([
  [0, 45_000, 3, [0, 20_000, 40_000]],
  [102, 108, 8, [102, 103, 104, 105, 106, 107, 108]],
  [0, 0.6, 3, [0, 0.2, 0.4, 0.6]],
])('from %d to %d there are about %d round ticks', (from, to, count, ticks) => {
  expect(niceTicks(from, to, count)).toEqual(ticks);
});

test('ticks are round in the unit that the pilot reads', () => {
  // The ticks come back in nautical miles, so they are turned into kilometres again to show that
  // they are round there.
  const inKm = ticksIn(1.852, 0, 217, 5).map((nm) => Math.round(nm * 1.852));
  expect(inKm).toEqual([0, 100, 200, 300, 400]);
});

test('zooming keeps what is under the pointer in its place, within the route', () => {
  // The anchor at 130 lies 30% across the view; in the new 50 nm span that is 15 nm, hence a start
  // at 115.
  const view = zoomView({ from: 100, to: 200 }, 600, 130, 0.5);
  expect(view).toEqual({ from: 115, to: 165 });
  expect(zoomView(null, 600, 600, 0.25)).toEqual({ from: 450, to: 600 });
  // Twice 400 nm exceeds the route, and null stands for all of it.
  expect(zoomView({ from: 100, to: 500 }, 600, 300, 2)).toBeNull();
  expect(placeView(580, 50, 600)).toEqual({ from: 550, to: 600 });
});

test.each([
  [600, 5],
  [2000, 10],
  [3, 3],
])('of %d nm no less than %d nm are shown', (totalNm, spanNm) => {
  expect(minViewSpanNm(totalNm)).toBe(spanNm);
  // On the 3 nm route the shortest span is the route itself, so zooming in still yields null.
  const closest = zoomView(null, totalNm, 0, 1e-9);
  expect(closest && closest.to - closest.from).toBe(spanNm < totalNm ? spanNm : null);
});

test('the nearest row is the earlier one of two as near', () => {
  const rows = [0, 10, 20].map((distance) => ({ distance }));
  expect([-5, 5, 5.1, 16, 99].map((distance) => nearestRowIndex(rows, distance))).toEqual([
    0, 0, 1, 2, 2,
  ]);
});

test('a line joins what is known, while ground and safe altitudes end where nothing is', () => {
  // The third row, at x 168, has no value: the series line runs straight past it, the step line
  // holds its height up to it and then breaks, and the ground stops at the row before.
  const rows = [100, 150, 200, 250, 300].map((distance, index) => ({
    distance,
    value: index === 2 ? null : 5000,
  }));
  const read = ({ value }: { value: number | null }) => value;
  expect(seriesPaths(rows, read, scales).line).toBe('M68,70L118,70L218,70L268,70');
  expect(stepPath(rows, read, scales)).toBe('M68,70H118V70H168M218,70H268V70');
  expect(seriesPaths(rows.slice(0, 1), read, scales)).toEqual({ line: '', area: '' });
  const ground = rows.map(({ distance, value }) => ({ distance, groundHeight: value }));
  expect(groundPaths(ground, scales).line).toBe('M68,70L118,70M218,70L268,70');
});
