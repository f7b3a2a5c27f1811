import type { ComponentProps } from 'react';
import { cn } from './cn';

/** Stands in for a piece that is still loading, in that piece's size. */
export function Skeleton({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div
      aria-hidden
      className={cn('h-4 animate-pulse rounded-sm bg-muted', className)}
      {...props}
    />
  );
}
