import { create } from 'zustand';

/** The panels, in the order in which the menu lists them. */
export const DEBUG_PANELS = [
  { id: 'map', label: 'Map' },
  { id: 'layers', label: 'Layers' },
  { id: 'network', label: 'Net' },
  { id: 'perf', label: 'Perf' },
  { id: 'state', label: 'State' },
  { id: 'db', label: 'DB' },
] as const;

export type DebugPanelId = (typeof DEBUG_PANELS)[number]['id'];

export interface DetachedPanel {
  id: DebugPanelId;
  /** Where its frame first stands, in pixels. */
  x: number;
  y: number;
}

interface DebugPanelState {
  /** The open panels, in the order in which they were opened. */
  detached: DetachedPanel[];
  togglePanel: (id: DebugPanelId) => void;
  closePanel: (id: DebugPanelId) => void;
}

const CASCADE_PX = 30;

export const useDebugPanelStore = create<DebugPanelState>()((set, get) => ({
  detached: [],
  togglePanel: (id) => {
    const { detached, closePanel } = get();
    if (detached.some((panel) => panel.id === id)) {
      closePanel(id);
      return;
    }
    const x = Math.round(window.innerWidth / 2 - 160);
    const y = Math.round(window.innerHeight / 3 + CASCADE_PX * detached.length);
    set({ detached: [...detached, { id, x, y }] });
  },
  closePanel: (id) =>
    set(({ detached }) => ({ detached: detached.filter((panel) => panel.id !== id) })),
}));
