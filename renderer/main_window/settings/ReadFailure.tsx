/*
 * Shows a warning with a retry button in place of settings that could not be read; it keeps no
 * state, and the caller's onRetry does the asking, its result being ignored.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';

/** Stands in place of what the back end did not answer. */
export function ReadFailure({ onRetry }: { onRetry: () => unknown }) {
  const { t } = useTranslation();
  return (
    <Alert variant="warning" className="items-center">
      <TriangleAlert />
      <AlertDescription>{t('settings.readFailed')}</AlertDescription>
      <Button variant="secondary" size="xs" onClick={() => onRetry()}>
        {t('common.retry')}
      </Button>
    </Alert>
  );
}
