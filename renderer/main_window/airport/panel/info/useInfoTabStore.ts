import { create } from 'zustand';

interface InfoTabState {
  showAllFrequencies: boolean;
  /** Only the runways in use. */
  runwaysCompact: boolean;
  /** Only the frequencies that somebody answers on the online network. */
  frequenciesCompact: boolean;
  rawMetarExpanded: boolean;
  toggle: (choice: Exclude<keyof InfoTabState, 'toggle'>) => void;
}

/** How the pilot reads the tab, from one airport to the next. */
export const useInfoTabStore = create<InfoTabState>((set) => ({
  showAllFrequencies: false,
  runwaysCompact: true,
  frequenciesCompact: true,
  rawMetarExpanded: false,
  toggle: (choice) => set((state) => ({ [choice]: !state[choice] })),
}));
