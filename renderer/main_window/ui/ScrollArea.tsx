import type { ComponentProps } from 'react';
import { cn } from './cn';

/** A region that scrolls by itself. A plain element, so that long lists can be measured in it. */
export function ScrollArea({ className, ...props }: ComponentProps<'div'>) {
  return <div className={cn('min-h-0 overflow-y-auto', className)} {...props} />;
}
