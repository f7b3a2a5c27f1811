import { t } from 'i18next';
import { toast } from 'sonner';
import { showErrorToast } from './showErrorToast';

type Area = Parameters<typeof showErrorToast>[0];

/** Puts a text on the clipboard. Fails when that can't be done, after the pilot was told. */
export async function copyQuietly(text: string, area: Area): Promise<void> {
  try {
    await appAPI.clipboardWrite(text);
  } catch (cause) {
    showErrorToast(area, { action: 'copy_text', cause }, t('common.copyFailed'));
    throw cause;
  }
}

/** Puts a text on the clipboard, and tells the pilot how that went. */
export const copyText = (
  text: string,
  area: Area,
  copied: string = t('common.copiedToClipboard'),
): Promise<void> =>
  copyQuietly(text, area).then(
    () => void toast.success(copied),
    () => undefined,
  );
