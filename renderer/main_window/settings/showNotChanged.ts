import { showErrorToast } from '@app/ui/showErrorToast';
import { t } from 'i18next';

/** For a setting that the back end keeps, and could not: its switch goes back by itself. */
export function showNotChanged(cause?: unknown): void {
  showErrorToast('screen', { action: 'change_setting', cause }, t('settings.notChanged'));
}

/** For changes that are answered with whether they are kept. */
export const TELL_UNKEPT = {
  onSuccess(isKept: boolean): void {
    if (!isKept) showNotChanged();
  },
  onError: showNotChanged,
};
