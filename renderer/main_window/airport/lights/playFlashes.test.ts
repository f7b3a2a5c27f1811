// @vitest-environment happy-dom
import type { AirportData } from '@common/airports/airportData';
import type { LonLat } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { parseAirport } from '../model/airportParser';
import { approachSweep } from './approachSweep';
import { beaconAndReilFlashes } from './beaconAndReilFlashes';
import { playFlashes } from './playFlashes';

/**
 * Shared by every canvas context of the tests, so its calls count the lights drawn.
 */
const drawImage = vi.fn();
let prefersLessMotion = false;

beforeEach(() => {
  // A multiple of 2500, 1000 and 50, so beacon and strobes are both at the start of a flash when a
  // test begins.
  vi.useFakeTimers({ now: 5_000_000 });
  // A real event target, because playFlashes adds and removes a listener on it. The getter reads
  // the variable at each access, so a test can still change it after this setup.
  const motionQuery = Object.defineProperty(new EventTarget(), 'matches', {
    get: () => prefersLessMotion,
  });
  vi.stubGlobal('matchMedia', () => motionQuery);
  // Not an arrow function, since it needs the canvas it is called on: playFlashes takes its canvas
  // from the context.
  const getContext = function (this: HTMLCanvasElement) {
    return {
      canvas: this,
      drawImage,
      clearRect: () => undefined,
      createRadialGradient: () => ({ addColorStop: () => undefined }),
      fillRect: () => undefined,
    };
  };
  // The test's page can't draw.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockImplementation(getContext as never);
});
afterEach(() => {
  prefersLessMotion = false;
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  document.body.replaceChildren();
});

/** A map that shows longitudes and latitudes from 0 to 1 on 1,000 px. */
function createMap(zoom = 15) {
  const handlers: Record<string, Set<() => void>> = {};
  const fire = (event: string) => {
    for (const handle of handlers[event] ?? []) handle();
  };
  const canvas = document.body.appendChild(document.createElement('canvas'));
  let offset = 0;
  const map = {
    getCanvas: () => canvas,
    getContainer: () => ({ clientWidth: 1000, clientHeight: 1000 }),
    getZoom: () => zoom,
    // The airport below lies near longitude 0.5, which is 500 px across. After moveTo(10) it is at
    // -9500 px, far out of view.
    project: ([x, y]: LonLat) => ({ x: (x + offset) * 1000, y: y * 1000 }),
    on: (event: string, handler: () => void) => {
      handlers[event] ??= new Set();
      handlers[event].add(handler);
      return { unsubscribe: () => handlers[event]?.delete(handler) };
    },
  };
  return {
    map: map as unknown as MapLibreMap,
    // Announces the move at once but the rendering only in the next frame, which leaves a gap in
    // which playFlashes must not draw yet.
    moveTo(longitude: number) {
      offset = -longitude;
      fire('move');
      requestAnimationFrame(() => fire('render'));
    },
  };
}

/**
 * One runway whose two ends both have strobes, four lights in all, while only the first end has
 * approach lights. The beacon argument is the type code in its row, and '0' leaves the airport
 * without one.
 */
const airport = (beacon: string): AirportData =>
  parseAirport(
    [
      '100 45 1 0 0.25 0 0 0 09 0.5 0.5 0 0 3 2 0 1 27 0.5 0.6 0 0 3 0 0 1',
      `18 0.4 0.5 ${beacon} BCN`,
    ].join('\n'),
  ).data;

/** How often lights are drawn in so many milliseconds. */
function drawnIn(milliseconds: number): number {
  // Forgets earlier drawing, so that only this stretch of time is counted.
  drawImage.mockClear();
  vi.advanceTimersByTime(milliseconds);
  return drawImage.mock.calls.length;
}

it('turns the beacon and flashes the lights beside both thresholds together', () => {
  const stop = playFlashes(createMap().map, beaconAndReilFlashes(airport('1'), 1));
  // In ten seconds, four turns of the beacon and ten flashes of four lights; some are drawn again
  // as others end.
  expect(drawnIn(10_000)).toBeGreaterThanOrEqual(4 + 10 * 4);
  stop();
  expect(drawnIn(10_000)).toBe(0);
});

