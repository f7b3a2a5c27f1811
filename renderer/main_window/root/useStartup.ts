import { trackEvent } from '@app/analytics/trackEvent';
import { rendererLogger } from '@app/logging/rendererLogger';
import { cacheAirportList, loadAirportList } from '@app/queries/useAirportList';
import { askUntilConnected } from '@app/stores/remoteConnectionState';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { durationBucket } from '@common/analytics/buckets';
import { describeError } from '@common/text/errors';
import { startTransition, useCallback, useEffect, useRef, useState } from 'react';
import { findMissingFolder } from './findMissingFolder';

export type Startup = ReturnType<typeof useStartup>;
type StartupPhase = 'checking' | 'setup' | 'loading' | 'error' | 'ready';

/** Takes the window from its first moment to the main screen, and keeps the airports current. */
export function useStartup() {
  const [phase, setPhase] = useState<StartupPhase>('checking');
  const [errorMessage, setErrorMessage] = useState<string | null>(null);
  const [missingFolder, setMissingFolder] = useState<string | null>(null);
  const cameThroughSetup = useRef(false);

  const load = useCallback(() => setPhase('loading'), []);
  const configure = useCallback(() => {
    cameThroughSetup.current = true;
    setPhase('setup');
  }, []);

  const finish = useCallback(async (fromCache: boolean) => {
    try {
      const hasEarlyList = fromCache && !cameThroughSetup.current;
      if (hasEarlyList) await loadAirportList();
      else await refreshAirports();
    } catch (error) {
      rendererLogger.error('Failed to fetch airports after loading', error);
      setErrorMessage(describeError(error));
      setPhase('error');
      return;
    }
    // The loading screen stays until the map's code is there.
    startTransition(() => setPhase('ready'));
    openHomeAirport();
    // How long the pilot takes to choose a folder says nothing about the program's speed.
    if (cameThroughSetup.current) return;
    trackEvent('app_ready', {
      startup: durationBucket(performance.now()),
      from_cache: fromCache,
    });
  }, []);

  useEffect(
    () =>
      appAPI.onAirportsUpdated(() => {
        refreshAirports().catch((error: unknown) =>
          rendererLogger.error('Failed to refresh airports after resync', error),
        );
      }),
    [],
  );

  useEffect(() => {
    // Most starts need no load. The back end makes the list while the page gets the map ready.
    loadAirportList().catch(() => undefined); // Asked for again when it is due.
    askUntilConnected(findMissingFolder).then(
      (missing) => {
        setMissingFolder(missing);
        if (missing === null) load();
        else configure();
      },
      (error: unknown) => {
        rendererLogger.warn('Could not learn whether X-Plane is set up', error);
        configure();
      },
    );
  }, [load, configure]);

  return { phase, errorMessage, missingFolder, load, configure, finish };
}

async function refreshAirports(): Promise<void> {
  cacheAirportList(await askUntilConnected(() => airportAPI.getAirports()));
}

function openHomeAirport(): void {
  const { homeIcao, autoNavigateHomeOnStart } = useSettingsStore.getState().airports;
  if (homeIcao && autoNavigateHomeOnStart) useAppStore.getState().requestSelectAirport(homeIcao);
}
