/*
 * Puts together the page on navigation data: airport counts, the global source, the FAA downloads,
 * the table of loaded data and the cache. Two queries feed it. The loading status fills the upper
 * groups, and the whole status fills the table, with the loading status in its place until it
 * arrives. The FAA and cache groups look after their own state, so they stay usable when the
 * loading status cannot be read.
 */
import { useLoadingStatus, useWholeDataStatus } from '@app/queries/useAppFacts';
import { Skeleton } from '@app/ui/Skeleton';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { formatGrouped } from '@app/units/formatNumber';
import { formatShortDate } from '@app/units/formatTime';
import type { NavDataSource, NavDataStatus } from '@common/nav/sources';
import { useTranslation } from 'react-i18next';
import { ReadFailure } from '../ReadFailure';
import { SettingsPage } from '../SettingsPage';
import { CacheGroup } from './CacheGroup';
import { ExpiredBadge } from './ExpiredBadge';
import { FaaChartsBlock } from './FaaChartsBlock';
import { LoadedDataTable } from './LoadedDataTable';
import { ProviderBadge } from './ProviderBadge';

/** What is loaded of the X-Plane folder in use, and from where. */
export function NavigationDataTab() {
  const { t } = useTranslation();
  // An error replaces both upper groups with the failure notice and its retry. Before the first
  // answer, a skeleton holds the place of the airport counts.
  const { data, isError, refetch } = useLoadingStatus();
  const status = data?.status;
  // The default applies while the whole status is undefined, so the table can appear early and be
  // completed later. It is also why the table can show when the first query has failed.
  const { data: wholeStatus = status } = useWholeDataStatus();
  return (
    <SettingsPage tab="data" description={t('settings.navigation.dataDescription')}>
      {isError && <ReadFailure onRetry={refetch} />}
      {!isError && (
        <>
          <SettingGroup
            title={t('settings.navigation.airportLayoutData')}
            description={t('settings.navigation.airportLayoutDescription')}
          >
            {status ? <AirportCounts {...status.airports} /> : <Skeleton className="h-14" />}
          </SettingGroup>
          <SettingGroup
            title={t('settings.navigation.navDataSource')}
            description={t('settings.navigation.navDataSourceDescription')}
          >
            {status?.sources && <GlobalSource source={status.sources.global} />}
          </SettingGroup>
        </>
      )}
      <FaaChartsBlock />
      {wholeStatus && <LoadedDataTable status={wholeStatus} />}
      <CacheGroup />
    </SettingsPage>
  );
}

/**
 * Takes the airports part of the status spread into props, so a field renamed there must be
 * renamed here.
 */
function AirportCounts({ count, breakdown }: NavDataStatus['airports']) {
  const { t } = useTranslation();
  // The total shown is the count from the status and is not added up from these. The number of
  // packs is a note under the custom airports, left out at 0.
  const { globalAirports, customScenery, customSceneryPacks } = breakdown;
  return (
    <dl className="grid grid-cols-3 divide-x rounded-md border max-sm:grid-cols-1 max-sm:divide-x-0 max-sm:divide-y">
      <Figure label={t('settings.navigation.globalAirports')} value={globalAirports} />
      <Figure
        label={t('settings.navigation.customAirports')}
        value={customScenery}
        note={
          customSceneryPacks > 0
            ? t('settings.navigation.fromSceneryPacks', { count: customSceneryPacks })
            : undefined
        }
      />
      <Figure label={t('settings.navigation.totalAirports')} value={count} />
    </dl>
  );
}

/**
 * The note is a second dd under the same term, so it must stay inside the dl of AirportCounts.
 */
function Figure({ label, value, note }: { label: string; value: number; note?: string }) {
  return (
    <div className="min-w-0 px-3 py-2">
      <dt className="truncate text-xs text-muted-foreground">{label}</dt>
      <dd className="text-lg font-semibold">{formatGrouped(value)}</dd>
      {note && <dd className="text-2xs text-muted-foreground">{note}</dd>}
    </div>
  );
}

/**
 * A cycle "2501" with revision 2 reads "AIRAC 2501.2", and without a revision "AIRAC 2501".
 * Without a cycle the provider's badge stands without that text.
 */
function GlobalSource({ source }: { source: NavDataSource }) {
  // The expiry flag alone decides on the warning. The date may be missing, and the badge is then
  // shown with an empty one.
  const { cycle, revision, isExpired, expirationDate } = source;
  return (
    <p className="flex items-center gap-2">
      <ProviderBadge source={source} />
      {cycle && (
        <span className="font-mono">{`AIRAC ${cycle}${revision ? `.${revision}` : ''}`}</span>
      )}
      {isExpired && <ExpiredBadge date={expirationDate ? formatShortDate(expirationDate) : ''} />}
    </p>
  );
}
