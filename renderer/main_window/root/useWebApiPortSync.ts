import { rendererLogger } from '@app/logging/rendererLogger';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';

/** Keeps the back end on the simulator's port that the pilot has set. */
export function useWebApiPortSync(): void {
  const port = useSettingsStore((state) => state.launcher.webApiPort);
  useEffect(() => {
    if (appAPI.isRemoteClient) return;
    xplaneServiceAPI
      .setPort(port)
      .catch((error: unknown) => rendererLogger.warn("Could not set the simulator's port", error));
  }, [port]);
}
