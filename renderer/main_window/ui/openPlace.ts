import { t } from 'i18next';
import { showErrorToast } from './showErrorToast';

/** Shows a file or folder in the system's own program; says so when the system can't. */
export async function openPlace(
  path: string,
  open: (path: string) => Promise<string> = appAPI.openPath,
): Promise<void> {
  const cause = await open(path);
  if (!cause) return;
  showErrorToast(
    'screen',
    { action: 'open_folder', cause },
    t('common.openFailed', { target: path }),
  );
}
