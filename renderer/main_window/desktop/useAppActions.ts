import { trackEvent } from '@app/analytics/trackEvent';
import type { AppAction } from '@common/app/appAction';
import { useEffect, useEffectEvent, useRef } from 'react';
import { runAppAction } from './runAppAction';

/** Carries out app links and opened files once the program is ready for them. */
export function useAppActions(isReady: boolean): void {
  const waiting = useRef<AppAction[]>([]);
  const receive = useEffectEvent((action: AppAction) => {
    if (isReady) start(action);
    else waiting.current.push(action);
  });
  useEffect(() => appAPI.onAppAction((action) => receive(action)), []);

  useEffect(() => {
    // What waits in the back end is meant for the desktop.
    if (!isReady || appAPI.isRemoteClient) return;
    let isCurrent = true;
    void appAPI.takePendingActions().then((pending) => {
      if (!isCurrent) return;
      for (const action of [...pending, ...waiting.current.splice(0)]) start(action);
    });
    return () => {
      isCurrent = false;
    };
  }, [isReady]);
}

function start(action: AppAction): void {
  if (action.kind !== 'new-start-needed') {
    trackEvent('deep_link_opened', { action: action.kind, source: action.source ?? 'none' });
  }
  void runAppAction(action);
}
