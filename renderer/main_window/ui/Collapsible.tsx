import { ChevronDown } from 'lucide-react';
import { Collapsible as Kit } from 'radix-ui';
import type { ComponentProps, ReactNode } from 'react';
import { cn } from './cn';

export const Collapsible = Kit.Root;
export const CollapsibleTrigger = Kit.Trigger;
export const CollapsibleContent = Kit.Content;

interface CollapsibleSectionTriggerProps extends ComponentProps<typeof Kit.Trigger> {
  /** Stands at the right end, such as a count or a warning. */
  indicator?: ReactNode;
}

/** The heading of a section that opens and closes. */
export function CollapsibleSectionTrigger({
  indicator,
  className,
  children,
  ...props
}: CollapsibleSectionTriggerProps) {
  return (
    <Kit.Trigger
      className={cn(
        'group flex h-8 w-full select-none items-center gap-1.5 section-heading transition-colors hover:text-foreground',
        className,
      )}
      {...props}
    >
      <ChevronDown className="size-3.5 shrink-0 -rotate-90 transition-transform duration-150 group-data-[state=open]:rotate-0" />
      <span className="truncate">{children}</span>
      {indicator && <span className="ml-auto">{indicator}</span>}
    </Kit.Trigger>
  );
}
