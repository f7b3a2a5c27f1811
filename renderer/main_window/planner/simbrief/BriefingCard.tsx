/*
 * Lays out briefing content in a titled card and two forms of a figure, a label with its value.
 * The components hold no state: callers pass finished nodes, and className is merged last into the
 * base classes.
 */
import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';
import { MISSING } from './ofpValues';

interface BriefingCardProps {
  title: ReactNode;
  /** Stands at the end of the title's line. */
  badge?: ReactNode;
  className?: string;
  children: ReactNode;
}

/** One subject of the briefing. */
export function BriefingCard({ title, badge, className, children }: BriefingCardProps) {
  return (
    <section className={cn('min-w-0 rounded-md border bg-card p-3', className)}>
      <header className="mb-2 flex h-5 items-center justify-between gap-2">
        <h3 className="truncate text-sm font-semibold">{title}</h3>
        {badge}
      </header>
      {children}
    </section>
  );
}

/**
 * Shared by both figure components. They test value with ||, so an empty string, null and
 * undefined turn into MISSING, and so does the number 0. A zero that should be seen has to come in
 * as text, such as '0'.
 */
interface FigureProps {
  label: ReactNode;
  value: ReactNode;
  className?: string;
}

/** One figure on a ground of its own. */
export function FigureTile({ label, value, className }: FigureProps) {
  return (
    <div
      className={cn(
        'flex min-w-0 flex-col justify-between rounded-sm bg-muted/60 px-2.5 py-1.5',
        className,
      )}
    >
      <div className="text-xs text-pretty text-muted-foreground">{label}</div>
      <div className="min-h-5 truncate text-base font-semibold">{value || MISSING}</div>
    </div>
  );
}

/** One line of a list of figures. */
export function FigureRow({ label, value, className }: FigureProps) {
  // The dt and dd belong inside a dl, which the caller has to supply. A long label is cut off,
  // while the value keeps its full width.
  return (
    <div className={cn('flex h-7 items-center justify-between gap-4', className)}>
      <dt className="truncate text-muted-foreground">{label}</dt>
      <dd className="shrink-0 font-medium">{value || MISSING}</dd>
    </div>
  );
}
