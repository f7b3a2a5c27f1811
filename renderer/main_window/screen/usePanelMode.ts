import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { setRootVariable } from './setRootVariable';

type SidePanel = 'planner' | 'airport';

interface PanelModeInput {
  rootRef: RefObject<HTMLElement | null>;
  topDockRef: RefObject<HTMLElement | null>;
  airportPanelShown: boolean;
}

interface PanelMode {
  /** The window has room for one side panel only. */
  singlePanel: boolean;
  /** The explore tab is drawn inside the planner instead of beside it. */
  inlineExplore: boolean;
  activePanel: SidePanel;
  setActivePanel: (panel: SidePanel) => void;
}

/** Widths are compared in root-font units, less what the panels' margins take. */
const MARGINS = 22;
const SINGLE_PANEL_BELOW = 46;
const INLINE_EXPLORE_BELOW = { airportHidden: 46.5, airportShown: 66.5 };

/** Decides how many side panels a window has room for, and which one folds. */
export function usePanelMode({
  rootRef,
  topDockRef,
  airportPanelShown,
}: PanelModeInput): PanelMode {
  const fontSize = useSettingsStore((state) => state.appearance.fontSize);
  const [flags, setFlags] = useState({ singlePanel: false, inlineExplore: false });
  const [activePanel, setActivePanel] = useState<SidePanel>('planner');

  // biome-ignore lint/correctness/useExhaustiveDependencies: the font size changes what is measured
  useLayoutEffect(() => {
    const root = rootRef.current;
    const topDock = topDockRef.current;
    if (!root || !topDock) return;
    const measure = () => {
      const rootFontPx = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
      const width = root.clientWidth / rootFontPx - MARGINS;
      const singlePanel = width < SINGLE_PANEL_BELOW;
      const inlineExplore =
        width <
        (airportPanelShown
          ? INLINE_EXPLORE_BELOW.airportShown
          : INLINE_EXPLORE_BELOW.airportHidden);
      setFlags((current) =>
        current.singlePanel === singlePanel && current.inlineExplore === inlineExplore
          ? current
          : { singlePanel, inlineExplore },
      );
      setRootVariable(root, '--map-panel-top', `calc(${topDock.offsetHeight}px + 0.75rem)`);
    };
    measure();
    const sizes = new ResizeObserver(measure);
    sizes.observe(root);
    sizes.observe(topDock);
    return () => sizes.disconnect();
  }, [rootRef, topDockRef, airportPanelShown, fontSize]);

  useEffect(() => {
    const endApp = useAppStore.subscribe((now, before) => {
      const sidebarOpened = now.showSidebar && !before.showSidebar;
      const airportOpened =
        now.selectedAirportData !== null && now.selectedAirportData !== before.selectedAirportData;
      const tabAsked =
        now.pendingAirportTab !== null && now.pendingAirportTab !== before.pendingAirportTab;
      const startPicked =
        now.startPosition !== before.startPosition &&
        now.startPosition !== null &&
        now.startPosition.airport === now.selectedICAO;
      if (sidebarOpened || airportOpened || tabAsked || startPicked) setActivePanel('airport');
    });
    const endPlanner = usePlanBuilderStore.subscribe((now, before) => {
      const opened = !before.isOpen;
      const exploreAsked = now.explore !== null && now.explore !== before.explore;
      const unfolded = before.panel === 'rail' && now.panel !== 'rail';
      if (now.isOpen && (opened || exploreAsked || unfolded)) setActivePanel('planner');
    });
    return () => {
      endApp();
      endPlanner();
    };
  }, []);

  return { ...flags, activePanel, setActivePanel };
}
