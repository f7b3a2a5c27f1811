import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';

interface StripDividerProps {
  className?: string;
  children: ReactNode;
}

/** Sets a part of the strip off from what stands before it. */
export function StripDivider({ className, children }: StripDividerProps) {
  return <div className={cn('flex items-center border-l px-1', className)}>{children}</div>;
}
