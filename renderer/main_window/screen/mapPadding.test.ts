/*
 * Checks computeMapPadding against a root of 1000 by 600 pixels, with docks as plain rectangles,
 * so no page needs to be laid out.
 */
import type { DockRect, DockSide } from '@app/ui/panels/docks';
import { expect, test } from 'vitest';
import { computeMapPadding } from './mapPadding';

const box = (left: number, top: number, width: number, height: number): DOMRectReadOnly => ({
  x: left,
  y: top,
  left,
  top,
  width,
  height,
  right: left + width,
  bottom: top + height,
  toJSON: () => null,
});
const dock = (side: DockSide, ...rect: Parameters<typeof box>): DockRect => ({
  side,
  rect: box(...rect),
});
const root = box(0, 0, 1000, 600);

test('each side is padded by its deepest dock and a gap', () => {
  // The left dock reaching 300 beats the one reaching 200, and the gap of 12 makes 312. A dock
  // without width, or one wholly below the root, reaches 0 and gets no gap either.
  const docks = [
    dock('left', 0, 50, 300, 500),
    dock('left', 0, 50, 200, 500),
    dock('top', 0, 0, 1000, 60),
    dock('right', 1000, 0, 0, 500),
    dock('bottom', 0, 700, 1000, 50),
  ];
  expect(computeMapPadding(root, docks)).toEqual({ top: 72, left: 312, right: 0, bottom: 0 });
});

test('docks leave a quarter of the width and a third of the height between them', () => {
  const padding = computeMapPadding(root, [
    dock('left', 0, 0, 600, 600),
    dock('right', 500, 0, 500, 600),
    dock('top', 0, 0, 1000, 400),
  ]);
  // Left 612 and right 512 make 1124, so both shrink by 750 / 1124 and keep their ratio.
  expect(padding.left + padding.right).toBeCloseTo(750);
  expect(padding.left / padding.right).toBeCloseTo(612 / 512);
  expect(padding.top).toBeCloseTo(200);
});

test('of a low window the docks leave a third, around the middle of what they do not cover', () => {
  // Padding starts as 100 and 400, which is 100 over the allowed 400. Half comes off each, leaving
  // 50 and 350 around a middle of 150.
  const { top, bottom } = computeMapPadding(root, [
    dock('top', 0, 0, 1000, 88),
    dock('bottom', 0, 212, 1000, 60),
    dock('bottom', 0, 300, 1000, 300),
  ]);
  expect(600 - top - bottom).toBeCloseTo(200);
  expect((top + 600 - bottom) / 2).toBeCloseTo((88 + 212) / 2);
});
