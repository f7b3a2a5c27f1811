import { create } from 'zustand';

interface LaunchState {
  selectedAircraft: { name: string } | null;
  /** An aircraft that is to be selected by its name once the installed ones are known. */
  pendingAircraftName: string | null;
  isLaunching: boolean;
  setPendingAircraftName: (name: string | null) => void;
}

/** What the pilot has chosen for the next flight. */
export const useLaunchStore = create<LaunchState>()((set) => ({
  selectedAircraft: null,
  pendingAircraftName: null,
  isLaunching: false,
  setPendingAircraftName: (pendingAircraftName) => set({ pendingAircraftName }),
}));
