/*
 * Listens to the state of the remote connection and shows a strip at the top of the window when
 * that state calls for one. noticeOf turns the state into the key of a text, or into null for no
 * strip.
 */
import { onRemoteConnectionState, type RemoteConnection } from '@app/stores/remoteConnectionState';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { WarningStrip } from './WarningStrip';

/** Tells a tablet's user that the connection to the computer is lost, and what helps. */
export function TabletReconnectBanner() {
  const { t } = useTranslation();
  // Null until a state has been reported, and nothing is shown until then.
  const [connection, setConnection] = useState<RemoteConnection | null>(null);
  useEffect(() => onRemoteConnectionState((_state, next) => setConnection(next)), []);

  const text = connection && noticeOf(connection);
  if (!text) return null;
  return <WarningStrip className="fixed inset-x-0 top-0 z-70">{t(text)}</WarningStrip>;
}

/**
 * A pairing reset has its own text whatever hasProgramEnded says; the flag only chooses between
 * the two texts while reconnecting.
 */
function noticeOf({ state, hasProgramEnded }: RemoteConnection) {
  if (state === 'pairing-reset') return 'tablet.pairingReset';
  if (state !== 'reconnecting') return null;
  return hasProgramEnded ? 'tablet.programEnded' : 'tablet.reconnecting';
}
