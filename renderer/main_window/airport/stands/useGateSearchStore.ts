import { create } from 'zustand';

interface GateSearchState {
  /** Places in the airport's list of stands; null while nothing is searched. */
  matches: number[] | null;
  setMatches: (matches: number[] | null) => void;
}

/** What the search for a stand has found. */
export const useGateSearchStore = create<GateSearchState>()((set) => ({
  matches: null,
  setMatches: (matches) => set({ matches }),
}));
