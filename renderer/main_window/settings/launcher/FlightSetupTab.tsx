/*
 * Lays out the page for starting X-Plane: the Web API port, closing on launch, launch arguments
 * and environment variables. A remote client gets a notice in place of all of these, since they
 * belong to the computer. The groups read and write the settings themselves, so the page passes
 * nothing down to them.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { EnvironmentVariables } from './EnvironmentVariables';
import { LaunchArgumentsPicker } from './LaunchArgumentsPicker';
import { WebApiPortSetting } from './WebApiPortSetting';

/** How X-Plane is started and spoken to. It runs on the computer, with what is set there. */
export function FlightSetupTab() {
  const { t } = useTranslation();
  return (
    <SettingsPage tab="launcher" description={t('settings.launcher.description')}>
      {appAPI.isRemoteClient ? <EmptyNotice message={t('tablet.desktopOnly')} /> : <StartGroups />}
    </SettingsPage>
  );
}

/**
 * A component of its own, so that its hooks and those of the groups inside run only where the
 * settings are shown. The fragment lets the groups sit directly in the page's layout.
 */
function StartGroups() {
  const { t } = useTranslation();
  const closeOnLaunch = useSettingsStore((state) => state.launcher.closeOnLaunch);
  const update = useSettingsStore((state) => state.updateLauncherSettings);
  return (
    <>
      <SettingGroup title={t('settings.launcher.connection')}>
        <WebApiPortSetting />
      </SettingGroup>
      <SettingGroup title={t('settings.launcher.behavior')}>
        <SwitchSetting
          title={t('settings.xplane.closeOnLaunch')}
          description={
            <>
              {t('settings.xplane.closeOnLaunchDescription')}
              <br />
              {t('settings.xplane.closeOnLaunchEndsRecording')}
            </>
          }
          checked={closeOnLaunch}
          onCheckedChange={(isOn) => update({ closeOnLaunch: isOn })}
        />
      </SettingGroup>
      <LaunchArgumentsPicker />
      <EnvironmentVariables />
    </>
  );
}
