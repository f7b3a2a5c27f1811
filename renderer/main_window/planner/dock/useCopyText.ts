import { rendererLogger } from '@app/logging/rendererLogger';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

/** Puts a text on the clipboard and says so. */
export function useCopyText(): (text: string) => Promise<void> {
  const { t } = useTranslation();
  return (text) =>
    appAPI.clipboardWrite(text).then(
      () => void toast.success(t('common.copiedToClipboard')),
      (error: unknown) => {
        rendererLogger.renderer.warn('Copying failed', error);
        toast.error(t('common.copyFailed'));
      },
    );
}
