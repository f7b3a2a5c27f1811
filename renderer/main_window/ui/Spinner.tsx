/*
 * A turning circle that tells screen readers, in the user's language, that something is loading;
 * with reduced motion it pulses instead of turning.
 */
import { LoaderCircle } from 'lucide-react';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { cn } from './cn';

export function Spinner({ className, ...props }: ComponentProps<typeof LoaderCircle>) {
  const { t } = useTranslation();
  return (
    <LoaderCircle
      role="status"
      aria-label={t('common.loading')}
      className={cn('size-4 animate-spin motion-reduce:animate-pulse', className)}
      {...props}
    />
  );
}
