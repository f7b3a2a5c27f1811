/*
 * Draws a small alert that names the failed section and offers a button that calls onRetry. The
 * text of the error itself appears only as the tooltip of the row.
 */
import { Button } from '@app/ui/Button';
import type { SectionFailureProps } from '@app/ui/SectionFailure';
import { describeError } from '@common/text/errors';
import { RotateCw, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';

/** Takes the place of a bar that failed, in one row: what stands below it hardly moves. */
export function BarFailure({ name, failure, onRetry }: SectionFailureProps) {
  const { t } = useTranslation();
  // The dock in MapScreen turns pointer events off, and its children inherit that. Without
  // `pointer-events-auto` the retry button could not be clicked there.
  return (
    <div
      role="alert"
      title={describeError(failure)}
      className="pointer-events-auto m-4 mb-0 flex h-10 items-center gap-2 self-start rounded-md border bg-popover pr-1.5 pl-3 shadow-md"
    >
      <TriangleAlert aria-hidden className="size-4 shrink-0 text-destructive" />
      <span className="truncate">{t('errorBoundary.sectionFailed', { name })}</span>
      <Button size="xs" variant="secondary" onClick={onRetry}>
        <RotateCw />
        {t('errorBoundary.retry')}
      </Button>
    </div>
  );
}
