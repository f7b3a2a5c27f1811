// @vitest-environment happy-dom
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useAppStore } from '@app/stores/useAppStore';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { usePanelMode } from './usePanelMode';

afterEach(cleanup);

/** In a window of a width in root-font units. */
function panelMode(widthRem: number, airportPanelShown: boolean) {
  const root = document.createElement('div');
  Object.defineProperty(root, 'clientWidth', { value: widthRem * 16 });
  const refs = { rootRef: { current: root }, topDockRef: { current: root } };
  return renderHook(() => usePanelMode({ ...refs, airportPanelShown })).result;
}

test.each([
  [67.9, true, { singlePanel: true, inlineExplore: true }],
  [68, true, { singlePanel: false, inlineExplore: true }],
  [88.5, true, { singlePanel: false, inlineExplore: false }],
  [68.5, false, { singlePanel: false, inlineExplore: false }],
])('a window %f wide, airport panel shown: %s', (width, airportPanelShown, mode) => {
  document.documentElement.style.fontSize = '16px';
  expect(panelMode(width, airportPanelShown).current).toMatchObject(mode);
});

test('the panel that was used last is the active one', () => {
  const mode = panelMode(60, true);
  const openTab = (tab: 'info' | 'proc') =>
    act(() => useAppStore.setState({ pendingAirportTab: { icao: 'EDDB', tab } }));
  const openPlanner = (explore: 'routes' | null) =>
    act(() => usePlanBuilderStore.setState({ isOpen: true, explore }));

  openTab('proc');
  expect(mode.current.activePanel).toBe('airport');
  openPlanner(null);
  expect(mode.current.activePanel).toBe('planner');
  openTab('info');
  expect(mode.current.activePanel).toBe('airport');
  openPlanner('routes');
  expect(mode.current.activePanel).toBe('planner');
});
