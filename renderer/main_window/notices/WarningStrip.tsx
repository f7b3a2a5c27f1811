import { cn } from '@app/ui/cn';
import { TriangleAlert } from 'lucide-react';
import type { ReactNode } from 'react';

interface WarningStripProps {
  className?: string;
  children: ReactNode;
}

/** A warning across the whole window, for as long as its cause lasts. */
export function WarningStrip({ className, children }: WarningStripProps) {
  return (
    <div
      role="status"
      className={cn(
        'flex shrink-0 items-center justify-center gap-2 border-b border-warning/40 bg-popover px-3 py-1.5 text-sm',
        className,
      )}
    >
      <TriangleAlert aria-hidden className="size-4 shrink-0 text-warning" />
      {children}
    </div>
  );
}
