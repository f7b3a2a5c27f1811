import { expect, test } from 'vitest';
import { clampStripBounds, fitStripSize, isOnGrip } from './stripBounds';

const workArea = { x: 0, y: 25, width: 1000, height: 700 };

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

test.each([
  ['at the same scale', 500, [1000, 120], [1000, 400], [500, 200]],
  ['first content takes the width', 1000, [800, 240], [800, 240], [1000, 300]],
  ['never below the smallest strip', 260, [1000, 150], [2000, 150], [533, 40]],
])('sizes the window for new content: %s', (_case, windowWidth, before, content, fitted) => {
  const size = ([width = 0, height = 0]: number[]) => ({ width, height });
  expect(fitStripSize(windowWidth, size(before), size(content))).toEqual(size(fitted));
});

test('a grip takes the cursor from its left and top edges up to the others', () => {
  const grips = [{ x: 10, y: 5, width: 20, height: 10 }];
  const isOn = (x: number, y: number) => isOnGrip({ x, y }, { x: 100, y: 100 }, grips);
  expect([isOn(110, 105), isOn(129, 114), isOn(130, 110), isOn(120, 115)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
