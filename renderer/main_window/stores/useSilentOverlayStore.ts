import { create } from 'zustand';
import type { OverlayId } from './overlays';

/** The terrain has its switches among the settings. */
type SilentOverlay = OverlayId | 'terrain';

interface SilentOverlayState {
  silentOverlays: readonly SilentOverlay[];
  setSilent: (id: SilentOverlay, isSilent: boolean) => void;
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
