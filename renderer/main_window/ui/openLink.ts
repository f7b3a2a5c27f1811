import { t } from 'i18next';
import { showErrorToast } from './showErrorToast';

/** Opens a page in the system's browser, and says so when there is none. */
export async function openLink(address: string): Promise<void> {
  const { success, error } = await appAPI.openExternal(address);
  if (success) return;
  const message = t('common.openFailed', { target: address });
  showErrorToast('screen', { action: 'open_link', cause: error }, message);
}
