import { trackEvent } from '@app/analytics/trackEvent';
import { useAppVersion } from '@app/queries/useAppFacts';
import { whenNoDialogIsOpen } from '@app/ui/openDialogs';
import { openLink } from '@app/ui/openLink';
import { NOTICES } from '@app/ui/Toaster';
import { isNewerVersion } from '@common/app/isNewerVersion';
import { CircleArrowUp, ExternalLink, RotateCw } from 'lucide-react';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { UpdateNoticeCard, type UpdateNoticeCardProps } from './UpdateNoticeCard';
import { useUpdateStatus } from './useUpdateStatus';

/** Says that a new version is there, or ready to be started. */
export function UpdateNotices() {
  useUpdateAvailable();
  useUpdateReady();
  return null;
}

/** For installations that can't update themselves. */
function useUpdateAvailable(): void {
  const { t } = useTranslation();
  const { data: appVersion } = useAppVersion();
  const { data: status } = useUpdateStatus();
  const version = status?.latestVersion;
  const url = status?.url;
  const isAvailable =
    !!version && !!appVersion && !status?.managed && isNewerVersion(appVersion, version);

  useEffect(() => {
    if (!isAvailable || !url) return undefined;
    trackEvent('update_found', { method: 'notice' });
    return showNotice(`update-available-${version}`, version, {
      icon: CircleArrowUp,
      title: t('update.available.title'),
      description: t('update.available.description', { version }),
      action: t('update.available.download'),
      actionIcon: ExternalLink,
      dismiss: t('update.available.dismiss'),
      onAction: () => {
        trackEvent('update_notice_clicked', {});
        void openLink(url);
      },
    });
  }, [isAvailable, version, url, t]);
}

function useUpdateReady(): void {
  const { t } = useTranslation();
  const { data: status } = useUpdateStatus();
  // A tablet can't restart the program.
  const isReady = status?.install === 'ready' && !appAPI.isRemoteClient;
  const version = status?.installVersion ?? status?.latestVersion ?? '';

  useEffect(() => {
    if (!isReady) return undefined;
    return showNotice('update-ready', version, {
      icon: CircleArrowUp,
      title: t('update.ready.title'),
      description: t('update.ready.description', { version }),
      action: t('update.ready.restart'),
      actionIcon: RotateCw,
      dismiss: t('update.ready.dismiss'),
      onAction: () => void appAPI.installUpdate(),
    });
  }, [isReady, version, t]);
}

/**
 * A notice shown again under the same id takes the place of the earlier one. Answers how to take it
 * back once it is no longer true.
 */
function showNotice(id: string, version: string, notice: Omit<UpdateNoticeCardProps, 'id'>) {
  // Until the next start, also when the page is loaded anew.
  const answered = `${id} ${version}`;
  if (sessionStorage.getItem(answered)) return undefined;
  let isTrue = true;
  whenNoDialogIsOpen(() => {
    if (!isTrue) return;
    toast.custom((toastId) => <UpdateNoticeCard id={toastId} {...notice} />, {
      onDismiss: () => isTrue && sessionStorage.setItem(answered, 'yes'),
      toasterId: NOTICES,
      id,
      duration: Number.POSITIVE_INFINITY,
    });
  });
  return () => {
    isTrue = false;
    toast.dismiss(id);
  };
}
