/*
 * Puts a short label line above a control; the line's fixed height keeps neighbouring controls
 * level whether or not an aside is given.
 */
import type { ReactNode } from 'react';

interface LabeledControlProps {
  label: string;
  /** Stands at the other end of the label's line. */
  aside?: ReactNode;
  children: ReactNode;
}

/**
 * The label is a plain span that isn't tied to the control, so callers give the control its own
 * aria-label.
 */
export function LabeledControl({ label, aside, children }: LabeledControlProps) {
  return (
    <div className="min-w-0">
      <div className="flex h-5 items-center justify-between gap-2 text-xs text-muted-foreground">
        <span className="truncate">{label}</span>
        {aside}
      </div>
      {children}
    </div>
  );
}
