/*
 * Edits the port as text and sends it once the field loses focus. The draft lives here while
 * typing; the port in force comes from the status, which the request's answer updates.
 */
import { Input } from '@app/ui/Input';
import { SettingRow } from '@app/ui/settings/SettingRow';
import { parseWebApiPort, WEB_API_PORT_RANGE } from '@common/settings/webApiPort';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useTabletRequest } from './accessStatus';

const FIELD_ID = 'tablet-port';

/** Takes effect when the field is left. What is no port by then is dropped. */
export function TabletPortSetting({ port }: { port: number | undefined }) {
  const { t } = useTranslation();
  const setPort = useTabletRequest(remoteAccessAPI.setPort);
  // Null means that nobody is typing and the field shows the port in force. An empty string is a
  // draft too, so the field can be cleared without the old port jumping back.
  const [typed, setTyped] = useState<string | null>(null);
  const typedPort = parseWebApiPort(typed ?? '');
  // An emptied field counts as unfinished, not as wrong, and shows no error.
  const isInvalid = Boolean(typed) && typedPort === null;

  // Drops the draft in every case, then sends a valid port that differs from the current one. With
  // 8480 in force, typing 80 or 8480 sends nothing, while 8485 is sent. The field shows 8480,
  // locked, until the answer arrives.
  const commit = () => {
    setTyped(null);
    if (typedPort !== null && typedPort !== port) setPort.mutate(typedPort);
  };
  return (
    <SettingRow
      title={t('settings.tablet.port')}
      description={t('settings.tablet.portDesc')}
      error={isInvalid ? t('settings.tablet.portInvalid', WEB_API_PORT_RANGE) : undefined}
      htmlFor={FIELD_ID}
    >
      <Input
        id={FIELD_ID}
        size="sm"
        inputMode="numeric"
        className="w-28 font-mono"
        value={typed ?? port ?? ''}
        disabled={port === undefined || setPort.isPending}
        aria-invalid={isInvalid}
        onChange={({ target }) => setTyped(target.value)}
        onBlur={commit}
        data-own-escape={typed === null ? undefined : ''}
        onKeyDown={({ key, currentTarget }) => {
          // Leaves the field instead of calling commit, so that the blur handler sends the port
          // once and not twice.
          if (key === 'Enter') currentTarget.blur();
          // Discards the draft but keeps the focus; a later blur then finds nothing typed.
          if (key === 'Escape') setTyped(null);
        }}
      />
    </SettingRow>
  );
}
