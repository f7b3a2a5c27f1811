import { describeError } from '@common/text/errors';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

/** Lets the pilot pick the X-Plane folder and hands it to the back end. */
export function useFolderChoice(onSaved: () => void) {
  const { t } = useTranslation();
  const [folder, setFolder] = useState<string | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [isBusy, setIsBusy] = useState(false);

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
      if (choice?.valid) setFolder(choice.path);
      else if (choice) setError(choice.errors.join(', '));
    } catch (reason) {
      const text = describeError(reason);
      appAPI.log.error(`SetupScreen: Browse failed - ${text}`);
      setError(text || t('setup.failedToBrowse'));
    }
  }

  async function save(path: string): Promise<void> {
    try {
      const { success, errors } = await xplaneAPI.setPath(path);
      if (success) onSaved();
      else setError(errors.join(', '));
    } catch (reason) {
      appAPI.log.error(`SetupScreen: Saving failed - ${describeError(reason)}`);
      setError(t('setup.failedToSave'));
    }
  }

  return {
    folder,
    error,
    isBusy,
    browse: () => run(browse),
    save: () => run(async () => (folder ? save(folder) : undefined)),
  };
}
