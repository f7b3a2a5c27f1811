import { useSettingsStore } from '@app/stores/useSettingsStore';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { EnvironmentVariables } from './EnvironmentVariables';
import { LaunchArgumentsPicker } from './LaunchArgumentsPicker';
import { WebApiPortSetting } from './WebApiPortSetting';

/** How X-Plane is started and spoken to. */
export function FlightSetupTab() {
  const { t } = useTranslation();
  const closeOnLaunch = useSettingsStore((state) => state.launcher.closeOnLaunch);
  const update = useSettingsStore((state) => state.updateLauncherSettings);
  return (
    <SettingsPage tab="launcher" description={t('settings.launcher.description')}>
      <SettingGroup title={t('settings.launcher.connection')}>
        <WebApiPortSetting />
      </SettingGroup>
      <SettingGroup title={t('settings.launcher.behavior')}>
        <SwitchSetting
          title={t('settings.xplane.closeOnLaunch')}
          description={
            <>
              {t('settings.xplane.closeOnLaunchDescription')}{' '}
              {t('settings.xplane.closeOnLaunchEndsRecording')}
            </>
          }
          checked={closeOnLaunch}
          isDesktopOnly
          onCheckedChange={(isOn) => update({ closeOnLaunch: isOn })}
        />
      </SettingGroup>
      {/* X-Plane starts on the computer, with what is set there. */}
      <DesktopOnly>
        <fieldset className="flex min-w-0 flex-1 flex-col gap-6">
          <LaunchArgumentsPicker />
          <EnvironmentVariables />
        </fieldset>
      </DesktopOnly>
    </SettingsPage>
  );
}
