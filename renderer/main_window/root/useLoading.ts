/*
 * Runs one load when the component mounts, and keeps its state for the screen. load asks for the
 * status first, and stops there if no path is set or the cache is enough; otherwise it starts the
 * back end, while progress events move the state on. Both ways go through update, which calls
 * onComplete when the state turns complete, with true if no files had to be read.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { askUntilConnected } from '@app/stores/remoteConnectionState';
import { showNavFileFaults } from '@app/ui/showNavFileFaults';
import { describeError } from '@common/text/errors';
import i18next from 'i18next';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  LOADING_START,
  type LoadingState,
  loadedFromCache,
  withEverythingLoaded,
  withProgress,
} from './loadingState';

/** Another page has begun the load: this one follows its progress. */
const ALREADY_LOADING = 'Loading already in progress';

/** Has the back end load what the cache lacks, and follows it to the end or to a failure. */
export function useLoading(onComplete: (fromCache: boolean) => void) {
  const [state, setState] = useState(LOADING_START);
  const [lastNewsAt, setLastNewsAt] = useState(Date.now);
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    // The effect runs once, so `state` in here would stay at its first value. Events and answers
    // build on this variable instead, which holds the latest state.
    let current = LOADING_START;
    let isMounted = true;

    function update(next: LoadingState): void {
      if (!isMounted) return;
      // A progress event and the final answer can both report the end. Only the step from
      // incomplete to complete calls onComplete, so the second report does not call it again.
      const wasComplete = current.isComplete;
      current = next;
      setState(next);
      if (next.isComplete && !wasComplete) complete(!next.hasReadFiles);
    }
    const fail = (text: string) => update({ ...current, failure: { ...current.failure, text } });

    async function load(): Promise<void> {
      const { xplanePath, status } = await appAPI.getLoadingStatus();
      if (!xplanePath) {
        update({ ...current, message: { messageKey: 'loading.configurationRequired' } });
        fail(i18next.t('loading.pathNotConfigured'));
        return;
      }
      const cached = loadedFromCache(current, status);
      if (cached) {
        // Nothing else says that X-Plane's own data take the place of a file that is damaged inside.
        const ignoredFiles = status.ignoredFiles.filter(({ fault }) => fault === 'unreadable');
        if (!appAPI.isRemoteClient) showNavFileFaults({ ...status, ignoredFiles });
        update(cached);
        return;
      }
      const answer = await appAPI.startLoading();
      if (!answer.success) {
        if (answer.error !== ALREADY_LOADING) fail(answer.error);
        return;
      }
      showNavFileFaults(answer.status);
      // With no airports the state stays as the progress events left it, and is not declared
      // complete here.
      if (answer.status.airports.count > 0) update(withEverythingLoaded(current));
    }

    // Subscribed before load is called, so that the first progress of a load started here is not
    // missed.
    const unsubscribe = appAPI.onLoadingProgress((progress) => {
      setLastNewsAt(Date.now());
      update(withProgress(current, progress));
    });
    askUntilConnected(load).catch((error: unknown) => {
      rendererLogger.error('Loading failed', error);
      fail(describeError(error));
    });
    return () => {
      isMounted = false;
      unsubscribe();
    };
  }, []);

  return { state, lastNewsAt };
}
