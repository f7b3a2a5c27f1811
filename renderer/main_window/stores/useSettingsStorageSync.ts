import { useEffect } from 'react';
import { STORAGE_KEYS } from './storageKeys';
import { useSettingsStore } from './useSettingsStore';

/** Takes over what another window of the installation has changed in the settings. */
export function useSettingsStorageSync(): void {
  useEffect(() => {
    const restore = ({ key }: StorageEvent) => {
      if (key === STORAGE_KEYS.settings) void useSettingsStore.persist.rehydrate();
    };
    window.addEventListener('storage', restore);
    return () => window.removeEventListener('storage', restore);
  }, []);
}
