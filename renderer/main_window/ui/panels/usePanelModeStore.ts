import { useAppStore } from '@app/stores/useAppStore';
import { create } from 'zustand';

export type SidePanel = 'planner' | 'airport';

interface PanelModeState {
  isPlannerOpen: boolean;
  /** The window has room for one side panel only. */
  singlePanel: boolean;
  /** The explore tab is drawn inside the planner instead of beside it. */
  inlineExplore: boolean;
  /** Was used last, and stays open where there is room for one. */
  activePanel: SidePanel;
  activatePanel: (panel: SidePanel) => void;
  /** By the pilot, or to leave room for a flight. */
  isAirportFolded: boolean;
  foldAirport: (isAirportFolded: boolean) => void;
  /** Whatever keeps the open airport's panel narrow. */
  unfoldAirport: () => void;
}

export const usePanelModeStore = create<PanelModeState>()((set) => ({
  isPlannerOpen: false,
  singlePanel: false,
  inlineExplore: false,
  activePanel: 'planner',
  activatePanel: (activePanel) => set({ activePanel }),
  isAirportFolded: false,
  foldAirport: (isAirportFolded) => set({ isAirportFolded }),
  unfoldAirport: () => set({ activePanel: 'airport', isAirportFolded: false }),
}));

export const useIsAirportPanelShown = (): boolean =>
  useAppStore((state) => state.showSidebar && state.selectedAirportData !== null);

/** Whether a side panel is to draw itself narrow, to leave room for the other one. */
export function useMustFold(panel: SidePanel): boolean {
  const isAirportShown = useIsAirportPanelShown();
  const isOtherInFront = usePanelModeStore(
    (state) => state.singlePanel && state.isPlannerOpen && state.activePanel !== panel,
  );
  return isOtherInFront && isAirportShown;
}
