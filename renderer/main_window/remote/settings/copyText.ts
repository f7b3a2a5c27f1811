import { showErrorToast } from '@app/ui/showErrorToast';
import i18next from 'i18next';

/** Fails when the text could not be copied, after the pilot was told. */
export async function copyText(text: string): Promise<void> {
  try {
    await appAPI.clipboardWrite(text);
  } catch (cause) {
    showErrorToast('screen', { action: 'copy_text', cause }, i18next.t('common.copyFailed'));
    throw cause;
  }
}
