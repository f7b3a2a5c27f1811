/*
 * Picks the one message, tone and action that fit the update status, as a plain function without
 * React state. The tests run from the most pressing state down, so their order decides whenever
 * several hold.
 */
import { isNewerVersion } from '@common/app/isNewerVersion';
import type { UpdateStatus } from '@common/app/updates';
import type { TFunction } from 'i18next';

interface UpdateNews {
  text: string | null;
  tone: 'busy' | 'good' | 'news' | 'bad';
  /** What the pilot can do about it. */
  action: 'install' | 'download' | 'check' | 'retry' | null;
}

/** What there is to say of updates. The first thing that holds is said. */
export function updateNews(
  version: string,
  { install, installVersion, latestVersion, managed }: UpdateStatus,
  isChecking: boolean,
  t: TFunction,
): UpdateNews {
  // Comes before the check for a running search, so that an update ready to install keeps its
  // button meanwhile.
  if (install === 'ready') {
    const text = t('settings.about.updateReady', {
      version: installVersion ?? latestVersion ?? '',
    });
    return { text, tone: 'good', action: 'install' };
  }
  if (isChecking || install === 'checking') {
    return { text: t('settings.about.checkingForUpdates'), tone: 'busy', action: 'check' };
  }
  if (install === 'downloading') {
    return { text: t('settings.about.downloadingUpdate'), tone: 'news', action: null };
  }
  // Reached only when no check is running, so a retry replaces the old error with the busy
  // message.
  if (install === 'error') {
    return { text: t('settings.about.updateCheckFailed'), tone: 'bad', action: 'retry' };
  }
  // With 1.4.0 running, a latest version of 1.5.0 is news. A managed install offers a check here,
  // any other a download.
  if (latestVersion && isNewerVersion(version, latestVersion)) {
    const text = t('settings.about.updateAvailable', { version: latestVersion });
    return { text, tone: 'news', action: managed ? 'check' : 'download' };
  }
  // A latestVersion of null passes through as the text: with nothing known, the program does not
  // claim to be up to date.
  const text = latestVersion && t('settings.about.upToDate');
  return { text, tone: 'good', action: 'check' };
}
