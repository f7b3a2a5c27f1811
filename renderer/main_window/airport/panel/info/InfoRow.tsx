import type { ReactNode } from 'react';

interface InfoRowProps {
  label: string;
  value: ReactNode;
}

/** One reading: its name on the left, its value on the right. */
export function InfoRow({ label, value }: InfoRowProps) {
  return (
    <div className="flex min-h-5 items-center justify-between gap-3">
      <dt className="shrink-0 text-xs text-muted-foreground">{label}</dt>
      <dd className="min-w-0 truncate text-right font-medium">{value}</dd>
    </div>
  );
}
