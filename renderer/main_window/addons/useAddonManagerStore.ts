import type { InstallTask } from '@common/addons/installTask';
import type { AddonTabId } from '@common/app/appAction';
import { create } from 'zustand';

/** What the pilot has begun in an X-Plane folder. It waits also while the manager is closed. */
interface BegunWork {
  /** How the scenery packs were moved, by folder name, until that is saved or discarded. */
  unsavedOrder: string[] | null;
  /** The add-ons that were found in archives and folders, until they are installed. */
  foundAddons: readonly InstallTask[];
  /** Those of them that are to be installed. */
  chosenAddonIds: ReadonlySet<string>;
}

interface AddonManagerState extends BegunWork {
  /** Stays while the window is open, also while the manager is closed. */
  tab: AddonTabId;
  /** A row is being dragged: Escape then lets it go, and leaves the manager open. */
  isDragging: boolean;
}

export const NOTHING_BEGUN: BegunWork = {
  unsavedOrder: null,
  foundAddons: [],
  chosenAddonIds: new Set(),
};

export const useAddonManagerStore = create<AddonManagerState>()(() => ({
  tab: 'installed',
  isDragging: false,
  ...NOTHING_BEGUN,
}));

export const showAddonTab = (tab: AddonTabId) => useAddonManagerStore.setState({ tab });
