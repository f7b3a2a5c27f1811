/*
 * Follows the browser's online state through useSyncExternalStore and shows a warning strip while
 * it is false.
 */
import { useSyncExternalStore } from 'react';
import { useTranslation } from 'react-i18next';
import { WarningStrip } from './WarningStrip';

/**
 * Defined outside the component to keep its identity; a new function on each render would make
 * React subscribe anew each time.
 */
function subscribe(listener: () => void): () => void {
  // One abort takes both listeners off.
  const listening = new AbortController();
  for (const event of ['online', 'offline']) {
    window.addEventListener(event, listener, { signal: listening.signal });
  }
  return () => listening.abort();
}

const isOnline = () => navigator.onLine;

/** Says so while the computer is offline. */
export function OfflineBanner() {
  const { t } = useTranslation();
  const online = useSyncExternalStore(subscribe, isOnline);
  // A remote client shows no strip, whatever its own network says.
  if (online || appAPI.isRemoteClient) return null;
  return <WarningStrip>{t('app.offline')}</WarningStrip>;
}
