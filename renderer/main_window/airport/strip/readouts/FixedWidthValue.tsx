import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';

interface FixedWidthValueProps {
  /** Of the longest value, in characters. */
  width: number;
  className?: string;
  children: ReactNode;
}

/** A value that takes the same room whatever it is, so that nothing beside it moves. */
export function FixedWidthValue({ width, className, children }: FixedWidthValueProps) {
  return (
    <span
      className={cn('inline-block text-right font-mono', className)}
      style={{ minWidth: `${width}ch` }}
    >
      {children}
    </span>
  );
}
