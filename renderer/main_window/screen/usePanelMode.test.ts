// @vitest-environment happy-dom

import { onMap } from '@app/map/testOnMap';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useAppStore } from '@app/stores/useAppStore';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import type { AirportData } from '@common/airports/airportData';
import { act, cleanup, renderHook } from '@testing-library/react';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { afterEach, expect, test } from 'vitest';
import { usePanelMode } from './usePanelMode';

afterEach(cleanup);

let root: HTMLElement;

/** In a window of a width in root-font units. */
function panelMode(widthRem: number, airportPanelShown: boolean) {
  // The empty object only has to be something other than null, as the airport's contents are not
  // read here.
  useAppStore.setState({
    selectedAirportData: airportPanelShown ? ({} as AirportData) : null,
  });
  root = document.createElement('div');
  // Nothing is laid out here, so the width is defined by hand, at 16 px to the unit.
  Object.defineProperty(root, 'clientWidth', { value: widthRem * 16 });
  // Without a top dock the hook would return before measuring.
  root.innerHTML = '<div data-map-dock="top"></div>';
  const map = { getContainer: () => ({ parentElement: root }) };
  renderHook(usePanelMode, onMap(map as unknown as MapLibreMap));
  // Hands out the getter and not a state, so that a test can read the mode again after later
  // changes.
  return usePanelModeStore.getState;
}

// Each width sits at a limit once the margins of 22 are taken off: 67.9 gives 45.9, below 46,
// while 68 gives exactly 46, which is no longer below. Likewise 88.5 gives 66.5 and 68.5 gives
// 46.5.
test.each([
  [67.9, true, { singlePanel: true, inlineExplore: true }],
  [68, true, { singlePanel: false, inlineExplore: true }],
  [88.5, true, { singlePanel: false, inlineExplore: false }],
  [68.5, false, { singlePanel: false, inlineExplore: false }],
])('a window %f wide, airport panel shown: %s', (width, airportPanelShown, mode) => {
  document.documentElement.style.fontSize = '16px';
  expect(panelMode(width, airportPanelShown)()).toMatchObject(mode);
});

test('the panel that was used last is the active one', () => {
  const mode = panelMode(60, true);
  // A new object each time, since the hook compares requests by identity.
  const openTab = (tab: 'info' | 'proc') =>
    act(() => useAppStore.setState({ pendingAirportTab: { icao: 'EDDB', tab } }));
  const openPlanner = (explore: 'routes' | null) =>
    act(() => usePlanBuilderStore.setState({ isOpen: true, explore }));

  openTab('proc');
  expect(mode().activePanel).toBe('airport');
  openPlanner(null);
  expect(mode().activePanel).toBe('planner');
  openTab('info');
  expect(mode().activePanel).toBe('airport');
  // The planner is open already, so it is the change of explore from null that makes it active.
  openPlanner('routes');
  expect(mode().activePanel).toBe('planner');
});

test('the airport panel makes room for a bar that comes into a place kept for it', async () => {
  panelMode(60, true);
  const bar = document.createElement('div');
  bar.className = 'pointer-events-auto';
  // The bar ends at 98 + 40 = 138 px, the figure expected below.
  bar.getBoundingClientRect = () => new DOMRect(0, 98, 960, 40);
  root.firstElementChild?.append(bar);
  // Polled, because a mutation observer calls back later and not within append.
  await expect
    .poll(() => root.style.getPropertyValue('--map-airport-top'))
    .toBe('calc(138px + 0.75rem)');
});
