import { ExternalLinkRow } from '@app/ui/settings/ExternalLinkRow';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SIMBRIEF_HOME } from '@common/feeds/simbrief';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { FmsExportTargetsList } from './FmsExportTargetsList';
import { PilotIdGroup } from './PilotIdGroup';

/** Whose briefings are fetched, and where their files go. */
export function SimbriefTab() {
  const { t } = useTranslation();
  return (
    <SettingsPage tab="simbrief" description={t('settings.simbrief.description')}>
      <PilotIdGroup />
      {/* They are folders of the computer, which alone fills them. */}
      {!appAPI.isRemoteClient && <FmsExportTargetsList />}
      <SettingGroup
        title={t('settings.simbrief.needAccount')}
        description={t('settings.simbrief.freeService')}
      >
        <ExternalLinkRow label={t('settings.simbrief.linkLabel')} href={SIMBRIEF_HOME} />
      </SettingGroup>
    </SettingsPage>
  );
}
