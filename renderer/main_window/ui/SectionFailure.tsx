/*
 * Shows a message where a part of the screen could not be drawn, with the cause folded away and
 * two ways on: reloading the whole app, or trying that part again. `ErrorBoundary` draws it unless
 * given another component, and its `onRetry` clears the failure so that the children are drawn
 * anew.
 */
import { Button } from '@app/ui/Button';
import { describeError } from '@common/text/errors';
import { RotateCw, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';

export interface SectionFailureProps {
  name: string;
  /**
   * Unknown because JavaScript can throw any value, not just an Error.
   */
  failure: unknown;
  onRetry: () => void;
}

/** Takes the place of a part of the screen that failed. Leaves the parts around it within reach. */
export function SectionFailure({ name, failure, onRetry }: SectionFailureProps) {
  const { t } = useTranslation();
  // Serves twice: as the folded details, and to choose the explanation. A cause with "WebGL" in
  // it, in any case, gets the text about that instead of the general one.
  const cause = describeError(failure);
  // The outer box fills the space but lets clicks through; only the card takes them.
  return (
    <div className="pointer-events-none relative z-45 flex size-full items-center justify-center p-4">
      <div
        role="alert"
        className="pointer-events-auto flex w-full max-w-96 flex-col items-center rounded-md border bg-popover p-4 text-center shadow-md"
      >
        <TriangleAlert aria-hidden className="size-6 text-destructive" strokeWidth={1.5} />
        <h2 className="mt-2 text-base font-semibold">
          {t('errorBoundary.sectionFailed', { name })}
        </h2>
        <p className="mt-1 text-sm text-pretty text-muted-foreground">
          {t(/webgl/i.test(cause) ? 'errorBoundary.noWebgl' : 'errorBoundary.description')}
        </p>
        <details className="mt-3 w-full text-left text-xs text-muted-foreground">
          <summary className="text-center">{t('errorBoundary.errorDetails')}</summary>
          <pre className="mt-2 max-h-40 overflow-auto rounded-md border bg-card p-2 whitespace-pre-wrap wrap-anywhere">
            {cause}
          </pre>
        </details>
        <div className="mt-4 flex flex-wrap justify-center gap-2">
          <Button size="sm" variant="secondary" onClick={() => location.reload()}>
            {t('errorBoundary.reloadApp')}
          </Button>
          <Button size="sm" onClick={onRetry}>
            <RotateCw />
            {t('errorBoundary.retry')}
          </Button>
        </div>
      </div>
    </div>
  );
}
