/*
 * Holds the state behind the choice of the X-Plane folder: the picked path, the error to show and
 * whether an action is under way. browse only fills in the path or an error; the back end is given
 * the path when save runs. onSaved is called once the back end has accepted the path, or once
 * retry finds that nothing is missing any more.
 */
import { markInstallationsStale } from '@app/queries/useAppFacts';
import { folderProblems } from '@app/ui/folderProblems';
import { describeError } from '@common/text/errors';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { findMissingFolder } from './findMissingFolder';

/** Lets the pilot pick the X-Plane folder and hands it to the back end. */
export function useFolderChoice(onSaved: () => void) {
  const { t } = useTranslation();
  const [folder, setFolder] = useState<string | null>(null);
  const [error, setError] = useState<{ text: string; details?: string } | null>(null);
  const [isBusy, setIsBusy] = useState(false);

  // The last error goes before the next action starts, so an error on show belongs to the latest
  // attempt.
  async function run(action: () => Promise<void>): Promise<void> {
    setIsBusy(true);
    setError(null);
    await action();
    setIsBusy(false);
  }

  async function browse(): Promise<void> {
    appAPI.log.info('SetupScreen: handleBrowse called');
    try {
      appAPI.log.info('SetupScreen: calling browseForPath');
      const choice = await xplaneAPI.browseForPath();
      appAPI.log.info(`SetupScreen: browseForPath returned: ${JSON.stringify(choice)}`);
      // An empty answer passes both branches: the folder picked before stays, and no error is
      // shown. A wrong folder leaves the earlier pick in place too.
      if (choice?.valid) setFolder(choice.path);
      else if (choice) {
        const text = t('setup.wrongFolder', { path: choice.path });
        setError({ text, details: folderProblems(choice, t) });
      }
    } catch (reason) {
      const text = describeError(reason);
      appAPI.log.error(`SetupScreen: Browse failed - ${text}`);
      // The description can be empty, and then the general message stands in for it.
      setError({ text: text || t('setup.failedToBrowse') });
    }
  }

  async function save(path: string): Promise<void> {
    try {
      const saved = await xplaneAPI.setPath(path);
      if (saved.success) {
        // Comes before onSaved, so that whatever the caller does next already finds the cached
        // installations marked as stale.
        markInstallationsStale();
        onSaved();
      } else setError({ text: folderProblems(saved, t) });
    } catch (reason) {
      appAPI.log.error(`SetupScreen: Saving failed - ${describeError(reason)}`);
      setError({ text: t('setup.failedToSave') });
    }
  }

  /** Looks again for the folder that was missing. */
  async function retry(): Promise<void> {
    const missing = await findMissingFolder();
    if (missing === null) onSaved();
    else setError({ text: t('setup.stillMissing') });
  }

  return {
    folder,
    error,
    isBusy,
    browse: () => run(browse),
    retry: () => run(retry),
    // Without a picked folder this sends nothing; it only clears the error.
    save: () => run(async () => (folder ? save(folder) : undefined)),
  };
}
