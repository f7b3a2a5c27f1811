/*
 * Gives the debug panels their common look: a row with a label and a value, a titled section, and
 * the colours of the tones.
 */
import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';

export type StatTone = 'ok' | 'error' | 'off';

/**
 * Also used by LayerInspectorPanel for its dots and tags, so a change here shows there too.
 */
export const TONE_CLASSES: Record<StatTone, string> = {
  ok: 'text-success',
  error: 'text-destructive',
  off: 'text-warning',
};

interface StatRowProps {
  label: string;
  value: string | number;
  /** Explains the value. */
  tooltip: string;
  /**
   * Without a tone the value keeps the colour it inherits.
   */
  tone?: StatTone;
}

export function StatRow({ label, value, tooltip, tone }: StatRowProps) {
  return (
    // A value that doesn't fit beside its label stands below it.
    <div className="flex min-h-5 flex-wrap items-center justify-between gap-x-3" title={tooltip}>
      <span className="text-muted-foreground">{label}</span>
      <span className={cn('identifier ml-auto truncate', tone && TONE_CLASSES[tone])}>{value}</span>
    </div>
  );
}

interface StatSectionProps {
  title: string;
  className?: string;
  children: ReactNode;
}

/**
 * className goes on the outer element, so that a parent's grid can place the section, as
 * MapStatsPanel does with col-span-2.
 */
export function StatSection({ title, className, children }: StatSectionProps) {
  return (
    <section className={className}>
      <h3 className="section-heading">{title}</h3>
      {children}
    </section>
  );
}
