import { useEffect } from 'react';
import { useSettingsStore } from './useSettingsStore';

/** Keeps the back end on the port of X-Plane's web API that the desktop's settings name. */
export function useWebApiPortSync(): void {
  const port = useSettingsStore((state) => state.launcher.webApiPort);
  useEffect(() => {
    if (!appAPI.isRemoteClient) void xplaneServiceAPI.setPort(port);
  }, [port]);
}
