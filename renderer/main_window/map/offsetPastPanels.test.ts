// @vitest-environment happy-dom
import type { Map as MapLibreMap } from 'maplibre-gl';
import { afterEach, expect, test } from 'vitest';
import { offsetPastPanels } from './offsetPastPanels';

afterEach(() => document.body.replaceChildren());

function addElement(rect: DOMRect): HTMLElement {
  const element = document.createElement('div');
  // The test environment does no layout, so each element is given its rectangle.
  element.getBoundingClientRect = () => rect;
  document.body.append(element);
  return element;
}

// The middle of the free map is at 600, 350. The second panel leaves 250 above it, from 100 to
// 350, whose centre 225 lies 125 higher. The third leaves 400 on its right, whose centre 800 lies
// 200 further.
test.each<[string, DOMRect, [number, number]]>([
  ['off the middle', new DOMRect(700, 400, 300, 200), [0, 0]],
  ['over the middle, with most room above it', new DOMRect(300, 350, 500, 250), [0, -125]],
  ['over the middle, with most room on its right', new DOMRect(200, 100, 400, 500), [200, 0]],
])('a panel %s', (_case, panel, offset) => {
  addElement(panel).dataset.mapFloat = '';
  const container = addElement(new DOMRect(0, 0, 1000, 600));
  // The free map lies from 200 to 1000 across, and from 100 to 600 down.
  const map = { getContainer: () => container, getPadding: () => ({ left: 200, top: 100 }) };
  expect(offsetPastPanels(map as unknown as MapLibreMap)).toEqual(offset);
});
