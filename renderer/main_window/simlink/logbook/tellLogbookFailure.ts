import { type ErrorContext, showErrorToast } from '@app/ui/showErrorToast';

/** What follows when a change of the logbook fails, also after the logbook was closed. */
export const tellLogbookFailure = (action: ErrorContext['action'], message: string) => {
  return (cause?: unknown): void => {
    showErrorToast('logbook', { action, cause }, message);
  };
};
