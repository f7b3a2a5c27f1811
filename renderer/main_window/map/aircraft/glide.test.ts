/*
 * Drives createGlide with plain numbers as states and a clock and frame queue of its own, so that
 * each drawing can be foretold exactly. Frames run when frameAfter is called, and the draw mock
 * records what was shown.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createGlide } from './glide';

const draw = vi.fn();
let frames: Map<number, (now: number) => void>;
let now: number;

beforeEach(() => {
  draw.mockClear();
  frames = new Map();
  now = 1000;
  let lastFrame = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  vi.stubGlobal('requestAnimationFrame', (callback: (now: number) => void) => {
    // Numbers start at 1, because the glide takes 0 to mean that no frame is awaited.
    frames.set(++lastFrame, callback);
    return lastFrame;
  });
  vi.stubGlobal('cancelAnimationFrame', (frame: number) => frames.delete(frame));
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

function frameAfter(ms: number): void {
  now += ms;
  // Copied and cleared first, so that a frame requested by a callback waits for the next call
  // instead of running in this one.
  const due = [...frames.values()];
  frames.clear();
  for (const callback of due) callback(now);
}

const glideOfNumbers = (options: { minFrameMs?: number } = {}) =>
  createGlide<number>({
    between: (from, to, share) => from + share * (to - from),
    looksSame: (one, other) => Math.abs(one - other) < 0.5,
    draw,
    ...options,
  });
const drawn = () => draw.mock.calls.map(([value]) => value);

test('moves evenly from each state to the next, and then rests', () => {
  const glide = glideOfNumbers();
  glide.moveTo(0, 100);
  expect(drawn()).toEqual([0]);
  glide.moveTo(10, 100);
  frameAfter(50);
  frameAfter(25);
  // The next one comes early: the way goes on from where it is.
  glide.moveTo(17.5, 100);
  // The new way starts at 7.5 and covers 10 in 100 ms, so half of it leads to 12.5.
  frameAfter(50);
  frameAfter(60);
  expect(drawn()).toEqual([0, 5, 7.5, 12.5, 17.5]);
  expect(frames.size).toBe(0);
});

test('never moves backwards, though a frame may have begun before its way did', () => {
  const glide = glideOfNumbers();
  glide.moveTo(0, 100);
  now += 50;
  glide.moveTo(10, 100);
  // The frame's time is 20 ms before the way's start. The share is held at 0, which looks like
  // what is drawn already.
  frameAfter(-20);
  frameAfter(120);
  expect(drawn()).toEqual([0, 10]);
});

test('draws nothing while nobody would see a difference, but misses no slow move', () => {
  const glide = glideOfNumbers();
  for (const state of [0, 0.2, 0.4, 0.6, 0.8]) glide.moveTo(state, 100);
  // Each step of 0.2 is too small to see, but the comparison is with what was last drawn: 0.6
  // differs enough from 0, and 0.8 not from 0.6.
  expect(drawn()).toEqual([0, 0.6]);
  expect(frames.size).toBe(0);
});

test('what stands is drawn anew when one looks at it from nearer by', () => {
  let stillStep = 5;
  const glide = createGlide<number>({
    between: (_from, to) => to,
    looksSame: (one, other) => Math.abs(one - other) < stillStep,
    draw,
  });
  // Before the first state there is nothing to draw.
  glide.lookAgain();
  for (const state of [0, 2]) glide.moveTo(state, 100);
  glide.lookAgain();
  expect(drawn()).toEqual([0]);
  // Now the 2 that passed for the drawn 0 is seen to differ; the second look finds it drawn.
  stillStep = 1;
  glide.lookAgain();
  glide.lookAgain();
  expect(drawn()).toEqual([0, 2]);
});

test('keeps to its own pace, and always draws the end of the way', () => {
  const glide = glideOfNumbers({ minFrameMs: 30 });
  glide.moveTo(0, 0);
  glide.moveTo(100, 100);
  // Frames come at 16, 32, 48 ms and so on, and every second one is 30 ms or more after the last
  // drawing. The one at 112 ms is drawn after just 16 ms because it is the end.
  for (let frame = 0; frame < 7; frame++) frameAfter(16);
  expect(drawn()).toEqual([0, 32, 64, 96, 100]);
});
