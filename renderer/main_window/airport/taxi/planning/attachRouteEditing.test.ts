// @vitest-environment happy-dom
import { type Map as MapLibreMap, Point } from 'maplibre-gl';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { summarizeTaxiRoute } from '../summarizeTaxiRoute';
import { FIELD } from '../testTaxiField';
import { useTaxiRouteStore } from '../useTaxiRouteStore';
import { attachRouteEditing } from './attachRouteEditing';
import { taxiRoutePoints } from './plannedRoute';

/** Ten metres for each pixel, with the airport's corner at 100, 100. */
const PIXELS_PER_DEGREE = 11_132;

type Handler = (event: object) => void;

/**
 * Offers just what the editing code calls on a map. It keeps one handler for each event name, so a
 * second one for the same name would replace the first.
 */
function createFlatMap() {
  const handlers = new Map<string, Handler>();
  const container = document.createElement('div');
  const map = {
    style: {},
    // With no source or layer to draw on, the tests judge the editing by the route store alone.
    getSource: () => undefined,
    getLayer: () => undefined,
    getCanvas: () => container,
    getCanvasContainer: () => container,
    // A degree is 111,320 m, hence 11,132 pixels. Screen y grows downwards, so latitude is
    // subtracted; both directions use one scale, which fits only near the equator.
    project: ([longitude, latitude]: [number, number]) =>
      new Point(100 + longitude * PIXELS_PER_DEGREE, 100 - latitude * PIXELS_PER_DEGREE),
    unproject: ([x, y]: [number, number]) => ({
      lng: (x - 100) / PIXELS_PER_DEGREE,
      lat: (100 - y) / PIXELS_PER_DEGREE,
    }),
    on: (name: string, handler: Handler) => handlers.set(name, handler),
    off: (name: string) => handlers.delete(name),
  };
  return {
    map: map as unknown as MapLibreMap,
    container,
    /** Metres from the airport's corner. */
    fire(name: string, east: number, north: number, details = {}): void {
      // For example, 2200 m east and 200 m north is the pixel 320, 80.
      const [x, y] = [100 + east / 10, 100 - north / 10];
      // The details are spread last, so a test can replace any default. An originalEvent given
      // there replaces the whole object, button included.
      handlers.get(name)?.({
        point: new Point(x, y),
        lngLat: map.unproject([x, y]),
        originalEvent: { button: 0, detail: 1 },
        preventDefault: () => undefined,
        ...details,
      });
    },
  };
}

const store = () => useTaxiRouteStore.getState();
let screen: ReturnType<typeof createFlatMap>;
let stop: () => void;

/**
 * The first move is needed, as a press without a grip under the pointer does nothing. The release
 * goes to the window, where the editing code listens for it.
 */
function drag(from: [number, number], to: [number, number]): void {
  screen.fire('mousemove', ...from);
  screen.fire('mousedown', ...from);
  screen.fire('mousemove', ...to);
  window.dispatchEvent(new Event('mouseup'));
}

beforeEach(() => {
  useTaxiRouteStore.setState(useTaxiRouteStore.getInitialState(), true);
  store().setGraph(FIELD);
  store().setActiveAirport('EDXX');
  screen = createFlatMap();
  stop = attachRouteEditing(screen.map);
});
afterEach(() => stop());

// The third click counts as taken by a stand, the fourth is the second half of a double click, the
// fifth lies within 18 pixels of an anchor, and the last is more than 60 pixels, or 600 m, from a
// taxiway.
test('clicks lead the route on, but not on a stand, an anchor or the grass, nor double clicks', () => {
  screen.fire('click', 100, 190);
  screen.fire('click', 2900, 200);
  screen.fire('click', 2900, 380, { defaultPrevented: true });
  screen.fire('click', 2900, 380, { originalEvent: { detail: 2 } });
  screen.fire('click', 3050, 210);
  screen.fire('click', 1500, 1100);
  expect(store().clickedNodeIds).toEqual([10, 12]);
  expect(store().history).toHaveLength(1);
});

test('a click leaves a route to a chosen runway alone, until the pilot clears it', () => {
  store().setAutoRoute(summarizeTaxiRoute(FIELD, [11, 12, 22]), '27', 'planned');
  // The same place is clicked twice, so only the route to the runway can make the difference.
  screen.fire('click', 1900, 390);
  expect(store()).toMatchObject({ clickedNodeIds: [11, 22], history: [] });
  store().clearRoute();
  screen.fire('click', 1900, 390);
  expect(store().clickedNodeIds).toEqual([41]);
});

test('where the pilot draws freehand, or there are no taxiways, each click is a point', () => {
  store().setMode('freehand');
  screen.fire('click', 0, 0);
  expect(taxiRoutePoints(store())).toHaveLength(1);
  store().setMode('network');
  store().setGraph(null);
  screen.fire('click', 0, 0);
  screen.fire('click', 500, 0);
  // Two and not three: the point drawn freehand before is not among them.
  expect(taxiRoutePoints(store())).toHaveLength(2);
  store().undo();
  expect(taxiRoutePoints(store())).toHaveLength(1);
});

test('the line is dragged to another taxiway, and the way there removed with a double click', () => {
  store().addNetworkNode(11);
  store().addNetworkNode(12);
  // Takes hold of the line between the two anchors, so node 41 is inserted after anchor 0 and the
  // path is searched anew through it.
  drag([2200, 200], [1950, 390]);
  expect(store()).toMatchObject({
    clickedNodeIds: [11, 41, 12],
    networkNodeIds: [11, 40, 41, 42, 12],
  });
  // The double click is a DOM event on the container and not one of the map's, so it needs pixels.
  // It hits anchor 1 of three, which lies between the ends and may go.
  const { x, y } = screen.map.project([1900 / 111_320, 400 / 111_320]);
  screen.container.dispatchEvent(new MouseEvent('dblclick', { clientX: x, clientY: y }));
  expect(store().clickedNodeIds).toEqual([11, 12]);
});

test('a route that would double back stays as it is, and so does one whose anchor is only clicked', () => {
  store().addNetworkNode(20);
  store().addNetworkNode(12);
  const before = store().networkNodeIds;
  // The preview of this drag is blocked, so letting go changes nothing.
  drag([800, 200], [3000, 30]);
  // Only 1.4 pixels, less than the 4 that make a drag, so there is no target on release.
  drag([3000, 200], [3010, 210]);
  // Compares identity: the store must still hold the very same array.
  expect(store().networkNodeIds).toBe(before);
});
