import { cn } from '@app/ui/cn';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import type { ReactNode } from 'react';

interface WeightSummaryItemProps {
  /** Colours the dot as the weight's part of the bar. */
  dotClass: string;
  label: string;
  hint: string;
  value: ReactNode;
}

/** One weight of a definition list, which explains itself when it is pointed at. */
export function WeightSummaryItem({ dotClass, label, hint, value }: WeightSummaryItemProps) {
  return (
    <div className="min-w-0">
      <Tooltip>
        <TooltipTrigger asChild>
          <dt className="flex w-fit max-w-full items-center gap-1.5 text-xs text-muted-foreground">
            <span className={cn('size-2 shrink-0 rounded-full', dotClass)} />
            <span className="truncate underline decoration-dotted underline-offset-3">{label}</span>
          </dt>
        </TooltipTrigger>
        <TooltipContent>{hint}</TooltipContent>
      </Tooltip>
      <dd className="text-sm font-semibold">{value}</dd>
    </div>
  );
}
