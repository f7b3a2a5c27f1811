import { type ErrorContext, showErrorToast } from '@app/ui/showErrorToast';
import { t } from 'i18next';

/** Such as "permission denied" in "EACCES: permission denied, open '/logbook.csv'". */
const SYSTEM_REASON = /\bE[A-Z]+: ([^,]+)/;

/** What follows when a change of the logbook fails, also after the logbook was closed. */
export const tellLogbookFailure = (action: ErrorContext['action'], message: string) => {
  return (cause?: unknown): void => {
    const reason = SYSTEM_REASON.exec(String(cause))?.[1];
    const text = reason ? t('common.labelled', { label: message, value: reason }) : message;
    showErrorToast('logbook', { action, cause }, text);
  };
};
