// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { standBesidePanels } from './standBesidePanels';

/**
 * The tests supply the layout by hand: the rectangle for what is measured on the page, the offsets
 * for where an element stands by itself.
 */
function place(dock: string, ...bounds: [x: number, y: number, width: number, height: number]) {
  const element = document.createElement('aside');
  element.dataset.mapDock = dock;
  const rect = new DOMRect(...bounds);
  element.getBoundingClientRect = () => rect;
  Object.defineProperties(element, { offsetLeft: { value: rect.x }, offsetTop: { value: rect.y } });
  return element;
}

// The left panel starts at 100, so its heights end it at 380, 420 or 480, against a corner at 400
// and a strip at 470. Folded, it reaches 16 + 48 = 64, short of the corner at 72. The 372px moves
// that corner to 444, just past the panel's edge at 432.
test.each([
  ['ends above them', { width: 416, height: 280, airport: 0 }, ['', '']],
  ['covers the compass', { width: 416, height: 320, airport: 0 }, ['', '372px']],
  ['reaches down to the flight strip', { width: 416, height: 380, airport: 0 }, ['372px', '372px']],
  ['is folded, beside the compass', { width: 48, height: 380, airport: 0 }, ['', '']],
  ['leaves no room beside it', { width: 416, height: 380, airport: 620 }, ['', '']],
])('a panel that %s', (_name, { width, height, airport }, moves) => {
  const root = place('', 0, 0, 1200, 640);
  const float = document.createElement('div');
  float.dataset.mapFloat = '';
  float.append(place('bottom', 236, 470, 784, 62));
  root.append(
    float,
    place('corner', 72, 400, 86, 105),
    place('left', 16, 100, width, height),
    place('right', 1200 - airport, 100, airport, 500),
  );
  standBesidePanels(root);
  const moved = ['strip', 'corner'].map((name) => root.style.getPropertyValue(`--map-${name}-x`));
  expect(moved).toEqual(moves);
});
