import { rendererLogger } from '@app/logging/rendererLogger';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';

/** Tells the back end what X-Plane is started with, for launches from tablets. */
export function useStartOptionsSync(): void {
  const extraArgs = useSettingsStore((state) => state.launcher.customLaunchArgs);
  const environment = useSettingsStore((state) => state.launcher.launchEnv);
  useEffect(() => {
    if (appAPI.isRemoteClient) return;
    launcherAPI
      .setStartOptions(extraArgs, environment)
      .catch((error: unknown) => rendererLogger.warn('Could not set the start options', error));
  }, [extraArgs, environment]);
}
