/*
 * Draws the switches for crash reports and usage data, and shows the crash report id while reports
 * are on. The crash side rests on two queries with a common key: whether reports are sent, and the
 * id, which is asked for once sending is known to be on. Flipping that switch changes the cached
 * answer first, then tells the back end, and finally invalidates both queries. Usage data goes
 * through its own hooks.
 */
import { useAnalyticsConsent, useSetAnalyticsConsent } from '@app/analytics/useAnalyticsConsent';
import { copyText } from '@app/ui/copyText';
import { IconButton } from '@app/ui/IconButton';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { SettingRow } from '@app/ui/settings/SettingRow';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { Copy } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { TELL_UNKEPT } from '../showNotChanged';

/**
 * The common beginning of both query keys: invalidating it reaches `['crash-report', 'sending']`
 * and `['crash-report', 'id']` alike.
 */
const CRASH_REPORTS_KEY = ['crash-report'];

/** What the program may tell of itself and its use. */
export function PrivacyGroup() {
  const { t } = useTranslation();
  const { data: sendsReports, isPending, changeSending } = useCrashReportSwitch();
  // The id never goes stale by age, so it takes the invalidation after a flip of the switch to
  // fetch it again. A cached id can outlast switching off, which is why the row below also checks
  // `sendsReports`.
  const { data: crashReportId } = useQuery({
    queryKey: [...CRASH_REPORTS_KEY, 'id'],
    queryFn: () => appAPI.getCrashReportId(),
    enabled: sendsReports === true,
    staleTime: Number.POSITIVE_INFINITY,
  });
  // Anything but 'granted' shows as off, including an answer that hasn't come yet.
  const consent = useAnalyticsConsent();
  const setConsent = useSetAnalyticsConsent();
  return (
    <SettingGroup title={t('settings.support.privacy')}>
      <div>
        <SwitchSetting
          title={t('settings.about.crashReports')}
          description={t('settings.about.crashReportsDescription')}
          checked={sendsReports ?? false}
          disabled={isPending}
          isDesktopOnly
          onCheckedChange={changeSending}
        />
        <SwitchSetting
          title={t('settings.support.usageData')}
          description={t('settings.support.usageDataDescription')}
          checked={consent.data?.consent === 'granted'}
          disabled={consent.isPending || setConsent.isPending}
          onCheckedChange={(isOn) => setConsent.mutate(isOn, TELL_UNKEPT)}
        />
        {sendsReports && crashReportId && <CrashReportId id={crashReportId} />}
      </div>
    </SettingGroup>
  );
}

/** Shows the pilot's choice at once, and takes it back when it can't be kept. */
function useCrashReportSwitch() {
  const client = useQueryClient();
  const queryKey = [...CRASH_REPORTS_KEY, 'sending'];
  // Stale at once, so each mounting asks the back end again, even with an answer in the cache.
  const query = useQuery({ queryKey, queryFn: () => appAPI.getSendCrashReports(), staleTime: 0 });
  const { mutate } = useMutation({
    mutationFn: (isOn: boolean) => appAPI.setSendCrashReports(isOn),
    // Writes to the cache before the back end has answered. No earlier value is kept for going
    // back: after a refusal or an error, the refetch that `onSettled` starts brings the real
    // state.
    onMutate: (isOn) => void client.setQueryData(queryKey, isOn),
    ...TELL_UNKEPT,
    // The old identifier is forgotten with the consent.
    onSettled: () => client.invalidateQueries({ queryKey: CRASH_REPORTS_KEY }),
  });
  return { ...query, changeSending: mutate };
}

function CrashReportId({ id }: { id: string }) {
  const { t } = useTranslation();
  const copy = () => copyText(id, 'support_report', t('settings.support.crashReportIdCopied'));
  return (
    <>
      <SettingRow
        className="border-b-0"
        title={t('settings.support.crashReportId')}
        description={<span className="font-mono">{id}</span>}
      >
        <IconButton label={t('settings.support.copyCrashReportId')} onClick={() => void copy()}>
          <Copy />
        </IconButton>
      </SettingRow>
      <SettingHint>{t('settings.support.crashReportIdDescription')}</SettingHint>
    </>
  );
}
