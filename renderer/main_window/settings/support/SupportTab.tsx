/*
 * Lays out the support page: the problem report form, then the community links, then the privacy
 * switches. The form and the privacy group take no props and look after their own state, so this
 * component only arranges them. Opening the donation link is also recorded as an analytics event.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { DiscordLogo, DonationLogo } from '@app/ui/ServiceLogos';
import { ExternalLinkRow } from '@app/ui/settings/ExternalLinkRow';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import { LifeBuoy } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { PrivacyGroup } from './PrivacyGroup';
import { ProblemReportGroup } from './ProblemReportGroup';

/** Ways to get help, and what the program tells about itself. */
export function SupportTab() {
  const { t } = useTranslation();
  // A problem report can fail because crash reports are off; the switch for them is in
  // `PrivacyGroup`, on this same page.
  return (
    <SettingsPage tab="support" description={t('settings.support.description')}>
      <ProblemReportGroup />
      <SettingGroup title={t('settings.support.community')}>
        <div>
          <ExternalLinkRow
            leadingIcon={<LifeBuoy aria-hidden />}
            label={t('settings.about.reportIssue')}
            href={PRODUCT_LINKS.support}
          />
          <ExternalLinkRow
            leadingIcon={<DiscordLogo className="size-4" />}
            label={t('settings.support.discord')}
            href={PRODUCT_LINKS.community}
          />
          <ExternalLinkRow
            leadingIcon={<DonationLogo className="size-4" />}
            label={t('settings.about.supportProject')}
            href={PRODUCT_LINKS.donation}
            onOpen={() => trackEvent('donate_clicked', { source: 'settings_support' })}
          />
        </div>
      </SettingGroup>
      <PrivacyGroup />
    </SettingsPage>
  );
}
