import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';
import { useKnobWheel } from '../controls/useKnobWheel';
import type { TurnKnob } from '../controls/useWheelCommands';

export interface StripValue {
  label: string;
  value: ReactNode;
  unit: string;
  /** What the autopilot is to reach. */
  target?: string | null;
  /** A smaller second reading. */
  details?: ReactNode;
}

interface StripValueCellProps extends StripValue {
  showsDetails: boolean;
  /** Lets the wheel set the value. */
  onTurn?: TurnKnob;
  onActivate?: () => void;
  /** How to set it; shown where that is possible. */
  hint?: string;
}

/** One value of the strip: its name and target, the value itself, and a second reading. */
export function StripValueCell({
  label,
  value,
  unit,
  target,
  details,
  showsDetails,
  onTurn,
  onActivate,
  hint,
}: StripValueCellProps) {
  const wheelRef = useKnobWheel(onTurn);
  const Element = onActivate ? 'button' : 'div';
  return (
    <Element
      ref={wheelRef}
      {...(onActivate && { type: 'button', onClick: onActivate })}
      title={onTurn && hint}
      className={cn(
        'flex grow flex-col rounded-sm px-1.5 text-left whitespace-nowrap',
        onTurn && 'cursor-ns-resize hover:bg-foreground/6',
      )}
    >
      <span className="flex h-3.5 items-baseline justify-between gap-2 text-2xs leading-3.5">
        <span className="font-medium tracking-wide text-muted-foreground">{label}</span>
        {target && (
          <span
            key={target}
            className="animate-appear font-mono font-semibold text-route [--appear-from:0_-3px]"
          >
            {target}
          </span>
        )}
      </span>
      <span className="flex items-baseline gap-1 leading-6">
        <span className="font-mono text-lg font-semibold">{value}</span>
        <span className="text-2xs text-muted-foreground">{unit}</span>
      </span>
      {showsDetails && (
        <span className="flex h-3.5 items-baseline gap-2 text-2xs leading-3.5 text-muted-foreground">
          {details}
        </span>
      )}
    </Element>
  );
}
