/*
 * Lets the pilot switch the FAA downloads on and shows how the chart list and the procedures
 * stand. Everything shown comes from one status query, and two mutations change the setting or ask
 * for a download. The lines appear only while the status says enabled. Both lines go through
 * DownloadLine, which settles what is shown when several things are true at once.
 */
import {
  useDownloadFaaCharts,
  useFaaChartStatus,
  useSetFaaChartDownload,
} from '@app/queries/useFaaCharts';
import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Spinner } from '@app/ui/Spinner';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { formatShortDate } from '@app/units/formatTime';
import type { FaaDownloadError } from '@common/nav/faaCharts';
import { Download } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ReadFailure } from '../ReadFailure';
import { TELL_UNKEPT } from '../showNotChanged';
import { ExpiredBadge } from './ExpiredBadge';

/** The FAA's charts and names of procedures, which are fetched from its servers. */
export function FaaChartsBlock() {
  const { t } = useTranslation();
  // After a failed refetch the earlier status may still be there, so the failure notice and the
  // last known lines can show together.
  const { data: status, isError, refetch } = useFaaChartStatus();
  // The switch shows the status and not the click, and it is disabled while a change is on its
  // way.
  const { mutate: setDownload, isPending: isSwitching } = useSetFaaChartDownload();
  // Bridges the time between the click and a status that says downloading. It marks both lines as
  // busy, and keeps the button from being pressed twice.
  const { mutate: download, isPending: isAsked } = useDownloadFaaCharts();
  return (
    <SettingGroup
      title={t('settings.navigation.faaCharts.title')}
      description={t('settings.navigation.faaCharts.description')}
    >
      {isError && <ReadFailure onRetry={refetch} />}
      {status && (
        <div>
          <SwitchSetting
            title={t('settings.navigation.faaCharts.toggle')}
            description={t('settings.navigation.faaCharts.toggleDescription')}
            checked={status.enabled}
            disabled={isSwitching}
            isDesktopOnly
            onCheckedChange={(isOn) =>
              setDownload(isOn, {
                ...TELL_UNKEPT,
                // An answer without an error can still hold the old setting. Asking for on and
                // getting enabled false passes false here, so the pilot is told that it was not
                // kept. It stands after the spread, or the shared handler would be given the whole
                // answer instead.
                onSuccess: ({ enabled }) => TELL_UNKEPT.onSuccess(enabled === isOn),
              })
            }
          />
          {status.enabled && (
            <>
              <DownloadLine
                label={t('settings.navigation.faaCharts.chartListLabel')}
                cycle={status.cycle}
                fetchedAt={status.fetchedAt}
                isBusy={status.downloading || isAsked}
                error={status.error}
                missingText={
                  status.source === 'none' ? t('settings.navigation.faaCharts.notYet') : null
                }
                expiredOn={status.expired ? formatShortDate(status.validUntil) : null}
                action={
                  !appAPI.isRemoteClient && (
                    <IconButton
                      label={t('settings.navigation.faaCharts.downloadNow')}
                      disabled={status.downloading || isAsked}
                      onClick={() => download()}
                    >
                      {status.downloading || isAsked ? <Spinner /> : <Download />}
                    </IconButton>
                  )
                }
              />
              <DownloadLine
                label={t('settings.navigation.faaCharts.proceduresLabel')}
                cycle={status.procedures.cycle}
                fetchedAt={status.procedures.fetchedAt}
                isBusy={status.procedures.downloading || isAsked}
                error={status.procedures.error}
                missingText={
                  status.procedures.cycle
                    ? null
                    : t('settings.navigation.faaCharts.proceduresNotYet')
                }
              />
            </>
          )}
        </div>
      )}
    </SettingGroup>
  );
}

/**
 * The chart list and the procedures fill the same shape by different tests: the chart list is
 * missing when its source is "none", the procedures when they have no cycle.
 */
interface DownloadLineProps {
  label: string;
  /**
   * Null hides the badge and its tooltip, so the fetch date is seen only along with a cycle.
   */
  cycle: string | null;
  fetchedAt: string | null;
  /**
   * Outranks everything but the cycle: while busy, the error, the missing text and the expiry
   * badge all give way to the downloading text.
   */
  isBusy: boolean;
  /**
   * "network" has its own message, and any other error is shown as invalid data. It does not hide
   * the cycle, so an earlier download stays named beside the reason why the newer one failed.
   */
  error: FaaDownloadError | null;
  /** Says when it will be there; null when it is. */
  missingText: string | null;
  /**
   * Already formatted for display. Null or left out means no badge, as on the procedures line,
   * which never passes it.
   */
  expiredOn?: string | null;
  /**
   * Pushed to the right end of the line. The chart line passes false on a remote client, and then
   * nothing is drawn.
   */
  action?: ReactNode;
}

/** One thing that is downloaded: which cycle there is of it, or why there is none. */
function DownloadLine({
  label,
  cycle,
  fetchedAt,
  isBusy,
  error,
  missingText,
  expiredOn,
  action,
}: DownloadLineProps) {
  // The texts are chosen in a fixed order: busy, then the error, then the missing text. With none
  // of these the span stays empty and the cycle speaks for itself.
  const { t } = useTranslation();
  return (
    <div className="flex min-h-10 flex-wrap items-center gap-x-2 border-b py-1 last:border-b-0">
      <span className="w-44 shrink-0 truncate">{label}</span>
      {cycle && (
        <Tooltip>
          <TooltipTrigger className="flex items-center gap-2">
            <Badge variant="secondary">{t('settings.navigation.faaCharts.faaLabel')}</Badge>
            <span className="font-mono">AIRAC {cycle}</span>
          </TooltipTrigger>
          <TooltipContent>
            {t('settings.navigation.faaCharts.downloadedTooltip', {
              date: formatShortDate(fetchedAt),
            })}
          </TooltipContent>
        </Tooltip>
      )}
      {expiredOn && !isBusy && <ExpiredBadge date={expiredOn} />}
      <span
        className={cn(
          'truncate text-xs',
          error && !isBusy ? 'text-warning' : 'text-muted-foreground',
        )}
      >
        {isBusy
          ? t('settings.navigation.faaCharts.downloading')
          : error
            ? t(
                error === 'network'
                  ? 'settings.navigation.faaCharts.errorNetwork'
                  : 'settings.navigation.faaCharts.errorInvalid',
              )
            : missingText}
      </span>
      {action && <span className="ml-auto">{action}</span>}
    </div>
  );
}
