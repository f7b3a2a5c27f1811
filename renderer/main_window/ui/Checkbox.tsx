/*
 * Styles the Radix checkbox as a small square that fills when checked. Checked state, keyboard and
 * form handling come from Radix, and callers pass its props straight through.
 */
import { Check } from 'lucide-react';
import { Checkbox as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';

/**
 * The tick sits inside the indicator, which Radix leaves out of the page while the box is
 * unchecked.
 */
export function Checkbox({ className, ...props }: ComponentProps<typeof Kit.Root>) {
  return (
    <Kit.Root
      className={cn(
        'grid size-4 shrink-0 place-items-center rounded-sm border border-primary transition-colors',
        'hover:bg-primary/15 data-[state=checked]:bg-primary data-[state=checked]:text-primary-foreground',
        'focus-visible:outline-1 disabled:cursor-not-allowed disabled:opacity-50',
        className,
      )}
      {...props}
    >
      <Kit.Indicator>
        <Check className="size-3.5" strokeWidth={3} />
      </Kit.Indicator>
    </Kit.Root>
  );
}
