/*
 * Checks how stored values of the flight strip are repaired.
 */
import { expect, test } from 'vitest';
import { clampStripOpacity, normalizeStripOrder } from './flightStripReadouts';

// The repeated 'qnh' and the unknown 'fuel' go; the six missing readouts follow in standard order.
// What is no list gives all eight.
test('an order keeps what it knows and gains what it lacks', () => {
  expect(normalizeStripOrder(['qnh', 'speed', 'qnh', 'fuel'])).toEqual([
    'qnh',
    'speed',
    'attitude',
    'altitude',
    'verticalSpeed',
    'heading',
    'wind',
    'com1',
  ]);
  expect(normalizeStripOrder('speed')).toHaveLength(8);
});

test.each([
  [0.123, 0.3],
  [0.876, 0.88],
  [2, 1],
  ['0.5', 1],
])('an opacity of %j becomes %d', (opacity, kept) => {
  expect(clampStripOpacity(opacity)).toBe(kept);
});
