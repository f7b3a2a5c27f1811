/*
 * Reads the settings store again from its saved copy when a storage event names its key. Browsers
 * send that event to the other windows of the same origin, not to the one that wrote.
 */
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';

/** Takes over the settings that another window has changed. */
export function useSettingsStorageSync(): void {
  useEffect(() => {
    const restore = ({ key }: StorageEvent) => {
      if (key === STORAGE_KEYS.settings) void useSettingsStore.persist.rehydrate();
    };
    addEventListener('storage', restore);
    return () => removeEventListener('storage', restore);
  }, []);
}
