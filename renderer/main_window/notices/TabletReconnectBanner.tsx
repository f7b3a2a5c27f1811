import {
  onRemoteConnectionState,
  type RemoteConnectionState,
} from '@app/stores/remoteConnectionState';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { WarningStrip } from './WarningStrip';

/** Tells a tablet's user that the connection to the computer is lost. */
export function TabletReconnectBanner() {
  const { t } = useTranslation();
  const [state, setState] = useState<RemoteConnectionState>('connecting');
  useEffect(() => (appAPI.isRemoteClient ? onRemoteConnectionState(setState) : undefined), []);

  if (state === 'connected' || state === 'connecting') return null;
  return (
    <WarningStrip className="fixed inset-x-0 top-0 z-70">
      {t(state === 'pairing-reset' ? 'tablet.pairingReset' : 'tablet.reconnecting')}
    </WarningStrip>
  );
}
