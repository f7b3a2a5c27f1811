import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import { cn } from './cn';

interface EmptyStateProps {
  icon?: LucideIcon;
  title: ReactNode;
  description?: ReactNode;
  /** What the user can do about it. */
  action?: ReactNode;
  className?: string;
}

/** Says why a list or panel has nothing to show, or what failed, and the way on. */
export function EmptyState({ icon: Icon, title, description, action, className }: EmptyStateProps) {
  return (
    <div
      className={cn('flex flex-col items-center justify-center px-6 py-8 text-center', className)}
    >
      {Icon && <Icon aria-hidden className="mb-3 size-6 text-muted-foreground" strokeWidth={1.5} />}
      <p className="text-sm font-medium text-balance">{title}</p>
      {description && (
        <p className="mt-1 max-w-80 text-sm text-balance text-muted-foreground">{description}</p>
      )}
      {action && <div className="mt-4 flex gap-2">{action}</div>}
    </div>
  );
}
