import { cn } from '@app/ui/cn';
import type { ComponentProps } from 'react';

/** Holds back what would only flash by when the program starts as fast as it should. */
export function AfterAMoment({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div
      className={cn(
        'animate-appear [animation-delay:300ms] [animation-fill-mode:backwards]',
        className,
      )}
      {...props}
    />
  );
}
