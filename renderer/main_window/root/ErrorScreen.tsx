/*
 * Draws one centred alert over the globe, with a title, a message and up to two buttons. Both
 * texts fall back to translated defaults. Each button appears only when its handler was passed, so
 * that a caller without handlers gets a plain notice and no row of buttons.
 */
import { Button } from '@app/ui/Button';
import { RotateCw, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { OverGlobe } from './OverGlobe';

interface ErrorScreenProps {
  title?: string;
  /**
   * Tested with ||, so that an empty message gives way to the default too, where an empty title
   * would be kept.
   */
  message?: string | null;
  onRetry?: () => void;
  onConfigure?: () => void;
  /**
   * Read only when onConfigure is there, as it labels that button.
   */
  configureLabel?: string;
}

/** A failure that takes the whole window, and the ways on. */
export function ErrorScreen({
  title,
  message,
  onRetry,
  onConfigure,
  configureLabel,
}: ErrorScreenProps) {
  const { t } = useTranslation();
  return (
    <OverGlobe className="flex p-6">
      <div
        role="alert"
        className="m-auto flex w-full max-w-104 flex-col items-center rounded-md border bg-popover p-6 text-center shadow-md"
      >
        <TriangleAlert aria-hidden className="size-8 text-destructive" strokeWidth={1.5} />
        <h1 className="mt-3 text-xl font-semibold">{title ?? t('loading.failed')}</h1>
        <p className="mt-1 max-w-full text-base text-pretty wrap-anywhere text-muted-foreground">
          {message || t('errorBoundary.description')}
        </p>
        {(onConfigure || onRetry) && (
          <div className="mt-6 flex w-full gap-2 *:flex-1">
            {onConfigure && (
              <Button variant="secondary" onClick={onConfigure}>
                {configureLabel ?? t('loading.configureXPlanePath')}
              </Button>
            )}
            {onRetry && (
              <Button onClick={onRetry}>
                <RotateCw />
                {t('common.retry')}
              </Button>
            )}
          </div>
        )}
      </div>
    </OverGlobe>
  );
}
