import { create } from 'zustand';

interface InfoTabState {
  showAllFrequencies: boolean;
  /** Show only what is in use, */
  runwaysCompact: boolean;
  /** and who is online. */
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
