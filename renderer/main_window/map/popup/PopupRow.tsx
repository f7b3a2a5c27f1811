import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';

interface PopupRowProps {
  label: string;
  accent?: boolean;
  children: ReactNode;
}

/** One reading in the list of a card on the map. */
export function PopupRow({ label, accent, children }: PopupRowProps) {
  return (
    <div className="flex h-6 items-center justify-between gap-3">
      <dt className="shrink-0 text-xs text-muted-foreground">{label}</dt>
      <dd className={cn('truncate font-mono text-sm tabular-nums', accent && 'text-primary')}>
        {children}
      </dd>
    </div>
  );
}
