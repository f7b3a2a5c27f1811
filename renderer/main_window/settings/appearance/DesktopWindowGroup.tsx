/*
 * Offers the settings for the program's windows on the computer, with the choice of switches
 * depending on the platform. The values come from the desktop part of the settings store, and each
 * switch writes back its own field.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useTranslation } from 'react-i18next';

/** What each system lets a window do. */
export function DesktopWindowGroup() {
  const { t } = useTranslation();
  // Read before the early return below, even though a remote client has no use for it, because
  // React hooks may not be skipped between renders.
  const { keepRunningOnClose, attention, recentAirportsMenu } = useSettingsStore(
    (state) => state.desktop,
  );
  const update = useSettingsStore((state) => state.updateDesktopSettings);
  // It is about windows of the computer, which a tablet has not.
  if (appAPI.isRemoteClient) return null;
  // On macOS all three switches appear, and on Linux only the one for attention. Any other
  // platform gets attention and recent airports, the latter with the Windows description. The
  // switch for running on after closing is for macOS alone.
  const isMac = appAPI.platform === 'darwin';
  return (
    <SettingGroup
      title={t('settings.appearance.desktop')}
      description={t('settings.appearance.desktopDescription')}
    >
      <div>
        {isMac && (
          <SwitchSetting
            title={t('settings.appearance.keepRunningOnClose')}
            description={t('settings.appearance.keepRunningOnCloseDescription')}
            checked={keepRunningOnClose}
            onCheckedChange={(isOn) => update({ keepRunningOnClose: isOn })}
          />
        )}
        <SwitchSetting
          title={t('settings.appearance.attention')}
          description={t('settings.appearance.attentionDescription')}
          checked={attention}
          onCheckedChange={(isOn) => update({ attention: isOn })}
        />
        {appAPI.platform !== 'linux' && (
          <SwitchSetting
            title={t('settings.appearance.recentAirportsMenu')}
            description={t(
              isMac
                ? 'settings.appearance.recentAirportsMenuDescriptionMac'
                : 'settings.appearance.recentAirportsMenuDescriptionWindows',
            )}
            checked={recentAirportsMenu}
            onCheckedChange={(isOn) => update({ recentAirportsMenu: isOn })}
          />
        )}
      </div>
    </SettingGroup>
  );
}
