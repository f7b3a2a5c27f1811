/*
 * Lets the pilot set the port of X-Plane's web API. What is typed lives apart from the saved port:
 * keystrokes go into portText in the settings screen store, while the port itself is in the
 * settings store. Leaving the field or unmounting runs keepTypedPort, which parses the draft and
 * passes it to setPort; the reset button calls setPort directly. A port other than the default
 * also brings up the reset button and a warning.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { Input } from '@app/ui/Input';
import { SettingRow } from '@app/ui/settings/SettingRow';
import { Unbroken } from '@app/ui/Unbroken';
import {
  DEFAULT_WEB_API_PORT,
  parseWebApiPort,
  WEB_API_PORT_RANGE,
} from '@common/settings/webApiPort';
import { TriangleAlert } from 'lucide-react';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';

const FIELD_ID = 'xplane-web-api-port';

/**
 * The port is kept as the field is left, by closing the settings too. What is no port is dropped, and
 * Escape drops all that was typed.
 */
export function WebApiPortSetting() {
  const { t } = useTranslation();
  const port = useSettingsStore((state) => state.launcher.webApiPort);
  // Null means that nothing is being typed and the saved port shows; an empty string is a field
  // that was cleared, and stays empty until it is left.
  const text = useSettingsScreenStore((state) => state.portText);
  const isInvalid = text !== null && text !== '' && parseWebApiPort(text) === null;
  // The effect does nothing but return keepTypedPort as its cleanup, so a draft is kept on
  // unmount, when no blur may come. The empty list is enough, as the function reads the stores
  // afresh.
  useEffect(() => keepTypedPort, []);
  return (
    <div className="flex flex-col gap-2">
      <SettingRow
        title={t('settings.launcher.webApiPort')}
        description={t('settings.launcher.webApiPortDesc')}
        error={isInvalid ? t('settings.launcher.webApiPortInvalid', WEB_API_PORT_RANGE) : undefined}
        htmlFor={FIELD_ID}
        className="border-b-0"
      >
        {port !== DEFAULT_WEB_API_PORT && (
          <Button variant="ghost" size="xs" onClick={() => setPort(DEFAULT_WEB_API_PORT)}>
            {t('settings.launcher.webApiPortReset', { port: DEFAULT_WEB_API_PORT })}
          </Button>
        )}
        <Input
          id={FIELD_ID}
          size="sm"
          inputMode="numeric"
          className="w-28 font-mono"
          aria-invalid={isInvalid}
          value={text ?? String(port)}
          onChange={({ target }) => keepForLater({ portText: target.value })}
          onBlur={keepTypedPort}
          data-own-escape={text === null ? undefined : ''}
          onKeyDown={({ key, currentTarget }) => {
            if (key === 'Enter') currentTarget.blur();
            // With the draft gone, the blur that follows later finds null and saves nothing.
            if (key === 'Escape') keepForLater({ portText: null });
          }}
        />
      </SettingRow>
      {port !== DEFAULT_WEB_API_PORT && (
        <Alert variant="warning">
          <TriangleAlert />
          <AlertDescription>
            <Unbroken text={t('settings.launcher.webApiPortRestart', { port })} />
          </AlertDescription>
        </Alert>
      )}
    </div>
  );
}

function setPort(port: number | null): void {
  // The draft goes even where the port is null, which puts the field back to the saved one: with
  // 9000 saved, "80" parses to null and the field reads 9000 again.
  keepForLater({ portText: null });
  const { launcher, updateLauncherSettings } = useSettingsStore.getState();
  if (port !== null && port !== launcher.webApiPort) updateLauncherSettings({ webApiPort: port });
}

function keepTypedPort(): void {
  const { portText } = useSettingsScreenStore.getState();
  if (portText !== null) setPort(parseWebApiPort(portText));
}
