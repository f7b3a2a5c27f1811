import type { XPlaneState } from '@common/sim/xplaneState';
import { create } from 'zustand';

interface XPlaneStateStore {
  /** The latest state of the simulator; null while nothing is known. */
  state: XPlaneState | null;
  connected: boolean;
  /** It should send, and doesn't: what is known of it may hold no more. */
  isSilent: boolean;
  setState: (state: XPlaneState | null) => void;
  setConnected: (connected: boolean) => void;
  setSilent: () => void;
}

export const useXPlaneStateStore = create<XPlaneStateStore>()((set) => ({
  state: null,
  connected: false,
  isSilent: false,
  setState: (state) => set({ state, isSilent: false }),
  setConnected: (connected) => set({ connected }),
  setSilent: () => set({ isSilent: true }),
}));
