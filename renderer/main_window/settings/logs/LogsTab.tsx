/*
 * Reads X-Plane's log while the tab is shown and picks what to display: a retry on a failed query,
 * the log, the reason why there is none, or a loading text. A log that was read goes to ReadLog,
 * which analyses its text once and shares the result between the summary and the list of lines.
 * The toolbar is made at the top, so a refresh is possible with or without a log.
 */
import { useXPlaneLog } from '@app/queries/useXPlaneLog';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import type { XPlaneLogReadResult } from '@common/xplane/xplaneLog';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { ReadFailure } from '../ReadFailure';
import { SettingsPage } from '../SettingsPage';
import { useIsXPlaneAway } from '../useIsXPlaneAway';
import { analyzeXPlaneLog } from './analyzeXPlaneLog';
import { LogSessionView } from './LogSessionView';
import { LogToolbar } from './LogToolbar';
import { LogViewer } from './LogViewer';
import { useLogView } from './useLogView';

interface LogsTabProps {
  /** The log is read each time that the tab is looked at, and not while another one is. */
  isShown: boolean;
}

/** What X-Plane wrote in its latest run, and what that means. */
export function LogsTab({ isShown }: LogsTabProps) {
  const { t } = useTranslation();
  const { data, isError, isFetching, refetch } = useXPlaneLog(isShown);
  // Matters only where no log was found: the notice then says that X-Plane is missing, not just
  // its log.
  const isAway = useIsXPlaneAway(isShown);
  const toolbar = <LogToolbar isReading={isFetching} onRefresh={() => void refetch()} />;
  return (
    <SettingsPage tab="logs" description={t('settings.logs.description')}>
      {isError ? (
        <ReadFailure onRetry={refetch} />
      ) : data?.kind === 'ok' ? (
        <ReadLog log={data} toolbar={toolbar} />
      ) : data ? (
        <div className="flex flex-col gap-2">
          <div className="flex justify-end">{toolbar}</div>
          {data.kind === 'error' ? (
            <p className="rounded-md border border-destructive/40 p-3 font-mono text-xs wrap-anywhere text-destructive">
              {data.message}
            </p>
          ) : (
            <EmptyNotice
              message={t(
                data.kind === 'no-path'
                  ? 'settings.logs.empty.noPath'
                  : isAway
                    ? 'setup.missing'
                    : 'settings.logs.empty.noLog',
              )}
            />
          )}
        </div>
      ) : (
        <p className="text-muted-foreground">{t('common.loading')}</p>
      )}
    </SettingsPage>
  );
}

interface ReadLogProps {
  log: Extract<XPlaneLogReadResult, { kind: 'ok' }>;
  toolbar: React.ReactNode;
}

function ReadLog({ log, toolbar }: ReadLogProps) {
  // The full size is in bytes and shown in millions: a cut log of 12,400,000 bytes gives 12. A log
  // read whole gives null, which hides the notice.
  const { data: text, truncated, fullByteSize } = log;
  // Goes through every line, so it is repeated only for a new text and not at each render.
  const analysis = useMemo(() => analyzeXPlaneLog(text), [text]);
  // One view for both children, so that an issue picked in the summary acts on the list below.
  const view = useLogView(text, analysis);
  return (
    <>
      <LogSessionView
        analysis={analysis}
        fullSizeMb={truncated ? Math.round(fullByteSize / 1_000_000) : null}
        toolbar={toolbar}
        onPick={view.pick}
      />
      <LogViewer view={view} />
    </>
  );
}
