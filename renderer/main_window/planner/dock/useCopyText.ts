/*
 * Hands out a function that writes to the clipboard and reports the outcome as a toast. A failed
 * write is handled inside, so callers see no rejection.
 */
import { showErrorToast } from '@app/ui/showErrorToast';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

/** Puts a text on the clipboard and says so. */
export function useCopyText(): (text: string) => Promise<void> {
  const { t } = useTranslation();
  return (text) =>
    appAPI.clipboardWrite(text).then(
      () => void toast.success(t('common.copiedToClipboard')),
      (cause: unknown) =>
        void showErrorToast('flight_plan', { action: 'copy_text', cause }, t('common.copyFailed')),
    );
}
