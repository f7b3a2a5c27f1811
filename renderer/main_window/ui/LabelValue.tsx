/*
 * Stacks a caption over its value; both cut long text with an ellipsis, and `min-w-0` lets the
 * block shrink in a flex row.
 */
import type { ReactNode } from 'react';
import { cn } from './cn';

interface LabelValueProps {
  label: ReactNode;
  value: ReactNode;
  className?: string;
}

/** One reading: its name, small, over its value. */
export function LabelValue({ label, value, className }: LabelValueProps) {
  return (
    <div className={cn('min-w-0', className)}>
      <div className="truncate text-xs text-muted-foreground">{label}</div>
      <div className="truncate text-sm font-semibold">{value}</div>
    </div>
  );
}
