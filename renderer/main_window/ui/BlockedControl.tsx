import { cloneElement, type ReactElement } from 'react';
import { Tooltip, TooltipContent, TooltipTrigger } from './Tooltip';

interface BlockedControlProps {
  /** Null while the control can be used. */
  reason: string | null;
  children: ReactElement<{ disabled?: boolean }>;
}

/** A control that is disabled, and says why, for as long as there is a reason. */
export function BlockedControl({ reason, children }: BlockedControlProps) {
  if (!reason) return children;
  return (
    <Tooltip>
      <TooltipTrigger asChild>
        {/* A disabled control swallows the pointer, which has to reach the wrapper. */}
        <span className="flex min-w-0 *:pointer-events-none *:flex-1">
          {cloneElement(children, { disabled: true })}
        </span>
      </TooltipTrigger>
      <TooltipContent side="bottom">{reason}</TooltipContent>
    </Tooltip>
  );
}
