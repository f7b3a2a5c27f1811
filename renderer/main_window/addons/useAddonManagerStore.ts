import type { AddonTabId } from '@common/app/appAction';
import { create } from 'zustand';

interface AddonManagerState {
  /** Stays while the window is open, also while the manager is closed. */
  tab: AddonTabId;
  /** A row is being dragged: Escape then lets it go, and leaves the manager open. */
  isDragging: boolean;
  /** How the pilot has moved the scenery packs, by folder name, until that is saved or discarded. */
  unsavedOrder: string[] | null;
}

export const useAddonManagerStore = create<AddonManagerState>()(() => ({
  tab: 'installed',
  isDragging: false,
  unsavedOrder: null,
}));

export const showAddonTab = (tab: AddonTabId) => useAddonManagerStore.setState({ tab });
