/*
 * Offers a refresh of the log, which the caller carries out, and a button that opens it outside
 * the app. Opening answers with a result, and a failed one becomes a toast with a text for its
 * reason.
 */
import { cn } from '@app/ui/cn';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { IconButton } from '@app/ui/IconButton';
import { showErrorToast } from '@app/ui/showErrorToast';
import type { XPlaneLogOpenResult } from '@common/xplane/xplaneLog';
import { ExternalLink, RefreshCw } from 'lucide-react';
import { useTranslation } from 'react-i18next';

/**
 * From the reasons of a failed opening to the causes in the toast's context; a new reason needs an
 * entry here.
 */
const CAUSES = { 'no-log': 'no_log', 'no-path': 'no_path', error: 'other' };

interface LogToolbarProps {
  /**
   * Blocks another refresh while one is running, and spins the icon.
   */
  isReading: boolean;
  onRefresh: () => void;
}

export function LogToolbar({ isReading, onRefresh }: LogToolbarProps) {
  const { t } = useTranslation();
  const textOf = (failure: Extract<XPlaneLogOpenResult, { ok: false }>) => {
    // An empty message counts as none too, hence "||" and the general text.
    if (failure.reason === 'error') return failure.message || t('settings.logs.openFailed');
    return t(
      failure.reason === 'no-log' ? 'settings.logs.empty.noLog' : 'settings.logs.empty.noPath',
    );
  };
  const open = async () => {
    const answer = await xpLogAPI.openExternal();
    if (answer.ok) return;
    const context = { action: 'open_xplane_log', cause: CAUSES[answer.reason] } as const;
    showErrorToast('logs', context, textOf(answer));
  };
  return (
    <div className="flex">
      <IconButton
        size="icon-xs"
        label={t('settings.logs.refresh')}
        disabled={isReading}
        onClick={onRefresh}
      >
        <RefreshCw className={cn(isReading && 'animate-spin')} />
      </IconButton>
      <DesktopOnly>
        <IconButton
          size="icon-xs"
          label={t('settings.logs.openExternal')}
          onClick={() => void open()}
        >
          <ExternalLink />
        </IconButton>
      </DesktopOnly>
    </div>
  );
}
