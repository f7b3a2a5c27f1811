/*
 * Puts together the about page of the settings: logo and version, updates, credits, links, storage
 * and the closing notices. AboutTab asks for the running version and, once it is there, hands it
 * to UpdatesGroup, which adds the update status and passes both on to UpdateStatusBlock. A press
 * on the check button comes back up from there and starts the mutation held in UpdatesGroup. The
 * open state of the licence dialog is kept in LinksGroup, next to the button that sets it.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useCheckForUpdates, useUpdateStatus } from '@app/notices/useUpdateStatus';
import { useAppVersion } from '@app/queries/useAppFacts';
import { AppLogo } from '@app/ui/AppLogo';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { DonationLogo } from '@app/ui/ServiceLogos';
import { ExternalLinkRow } from '@app/ui/settings/ExternalLinkRow';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { Unbroken } from '@app/ui/Unbroken';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import { ScrollText } from 'lucide-react';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { StorageGroup } from './StorageGroup';
import { ThirdPartyNoticesDialog } from './ThirdPartyNoticesDialog';
import { UpdateStatusBlock } from './UpdateStatusBlock';

/** Who and what the program is, and whether there is a newer one. */
export function AboutTab() {
  const { t } = useTranslation();
  // The version is undefined until the query has answered. The header shows the loading text for
  // that time and UpdatesGroup is not mounted, which is why that component can ask for a plain
  // string and compare it without a check of its own.
  const { data: version } = useAppVersion();
  return (
    <SettingsPage tab="about" description={t('settings.about.description')}>
      <div className="flex items-center gap-4">
        <AppLogo size="md" />
        <div>
          <h4 className="text-lg font-semibold">Corvane</h4>
          <p className="font-mono text-sm text-muted-foreground">
            {version ? `v${version}` : t('common.loading')}
          </p>
        </div>
      </div>
      {version && <UpdatesGroup version={version} />}
      <div className="grid gap-6 lg:grid-cols-2">
        <CreditsGroup />
        <LinksGroup />
      </div>
      <StorageGroup />
      <footer className="flex flex-col gap-2 text-center text-2xs text-balance text-muted-foreground">
        <p>{t('settings.about.projectNotice')}</p>
        <p>
          <Unbroken text={t('settings.about.independenceNotice')} />
        </p>
        <p>{t('settings.about.simulationOnly')}</p>
      </footer>
    </SettingsPage>
  );
}

/**
 * Joins the running version with what is known of updates. The beta switch is drawn only for a
 * managed install, and its state is read from the status, not kept here: the handler only sends
 * the wish to appAPI, so a new value shows once the status carries it.
 */
function UpdatesGroup({ version }: { version: string }) {
  const { t } = useTranslation();
  const { data: status } = useUpdateStatus();
  // The mutation is wrapped in an arrow function below, so that it is called without arguments.
  // isPending goes down as isChecking, where updateNews treats it the same as an install state of
  // 'checking'.
  const { mutate: check, isPending } = useCheckForUpdates();
  // Without a status the whole group is left out, title included, and the destructuring below
  // relies on it. The return has to stay under the hooks, as React needs the same hooks in the
  // same order on each render.
  if (!status) return null;
  // betaAvailable decides whether the switch can be used, while its description needs
  // latestBetaVersion as well. With betaAvailable true and a version of null, the switch is
  // enabled but the text is the one for no beta.
  const { managed, betaAvailable, betaEnabled, latestBetaVersion } = status;
  return (
    <SettingGroup title={t('settings.about.updates')}>
      <div>
        <UpdateStatusBlock
          version={version}
          status={status}
          isChecking={isPending}
          onCheck={() => check()}
        />
        {managed && (
          <SwitchSetting
            title={t('settings.about.betaUpdates')}
            description={
              betaAvailable && latestBetaVersion
                ? t('settings.about.betaUpdatesAvailable', { version: latestBetaVersion })
                : t('settings.about.betaUpdatesNone')
            }
            checked={betaEnabled}
            disabled={!betaAvailable}
            isDesktopOnly
            onCheckedChange={(isOn) => appAPI.setBetaUpdates(isOn)}
          />
        )}
      </div>
    </SettingGroup>
  );
}

/**
 * The names of the developer and the testing community are translation texts like the labels
 * beside them, so they are changed in the locale files and not here.
 */
function CreditsGroup() {
  const { t } = useTranslation();
  return (
    <SettingGroup title={t('settings.about.credits')}>
      <dl>
        <Credit label={t('settings.about.developer')}>{t('settings.about.developerName')}</Credit>
        <Credit label={t('settings.about.license')}>
          <Badge variant="secondary">{t('settings.about.licenseValue')}</Badge>
        </Credit>
        <Credit label={t('settings.about.testingCommunity')}>
          {t('settings.about.testingCommunityName')}
        </Credit>
      </dl>
    </SettingGroup>
  );
}

/**
 * One term and its value. It belongs inside a dl, where HTML allows a div around each dt and dd
 * pair; the least height keeps a row of plain text in step with one that holds a badge.
 */
function Credit({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className="flex min-h-8 items-center justify-between gap-3">
      <dt className="text-muted-foreground">{label}</dt>
      <dd className="text-right">{children}</dd>
    </div>
  );
}

/**
 * The notices button is a Button dressed as a row among links. Its negative margin reaches 0.5rem
 * out on both sides, the width adds that 1rem back, and the padding of 0.5rem brings the label in
 * line with the group's edge again. Change the three together.
 */
function LinksGroup() {
  const { t } = useTranslation();
  // The dialog is controlled from here: the button sets true and onClose sets false. It stays in
  // the tree either way and is told by isOpen whether to show.
  const [showsNotices, setShowsNotices] = useState(false);
  return (
    <SettingGroup title={t('settings.about.links')}>
      <div>
        <ExternalLinkRow label={t('settings.about.website')} href={PRODUCT_LINKS.home} />
        <Button
          variant="ghost"
          size="sm"
          className="-mx-2 w-[calc(100%+1rem)] justify-start border-0 px-2 text-foreground"
          onClick={() => setShowsNotices(true)}
        >
          <span className="truncate">{t('settings.about.thirdParty')}</span>
          <ScrollText aria-hidden className="ml-auto size-3.5 text-muted-foreground" />
        </Button>
        <ExternalLinkRow
          leadingIcon={<DonationLogo className="size-4" />}
          label={t('settings.about.supportProject')}
          href={PRODUCT_LINKS.donation}
          onOpen={() => trackEvent('donate_clicked', { source: 'settings_about' })}
        />
      </div>
      <ThirdPartyNoticesDialog isOpen={showsNotices} onClose={() => setShowsNotices(false)} />
    </SettingGroup>
  );
}
