import { cn } from '@app/ui/cn';
import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';

interface PlannerSectionProps {
  icon: LucideIcon;
  title: string;
  /** A line below the title. */
  detail?: ReactNode;
  /** What the section is first of all about, in the line of its title. */
  lead: ReactNode;
  className?: string;
  children?: ReactNode;
}

/** One part of the plan. */
export function PlannerSection({
  icon: Icon,
  title,
  detail,
  lead,
  className,
  children,
}: PlannerSectionProps) {
  return (
    <section aria-label={title} className={cn('flex flex-col gap-1 border-t py-1.5', className)}>
      <div className="flex min-h-8 items-center gap-2 max-sm:flex-wrap max-sm:*:basis-full">
        <div className={cn('min-w-0', detail ? 'flex-1' : 'w-28 shrink-0')}>
          <h3 className="section-heading flex items-center gap-1.5">
            <Icon aria-hidden className="size-3.5 shrink-0" />
            {title}
          </h3>
          {detail}
        </div>
        {lead}
      </div>
      {children}
    </section>
  );
}
