// @vitest-environment happy-dom
import type { Map as MapLibreMap } from 'maplibre-gl';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { padMap } from './useMapPadding';

/**
 * One element serves all tests as the screen around the map; its children are replaced before each
 * one.
 */
const root = document.createElement('div');
const moveCamera = vi.fn(() => false);
/**
 * The mocks of once and on keep their listeners, which tests fetch from lastCall and call
 * themselves to end or begin a move. The padding named first is declared further down, which works
 * because getPadding reads it only when called.
 */
const map = {
  getContainer: () => ({ parentElement: root }),
  isMoving: vi.fn(() => false),
  getPadding: vi.fn(() => first),
  setPadding: vi.fn(),
  easeTo: vi.fn(),
  once: vi.fn((_event: string, _listener: () => void) => undefined),
  off: vi.fn(),
  on: vi.fn((_event: string, _listener: (event: object) => void) => ({ unsubscribe: vi.fn() })),
};
let stop: () => void;

const nextFrame = () => new Promise(requestAnimationFrame);
/** Observers call back on their own time, and what floats is placed two frames later. */
async function settle(): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve));
  await nextFrame();
  await nextFrame();
}

/**
 * There is no layout in this environment, so an element gets its bounds by hand.
 */
function place(element: HTMLElement, ...bounds: ConstructorParameters<typeof DOMRect>) {
  element.getBoundingClientRect = vi.fn(() => new DOMRect(...bounds));
  return element;
}

function dock(side: string, ...bounds: ConstructorParameters<typeof DOMRect>) {
  const element = place(document.createElement('aside'), ...bounds);
  element.dataset.mapDock = side;
  return element;
}

// The top dock is there before padMap starts, so the first padding is computed with it: 48 px of
// height and a gap of 12 make 60.
beforeEach(() => {
  document.body.append(place(root, 0, 0, 1000, 600));
  root.replaceChildren(dock('top', 0, 0, 1000, 48));
  stop = padMap(map as unknown as MapLibreMap, moveCamera);
});
// Stopping disconnects the observers, so that they don't answer the next test's changes to the
// same root.
afterEach(() => {
  stop();
  vi.clearAllMocks();
});

const first = { top: 60, bottom: 0, left: 0, right: 0 };
/**
 * The panel reaches from 700 to 1000, which is 300 px, and the gap of 12 makes 312.
 */
const withPanel = { ...first, right: 312 };

test('the first padding is simply there; for a panel that opens, the camera eases', async () => {
  expect(map.setPadding.mock.calls).toEqual([[first]]);
  expect(map.easeTo).not.toHaveBeenCalled();

  root.append(dock('right', 700, 60, 300, 500));
  await settle();
  expect(map.easeTo).toHaveBeenCalledExactlyOnceWith({ padding: withPanel, duration: 300 });
});

test('padding that another move has cut short is completed', async () => {
  root.append(dock('right', 700, 60, 300, 500));
  await settle();
  // The map reports 100 on the right where 312 was wanted. The difference of 212 is well above the
  // 32 px that are ignored, so a second ease follows.
  map.getPadding.mockReturnValueOnce({ ...withPanel, right: 100 });
  map.once.mock.lastCall?.[1]();
  await settle();
  expect(map.easeTo).toHaveBeenCalledTimes(2);

  // Now the map reports the full padding, so nothing is left to ease.
  map.getPadding.mockReturnValueOnce(withPanel);
  map.once.mock.lastCall?.[1]();
  await settle();
  expect(map.easeTo).toHaveBeenCalledTimes(2);
});

test('a camera that frames something anew does not ease as well', async () => {
  // The answer true makes apply return before it puts the previous padding back and eases.
  moveCamera.mockReturnValueOnce(true);
  root.append(dock('right', 700, 60, 300, 500));
  await settle();
  expect(map.setPadding).toHaveBeenLastCalledWith(withPanel);
  expect(map.easeTo).not.toHaveBeenCalled();
});

test('a moving camera is left alone until it rests', async () => {
  // Only the first look finds the camera moving; when the waiting listener is called below, it is
  // at rest.
  map.isMoving.mockReturnValueOnce(true);
  root.append(dock('right', 700, 60, 300, 500));
  await settle();
  expect(map.easeTo).not.toHaveBeenCalled();

  map.once.mock.lastCall?.[1]();
  await settle();
  expect(map.easeTo).toHaveBeenCalledOnce();
});

test('a camera that follows the aircraft, and so never rests, gets its padding on the way', async () => {
  // The movestart listener learns that this is a follow move, so the padding is set at once and
  // does not wait for an end.
  map.on.mock.lastCall?.[1]({ isFollowing: true });
  map.isMoving.mockReturnValueOnce(true);
  root.append(dock('right', 700, 60, 300, 500));
  await settle();
  expect(map.setPadding).toHaveBeenLastCalledWith(withPanel);
  expect(map.easeTo).not.toHaveBeenCalled();
});

test('panels keep to the room between the docks, as long as there is any to speak of', async () => {
  const open = async (panel: HTMLElement) => {
    panel.dataset.mapProfileInset = '';
    root.append(panel);
    await settle();
    return ['left', 'right'].map((side) => root.style.getPropertyValue(`--map-profile-${side}`));
  };
  expect(await open(dock('right', 700, 60, 300, 500))).toEqual(['', '312px']);
  // The right panel is still there, so 1000 - 600 - 300 leaves 100 px, less than the 160 needed,
  // and both variables are emptied.
  expect(await open(dock('left', 0, 60, 600, 500))).toEqual(['', '']);
});

test('what moves on the map measures nothing', async () => {
  const popup = document.createElement('div');
  root.append(popup);
  await settle();
  // Forgets the measuring done so far. Any recompute would measure the root again, so a call from
  // here on gives it away.
  vi.mocked(root.getBoundingClientRect).mockClear();
  popup.style.transform = 'translate(10px)';
  popup.append('EDDB');
  await settle();
  expect(root.getBoundingClientRect).not.toHaveBeenCalled();
});

test('a card lies beside a panel that the profile goes under, where there is room for both', async () => {
  const startsAt = (name: string) => root.style.getPropertyValue(`--map-${name}-left`);
  root.append(dock('left', 16, 60, 320, 260));
  await settle();
  // The dock ends at 16 + 320 = 336, and the gap makes 348. Without the inset mark it bounds the
  // card but not the profile.
  expect([startsAt('profile'), startsAt('card')]).toEqual(['', '348px']);
  // Between the two docks 1000 - 336 - 400 = 264 px remain, too few for a card.
  const airport = dock('right', 600, 60, 400, 500);
  airport.dataset.mapProfileInset = '';
  root.append(airport);
  await settle();
  expect(startsAt('card')).toBe('');
});
