import { create } from 'zustand';
import type { MapOverlayId } from './overlays';

interface SilentOverlayState {
  silentOverlays: readonly MapOverlayId[];
  setSilent: (id: MapOverlayId, isSilent: boolean) => void;
}

/** The overlays that are switched on, but whose service doesn't answer. */
export const useSilentOverlayStore = create<SilentOverlayState>()((set) => ({
  silentOverlays: [],
  setSilent: (id, isSilent) =>
    set((state) => {
      if (state.silentOverlays.includes(id) === isSilent) return state;
      const others = state.silentOverlays.filter((other) => other !== id);
      return { silentOverlays: isSilent ? [...others, id] : others };
    }),
}));
