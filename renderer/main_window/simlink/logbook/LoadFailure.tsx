/*
 * Shows a failure message with a retry button in the flight list's and the detail panel's place;
 * the caller decides what onRetry reads again.
 */
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';

/** Stands in place of flights that could not be read. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <EmptyState
      icon={TriangleAlert}
      className="m-auto"
      title={t('logbook.loadFailed')}
      action={
        <Button variant="outline" size="sm" onClick={onRetry}>
          {t('common.retry')}
        </Button>
      }
    />
  );
}
