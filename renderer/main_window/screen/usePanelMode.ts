/*
 * Measures the window and its top bars, and publishes the result as panel modes in a store and as
 * style variables on the screen element. A layout effect measures at once and again when sizes or
 * the top dock's children change. A second effect, independent of the first, watches the app and
 * planner stores and makes the panel that was used last the active one.
 */
import { useMap } from '@app/map/MapContext';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { pageRect } from '@app/ui/pagePixels';
import { screenOf } from '@app/ui/panels/docks';
import { setRootVariable } from '@app/ui/panels/setRootVariable';
import { useIsAirportPanelShown, usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { useEffect, useLayoutEffect } from 'react';

/** Widths are compared in root-font units, less what the panels' margins take. */
const MARGINS = 22;
/**
 * With the margins added back, a window below 46 + 22 = 68 units gets a single panel.
 */
const SINGLE_PANEL_BELOW = 46;
/**
 * In window widths these are 68.5 and 88.5 units: the shown airport panel costs 20 more.
 */
const INLINE_EXPLORE_BELOW = { airportHidden: 46.5, airportShown: 66.5 };

/** With its margin, in root-font units. */
const AIRPORT_PANEL_WIDTH = 21;

/** How far down the bars reach that stand over the right edge of the screen, as wide as given. */
function lowestEdge(bars: readonly Element[], root: Element, width: number): number {
  // A bar counts if it has a width and reaches into the strip at the right. With the right edge at
  // 1280 and a strip of 336, its own right edge must lie beyond 944.
  const { right, top } = pageRect(root);
  const bottoms = bars
    .map(pageRect)
    .filter((bar) => bar.width > 0 && bar.right > right - width)
    .map((bar) => bar.bottom - top);
  // The 0 covers the case of no bars, where Math.max alone would give -Infinity.
  return Math.max(0, ...bottoms);
}

/** Decides how many side panels a window has room for, and which one folds. */
export function usePanelMode(): void {
  const map = useMap();
  const isAirportShown = useIsAirportPanelShown();
  const fontSize = useSettingsStore((state) => state.appearance.fontSize);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the font size changes what is measured
  useLayoutEffect(() => {
    const root = screenOf(map);
    const topDock = root?.querySelector<HTMLElement>('[data-map-dock="top"]');
    if (!root || !topDock) return;
    const measure = () => {
      const rootFontPx = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
      // For example, 1088 px at 16 px to the unit are 68, less 22 is 46, just enough for two
      // panels.
      const width = root.clientWidth / rootFontPx - MARGINS;
      const singlePanel = width < SINGLE_PANEL_BELOW;
      const inlineExplore =
        width <
        (isAirportShown ? INLINE_EXPLORE_BELOW.airportShown : INLINE_EXPLORE_BELOW.airportHidden);
      usePanelModeStore.setState({ singlePanel, inlineExplore });
      setRootVariable(root, '--map-panel-top', `calc(${topDock.offsetHeight}px + 0.75rem)`);
      const bars = [...topDock.querySelectorAll('.pointer-events-auto')];
      const airportTop = lowestEdge(bars, root, AIRPORT_PANEL_WIDTH * rootFontPx);
      setRootVariable(root, '--map-airport-top', `calc(${airportTop}px + 0.75rem)`);
      for (const bar of bars) sizes.observe(bar);
    };
    const sizes = new ResizeObserver(measure);
    // A bar may come into a place that was kept for it.
    const rows = new MutationObserver(measure);
    // Must come after both observers are created, since measure uses sizes and would throw before
    // its declaration has run.
    measure();
    sizes.observe(root);
    sizes.observe(topDock);
    rows.observe(topDock, { childList: true });
    return () => {
      sizes.disconnect();
      rows.disconnect();
    };
  }, [map, isAirportShown, fontSize]);

  useEffect(() => {
    const { activatePanel } = usePanelModeStore.getState();
    const endApp = useAppStore.subscribe((now, before) => {
      // Compared with the state before, so that only the change counts and not every later update
      // while the sidebar is shown.
      const sidebarOpened = now.showSidebar && !before.showSidebar;
      const airportOpened =
        now.selectedAirportData !== null && now.selectedAirportData !== before.selectedAirportData;
      const tabAsked =
        now.pendingAirportTab !== null && now.pendingAirportTab !== before.pendingAirportTab;
      // A start at another airport than the selected one does not bring the airport panel forward.
      const startPicked =
        now.startPosition !== before.startPosition &&
        now.startPosition !== null &&
        now.startPosition.airport === now.selectedICAO;
      if (sidebarOpened || airportOpened || tabAsked || startPicked) activatePanel('airport');
    });
    // A subscription reports only later changes, so the present state is copied first.
    usePanelModeStore.setState({ isPlannerOpen: usePlanBuilderStore.getState().isOpen });
    const endPlanner = usePlanBuilderStore.subscribe((now, before) => {
      usePanelModeStore.setState({ isPlannerOpen: now.isOpen });
      const opened = !before.isOpen;
      const exploreAsked = now.explore !== null && now.explore !== before.explore;
      // Leaving the rail counts as use, even though the planner was open all along.
      const unfolded = before.panel === 'rail' && now.panel !== 'rail';
      if (now.isOpen && (opened || exploreAsked || unfolded)) activatePanel('planner');
    });
    return () => {
      endApp();
      endPlanner();
    };
  }, []);
}
