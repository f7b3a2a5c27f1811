/*
 * Draws the expandable lines of the frequency list and the dot that marks who is online. ListRow
 * keeps no open state of its own: the parent passes isOpen and hears of a click through
 * onOpenChange, so it decides which rows are open together. The whole head acts as the trigger,
 * and the children appear beneath it in the same list item.
 */
import { Collapsible, CollapsibleContent, CollapsibleTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import { ChevronDown } from 'lucide-react';
import type { ReactNode } from 'react';

interface ListRowProps {
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
  /**
   * Changes only colours: the ground and ring of the row, and the text of the frequency.
   */
  isLive?: boolean;
  head: ReactNode;
  frequency: string;
  /** A second line of the head. */
  detail?: ReactNode;
  /**
   * These lie beside the trigger and not inside it, so a click on a control in here does not
   * toggle the row.
   */
  children: ReactNode;
}

/** One line of the frequencies, which opens to be tuned. */
export function ListRow({
  isOpen,
  onOpenChange,
  isLive = false,
  head,
  frequency,
  detail,
  children,
}: ListRowProps) {
  // With asChild the li itself becomes the collapsible root, and no element comes between it and
  // the list around it.
  return (
    <Collapsible asChild open={isOpen} onOpenChange={onOpenChange}>
      <li
        className={cn(
          'rounded-sm',
          isLive ? 'bg-cat-emerald/10 ring-1 ring-cat-emerald/30 ring-inset' : 'bg-card',
        )}
      >
        <CollapsibleTrigger className="group block w-full rounded-sm px-2 text-left select-none hover:bg-accent/60">
          <span className="flex min-h-7 items-center gap-1.5">
            {head}
            <span className={cn('ml-auto font-mono font-medium', isLive && 'text-info')}>
              {frequency}
            </span>
            <ChevronDown className="size-3.5 shrink-0 text-muted-foreground transition-transform group-data-[state=open]:rotate-180" />
          </span>
          {detail && (
            <span className="flex gap-1.5 pb-1 pl-3 text-2xs text-muted-foreground">{detail}</span>
          )}
        </CollapsibleTrigger>
        <CollapsibleContent className="px-2 pb-1.5">{children}</CollapsibleContent>
      </li>
    </Collapsible>
  );
}

interface LiveDotProps {
  isLive?: boolean;
}

/** Beats where somebody is online. */
export function LiveDot({ isLive = false }: LiveDotProps) {
  return (
    <span
      aria-hidden
      className={cn(
        'size-1.5 shrink-0 rounded-full',
        isLive ? 'animate-pulse bg-cat-emerald' : 'bg-muted-foreground/50',
      )}
    />
  );
}
