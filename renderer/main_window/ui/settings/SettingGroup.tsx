import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';

interface SettingGroupProps {
  title?: ReactNode;
  description?: ReactNode;
  /** How many things the group lists. */
  count?: number;
  /** Stands at the end of the title's line. */
  action?: ReactNode;
  className?: string;
  children: ReactNode;
}

/** Settings that belong together. */
export function SettingGroup({
  title,
  description,
  count,
  action,
  className,
  children,
}: SettingGroupProps) {
  return (
    <section className={cn('flex flex-col gap-3', className)}>
      {(title || description) && (
        <header>
          <div className="flex items-center gap-2">
            <h4 className="section-heading truncate">{title}</h4>
            {count !== undefined && (
              <Badge variant="outline" className="font-mono">
                {count}
              </Badge>
            )}
            {/* It is taller than the line, and leaves all titles at one height. */}
            {action && <div className="-my-1.5 ml-auto">{action}</div>}
          </div>
          {description && <p className="mt-0.5 text-xs text-muted-foreground">{description}</p>}
        </header>
      )}
      {children}
    </section>
  );
}
