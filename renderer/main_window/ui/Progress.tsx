import { Progress as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';

/** How far something is, from 0 to 100; without a value it only says that it is under way. */
export function Progress({ className, value, ...props }: ComponentProps<typeof Kit.Root>) {
  const isKnown = typeof value === 'number';
  return (
    <Kit.Root
      data-track
      value={value}
      className={cn('h-1 w-full overflow-hidden rounded-full bg-foreground/12', className)}
      {...props}
    >
      <Kit.Indicator
        className={cn(
          'h-full w-full rounded-full bg-primary',
          isKnown ? 'transition-transform duration-200' : 'animate-pulse',
        )}
        style={isKnown ? { transform: `translateX(${value - 100}%)` } : undefined}
      />
    </Kit.Root>
  );
}