it('leaves out what is no beacon, and what is too small to see', () => {
  const lit = (zoom: number, beacon: string) =>
    beaconAndReilFlashes(airport(beacon), 1).litAt(5_000_000, zoom).length;
  // At this moment both rhythms are lit: one beacon and four strobes at zoom 15, the strobes alone
  // without a beacon, the beacon alone at zoom 12, and nothing at zoom 10.
  expect([lit(15, '1'), lit(15, '0'), lit(12, '1'), lit(10, '1')]).toEqual([5, 4, 1, 0]);
});

it('runs the flash along the approach lights towards the runway', () => {
  const sweep = approachSweep(airport('0').runways);
  // The first light belongs to the flashing bar, because litAt lists the trail from its brightest
  // entry on. Step 6 is where the flash reaches bar 23, the farthest that has lights here.
  const headLongitude = (step: number) => sweep.litAt(step * 50, 15)[0]?.position[0] ?? 0;
  // The lights reach from 30 m to 730 m west of the threshold: bars 0 to 23 of 30.
  const way = Array.from({ length: 24 }, (_, step) => headLongitude(step + 6));
  expect(way).toEqual(way.toSorted((one, other) => one - other));
  // Thirty steps later the sweep is at the same bar again.
  expect(headLongitude(36)).toBe(headLongitude(6));
});

it('rests where nothing flashes in view, until the map moves', () => {
  const { map, moveTo } = createMap();
  playFlashes(map, approachSweep(airport('0').runways));
  expect(drawnIn(3000)).toBeGreaterThan(0);
  moveTo(10);
  // Well beyond the 1500 ms cycle after which the player looks whether any light is in view at
  // all.
  vi.advanceTimersByTime(5000);
  // Neither a timeout nor a frame may be left, or the player would still be using the processor.
  expect(vi.getTimerCount()).toBe(0);
  moveTo(0);
  expect(drawnIn(3000)).toBeGreaterThan(0);
});

it('draws in frames alone, also while the map moves between them', () => {
  let isInFrame = false;
  // Kept before the stub replaces it, as the wrapper would otherwise call itself.
  const request = requestAnimationFrame;
  vi.stubGlobal('requestAnimationFrame', (draw: FrameRequestCallback) =>
    request((time) => {
      isInFrame = true;
      draw(time);
      isInFrame = false;
    }),
  );
  const drawnInFrame: boolean[] = [];
  drawImage.mockImplementation(() => drawnInFrame.push(isInFrame));
  const { map, moveTo } = createMap();
  playFlashes(map, approachSweep(airport('0').runways));
  for (let step = 0; step < 50; step++) {
    // Moves by one pixel every 7 ms, more often than frames come, so several moves fall between
    // two drawings.
    moveTo(step / 1000);
    vi.advanceTimersByTime(7);
  }
  // An empty set would fail too, so this also proves that something was drawn.
  expect(new Set(drawnInFrame)).toEqual(new Set([true]));
});

it('goes on after the computer was too busy for a flash', () => {
  playFlashes(createMap(12).map, beaconAndReilFlashes(airport('1'), 1));
  // Sets the clock ahead without running the timers in between, as if the page had been stuck for
  // a minute. At zoom 12 the beacon alone flashes.
  vi.setSystemTime(Date.now() + 60_000);
  vi.advanceTimersByTime(2600);
  expect(drawnIn(5000)).toBeGreaterThan(0);
});

it('is still in a hidden window', () => {
  // While hidden, the player draws nothing and sets no timer, so it takes the event below to start
  // it again.
  const visibility = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  playFlashes(createMap().map, approachSweep(airport('0').runways));
  expect(drawnIn(3000)).toBe(0);
  visibility.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(drawnIn(3000)).toBeGreaterThan(0);
});

it('is still for pilots who want less motion', () => {
  prefersLessMotion = true;
  playFlashes(createMap().map, approachSweep(airport('0').runways));
  expect(drawnIn(3000)).toBe(0);
});
