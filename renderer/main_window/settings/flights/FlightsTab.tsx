/*
 * Lays out the settings page for flight recording, the flight trail, landing reports and the
 * folder where flights are stored. The switches hold no state of their own: each shows a value
 * from the settings store or the map store and writes a change straight back, so there is no save
 * step. The live flight store adds just one line of text while a flight is active. On a remote
 * client the recording and notification switches are left out, while the others stay.
 */
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { showErrorToast } from '@app/ui/showErrorToast';
import { FolderOpen } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';

/** What is kept of each flight, and shown of it. */
export function FlightsTab() {
  const { t } = useTranslation();
  // Takes the flights object as it is stored and unpacks it afterwards, so the selector builds no
  // new object on each read. The landingFlyTo switch is disabled while landingReport is off, but
  // nothing here clears its stored value, so the earlier choice shows again once the report is
  // turned back on.
  const { recording, landingReport, landingFlyTo, landingNotification } = useSettingsStore(
    (state) => state.flights,
  );
  // Each switch passes just its own field, such as { recording: true }, and relies on this update
  // to keep the other flight settings.
  const update = useSettingsStore((state) => state.updateFlightsSettings);
  // The trail is kept in the map store, apart from the flight settings above, so it has its own
  // setter and takes the new value directly.
  const trail = useMapStore((state) => state.flightTrailEnabled);
  const setTrail = useMapStore((state) => state.setFlightTrailEnabled);
  // Reduced to a boolean inside the selector, so the tab follows the change of status and not each
  // update of the live flight. Without a flight the comparison is undefined === 'active', which
  // gives false and hides the extra line.
  const isUnderWay = useLiveFlightStore(({ live }) => live.flight?.status === 'active');
  // The computer records and notifies, as it is set there.
  const isDesktop = !appAPI.isRemoteClient;
  return (
    <SettingsPage tab="flights" description={t('settings.flights.description')}>
      <SettingGroup title={t('settings.flights.recordingSection')}>
        <div>
          {isDesktop && (
            <SwitchSetting
              title={t('settings.flights.recording')}
              description={
                <>
                  {t('settings.flights.recordingDesc')}
                  <br />
                  {isUnderWay && t('settings.flights.recordingEnds')}
                </>
              }
              checked={recording}
              onCheckedChange={(isOn) => update({ recording: isOn })}
            />
          )}
          <SwitchSetting
            title={t('settings.flights.trail')}
            description={t('settings.flights.trailDesc')}
            checked={trail}
            onCheckedChange={setTrail}
          />
        </div>
      </SettingGroup>
      <SettingGroup title={t('settings.flights.landingSection')}>
        <div>
          <SwitchSetting
            title={t('settings.flights.landingReport')}
            description={t('settings.flights.landingReportDesc')}
            checked={landingReport}
            onCheckedChange={(isOn) => update({ landingReport: isOn })}
          />
          <SwitchSetting
            title={t('settings.flights.landingFlyTo')}
            description={t('settings.flights.landingFlyToDesc')}
            checked={landingFlyTo}
            disabled={!landingReport}
            onCheckedChange={(isOn) => update({ landingFlyTo: isOn })}
          />
          {isDesktop && (
            <SwitchSetting
              title={t('settings.flights.landingNotification')}
              description={t('settings.flights.landingNotificationDesc')}
              checked={landingNotification}
              onCheckedChange={(isOn) => update({ landingNotification: isOn })}
            />
          )}
        </div>
        <SettingHint>{t('settings.flights.credit')}</SettingHint>
      </SettingGroup>
      <SettingGroup
        title={t('settings.flights.storage')}
        description={t('settings.flights.storageDesc')}
      >
        <DesktopOnly>
          <Button
            variant="outline"
            size="sm"
            className="self-start"
            onClick={() => void openFlightsFolder()}
          >
            <FolderOpen />
            {t('settings.flights.openFolder')}
          </Button>
        </DesktopOnly>
      </SettingGroup>
    </SettingsPage>
  );
}

/**
 * Reports failure by the value that openFolder resolves to: a truthy one is the cause, a falsy one
 * means there is nothing to tell. The button discards the returned promise with void, so the error
 * has to be shown from in here.
 */
async function openFlightsFolder(): Promise<void> {
  const failure = await flightsAPI.openFolder();
  if (failure) showErrorToast('logbook', { action: 'open_folder', cause: failure }, failure);
}
