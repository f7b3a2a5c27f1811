/*
 * Sends a list of files to their folders, one at a time, with a toast for each and a summary for
 * several. Each item is first checked for a folder in an X-Plane that is away, and only then
 * downloaded. A failure is told and counted but doesn't stop the items after it.
 */
import { showErrorToast } from '@app/ui/showErrorToast';
import { describeError } from '@common/text/errors';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import {
  isInMissingXPlane,
  type SimbriefFmsDownloadItem,
  useSimbriefFmsDownload,
} from './fmsDownloads';

/** Saves files one after another, and tells of each how it went. */
export function useSendToFms() {
  const { t } = useTranslation();
  const { mutateAsync: download } = useSimbriefFmsDownload();
  const [isBusy, setIsBusy] = useState(false);

  async function sendOne(item: SimbriefFmsDownloadItem): Promise<boolean> {
    const { label, url, folderPath, filename, formatKey } = item;
    const send = async () =>
      (await isInMissingXPlane(folderPath))
        ? { success: false as const, error: t('setup.missing') }
        : download({ url, targetDir: folderPath, filename, format: formatKey });
    // A check or download that throws becomes an ordinary failed answer. Without this the loop in
    // send would end early and isBusy would stay true.
    const answer = await send().catch((error: unknown) => ({
      success: false as const,
      error: describeError(error),
    }));
    if (answer.success) toast.success(t('simbrief.export.success', { filename, label }));
    else {
      showErrorToast(
        'fms_export',
        { action: 'export_fms', cause: 'download_failed' },
        t('simbrief.export.failure', { label, reason: answer.error }),
      );
    }
    return answer.success;
  }

  async function send(items: readonly SimbriefFmsDownloadItem[]): Promise<void> {
    setIsBusy(true);
    let ok = 0;
    for (const item of items) if (await sendOne(item)) ok += 1;
    setIsBusy(false);
    // A single file has had its own toast already. Of three files with one failure, this tells of
    // 2 out of 3.
    if (items.length > 1) toast.info(t('simbrief.export.bulkSummary', { ok, total: items.length }));
  }

  return { send, isBusy };
}
