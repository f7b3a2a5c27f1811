// @vitest-environment happy-dom
import { onMap } from '@app/map/testOnMap';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { act, cleanup, renderHook } from '@testing-library/react';
import { LngLat, type LngLatLike, type Map as MapLibreMap, Point } from 'maplibre-gl';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toggleFollowPlane, useFollowPlane } from './useFollowPlane';

/**
 * Holds one handler for each event name: a second registration for the same event would replace
 * the first.
 */
const handlers = new Map<string, (event: object) => void>();
const fire = (event: string, detail = {}) => act(() => handlers.get(event)?.(detail));
const easeTo = vi.fn();
const flyTo = vi.fn((_options: { center: [number, number] }, _eventData: object) => undefined);
/**
 * The fake map never moves by itself, so the tests set here where a move would have ended.
 */
let center = { lng: 0, lat: 0 };

let wheelOptions: object | undefined;
let isWheelTurning = false;
const PIXELS_PER_DEGREE = 1000;
/**
 * Has only the methods listed here; the cast hides from the type checker that a call to another
 * one would fail.
 */
const map = {
  on(event: string, handler: (event: object) => void) {
    handlers.set(event, handler);
    return { unsubscribe: () => handlers.delete(event) };
  },
  easeTo,
  flyTo,
  // Stays true from the first `flyTo` until the mocks are cleared, even after the flight's
  // `moveend`.
  isZooming: () => flyTo.mock.calls.length > 0,
  getCenter: () => center,
  // The same as the heading that `fly` sets, so an expected bearing of 90 has the heading up and 0
  // has north up.
  getBearing: () => 90,
  scrollZoom: {
    disable: () => undefined,
    enable(options?: object) {
      wheelOptions = options;
    },
    isZooming: () => isWheelTurning,
  },
  // A plain linear scale instead of a real projection: 0.001 degrees are 1 px and a whole degree
  // is 1000 px.
  project(place: LngLatLike) {
    const { lng, lat } = LngLat.convert(place);
    return new Point(PIXELS_PER_DEGREE * lng, PIXELS_PER_DEGREE * lat);
  },
} as unknown as MapLibreMap;

/**
 * 3600 kt are one nautical mile a second, which at the equator is 1/60 of a degree of longitude.
 */
const fly = (longitude: number) =>
  act(() =>
    useXPlaneStateStore.setState({
      state: { latitude: 0, longitude, heading: 90, groundspeed: 3600 },
    }),
  );
const mount = () => renderHook(useFollowPlane, onMap(map));
const isFollowing = () => useMapStore.getState().followPlane;

beforeEach(() => {
  vi.clearAllMocks();
  vi.stubGlobal('analyticsAPI', { track: () => undefined });
  center = { lng: 0, lat: 0 };
  isWheelTurning = false;
  useXPlaneStateStore.setState({ state: null });
  useMapStore.setState({ followPlane: false });
});
// Unmounts the hook, so that its subscription to the shared store doesn't react to the next test.
afterEach(cleanup);

test('flies to where the aircraft will be, and follows it from there until the pilot drags', () => {
  mount();
  act(() => toggleFollowPlane(map));
  expect(isFollowing()).toBe(false); // Nobody knows where the aircraft is.

  fly(1);
  act(() => toggleFollowPlane(map));
  expect(isFollowing()).toBe(true);
  // In the 1.5 s of the flight the aircraft covers 1.5 NM, so the map heads for 1.025 instead of
  // 1.
  expect(flyTo.mock.calls[0]?.[0].center[0]).toBeCloseTo(1 + 1.5 / 60, 3);
  fly(1.01);
  expect(easeTo).not.toHaveBeenCalled();

  center = { lng: 1.02, lat: 0 };
  // The flight's own event data comes back with its end, as MapLibre passes it on; only then do
  // positions move the map.
  fire('moveend', flyTo.mock.calls[0]?.[1]);
  fly(1.021);
  expect(easeTo).toHaveBeenCalledOnce();
  expect(easeTo.mock.calls[0]?.[0]).toMatchObject({ center: [1.021, 0], bearing: 90 });

  // Two fingers zoom.
  fire('dragstart', { originalEvent: { touches: [1, 2] } });
  expect(isFollowing()).toBe(true);
  fire('dragstart');
  expect(isFollowing()).toBe(false);
  fly(1.03);
  expect(easeTo).toHaveBeenCalledOnce();
});

test('leaves the map alone while it is zoomed, the page is hidden or the aircraft stands', () => {
  useMapStore.setState({ followPlane: true });
  mount();
  // Three reasons to stay still, one after the other: a move that isn't the camera's own is under
  // way, the page is hidden, and the aircraft is only 0.1 px from the centre.
  fire('movestart');
  fly(1);
  fire('moveend');
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  fly(1.1);
  hidden.mockReturnValue(false);
  center = { lng: 1.2, lat: 0 };
  fly(1.2001);
  expect(easeTo).not.toHaveBeenCalled();

  // With this mark the move counts as the camera's own and doesn't hold up the next position.
  fire('movestart', { isFollowing: true });
  fly(1.3);
  expect(easeTo).toHaveBeenCalledOnce();
});

// One degree is 1000 px away and ends the following, unless the event shows a pointer or the
// camera's own mark; 0.001 degrees are 1 px and don't.
test.each([
  ['a search that goes to an airport', 1, {}, false],
  ['a panel that opens', 0.001, {}, true],
  ['a double click, which zooms around the pointer', 1, { originalEvent: {} }, true],
  ['the aircraft’s own move', 1, { isFollowing: true }, true],
])('after %s, following goes on or not', (_case, longitude, detail, goesOn) => {
  useMapStore.setState({ followPlane: true });
  mount();
  fire('movestart', detail);
  center = { lng: longitude, lat: 0 };
  fire('moveend', detail);
  expect(isFollowing()).toBe(goesOn);
});

test('a first step of the wheel, for which the map names no event, leaves nothing', () => {
  useMapStore.setState({ followPlane: true });
  mount();
  // The wheel turns only at `movestart` and has stopped by `moveend`, so it must be noted at the
  // start. Otherwise the jump of one degree would look like a search.
  isWheelTurning = true;
  fire('movestart');
  isWheelTurning = false;
  center = { lng: 1, lat: 0 };
  fire('moveend');
  expect(isFollowing()).toBe(true);
});

test('the wheel zooms around the followed aircraft, and around the pointer again afterwards', () => {
  useMapStore.setState({ followPlane: true });
  mount();
  expect(wheelOptions).toEqual({ around: 'center' });
  fire('dragstart');
  // Enabling the wheel without options brings back zooming around the pointer.
  expect(wheelOptions).toBeUndefined();
});

test('moves in steps where nobody would see more, and keeps north up once that was asked for', () => {
  useMapStore.setState({ followPlane: true });
  mount();
  const moves = () => easeTo.mock.calls.map(([{ duration, bearing }]) => [duration, bearing]);
  // The first position has none before it and glides; 1 px further is a step without duration, and
  // 4 px further glides again.
  for (const longitude of [1, 1.001, 1.005]) fly(longitude);
  expect(moves()).toEqual([120, 0, 120].map((duration) => [duration, 90]));

  // Turned by hand, the map goes back.
  fire('rotatestart', { originalEvent: { type: 'mousemove' } });
  fly(1.01);
  expect(moves().at(-1)).toEqual([120, 90]);
  // A turn that comes from a click asks for north up, so the bearing stays 0 although the heading
  // is 90.
  fire('rotatestart', { originalEvent: { type: 'click' } });
  fly(1.02);
  expect(moves().at(-1)).toEqual([120, 0]);
});
