/*
 * Checks the strip's geometry with worked numbers: its place on the screen, its size for a content
 * and scale, and the edges of its grips.
 */
import { expect, test } from 'vitest';
import { clampStripBounds, fitStripSize, isOnGrip } from './stripBounds';

/**
 * The right edge lies at 1000 and the bottom at 25 + 700 = 725.
 */
const workArea = { x: 0, y: 25, width: 1000, height: 700 };

// The limits for x are 1000 - 80 = 920 and 0 - 400 + 80 = -320. The tall strip's lowest y would be
// 725 - 900 = -175, which is raised to the top, 25.
test.each([
  ['inside stays', { x: 100, y: 100, width: 400, height: 100 }, { x: 100, y: 100 }],
  ['80 px stay in at the right', { x: 990, y: 100, width: 400, height: 100 }, { x: 920, y: 100 }],
  ['80 px stay in at the left', { x: -390, y: 100, width: 400, height: 100 }, { x: -320, y: 100 }],
  ['a narrow strip stays in whole', { x: 990, y: 100, width: 60, height: 50 }, { x: 940, y: 100 }],
  ['not under the top or bottom', { x: 0, y: 900, width: 400, height: 100 }, { x: 0, y: 625 }],
  ['a tall strip hangs from the top', { x: 0, y: 300, width: 400, height: 900 }, { x: 0, y: 25 }],
])('keeps the strip within reach: %s', (_case, bounds, place) => {
  expect(clampStripBounds(bounds, workArea)).toEqual({ ...bounds, ...place });
});

// In the second case 0.26 would give a width of 260, below the readable 0.8 × 1000 = 800. In the
// third the minimum width of 260 asks for a scale of 2.6, hence 78 high.
test.each([
  ['as large as it was', [1000, 400], 0.9, [900, 360]],
  ['large enough to be read', [1000, 120], 0.26, [800, 96]],
  ['never below the smallest strip', [100, 30], 1, [260, 78]],
])('sizes the window for its content: %s', (_case, content, scale, fitted) => {
  const size = ([width = 0, height = 0]: number[]) => ({ width, height });
  expect(fitStripSize(size(content), scale)).toEqual(size(fitted));
});

test('a grip takes the cursor from its left and top edges up to the others', () => {
  const grips = [{ x: 10, y: 5, width: 20, height: 10 }];
  // With the content at 100, 100 the grip spans x from 110 up to 130 and y from 105 up to 115, the
  // upper ends excluded.
  const isOn = (x: number, y: number) => isOnGrip({ x, y }, { x: 100, y: 100 }, grips);
  expect([isOn(110, 105), isOn(129, 114), isOn(130, 110), isOn(120, 115)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
