import type { XPlaneState } from '@common/sim/xplaneState';
import { create } from 'zustand';

interface XPlaneStateStore {
  /** The latest state of the simulator; null while nothing is known. */
  state: XPlaneState | null;
  connected: boolean;
  setState: (state: XPlaneState | null) => void;
  setConnected: (connected: boolean) => void;
}

export const useXPlaneStateStore = create<XPlaneStateStore>()((set) => ({
  state: null,
  connected: false,
  setState: (state) => set({ state }),
  setConnected: (connected) => set({ connected }),
}));
