import { cn } from '@app/ui/cn';
import { ArrowDown } from 'lucide-react';
import { type OfpValue, ofpInteger } from './ofpValues';

interface WindArrowProps {
  /** Where the wind comes from. */
  degrees: OfpValue;
  className?: string;
}

/** Points where the wind blows to, on a page with north at its top. */
export function WindArrow({ degrees, className }: WindArrowProps) {
  return (
    <ArrowDown
      aria-hidden
      className={cn('size-3.5 shrink-0 text-muted-foreground', className)}
      style={{ rotate: `${ofpInteger(degrees) || 0}deg` }}
    />
  );
}
