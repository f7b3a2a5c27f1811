/*
 * A button that stays pressed, over Radix, with its look kept apart in toggleVariants so that
 * other controls can share it.
 */
import { cva, type VariantProps } from 'class-variance-authority';
import { Toggle as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';

/**
 * Some variants repeat a base utility with another value, such as hover:bg-accent over
 * hover:bg-muted, or size-3.5 over size-4 for icons in xs. Pass the result through cn, which drops
 * the earlier one; otherwise both stay in the class list. Icons with a size class of their own are
 * left alone by the rule for icon sizes.
 */
export const toggleVariants = cva(
  [
    'inline-flex select-none items-center justify-center gap-1.5 rounded-md font-medium whitespace-nowrap',
    'transition-colors duration-100 hover:bg-muted disabled:pointer-events-none disabled:opacity-50',
    "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4",
  ],
  {
    variants: {
      variant: {
        default:
          'text-muted-foreground hover:text-foreground data-[state=on]:bg-primary data-[state=on]:text-primary-foreground',
        outline:
          'border border-input hover:bg-accent hover:text-accent-foreground data-[state=on]:border-primary data-[state=on]:bg-primary data-[state=on]:text-primary-foreground',
        subtle:
          'bg-secondary/60 text-muted-foreground hover:text-foreground data-[state=on]:bg-primary/15 data-[state=on]:text-primary data-[state=on]:inset-ring data-[state=on]:inset-ring-primary',
      },
      size: {
        default: 'h-10 min-w-10 px-3 text-sm',
        sm: 'h-9 min-w-9 px-2.5 text-sm',
        xs: "h-7 min-w-7 px-2 text-xs [&_svg:not([class*='size-'])]:size-3.5",
        lg: 'h-11 min-w-11 px-5 text-base',
      },
    },
    defaultVariants: { variant: 'default', size: 'default' },
  },
);

/**
 * Both parts may be left out: cva then takes the default variant and size, so a plain toggle is
 * h-10 with px-3.
 */
export type ToggleLook = VariantProps<typeof toggleVariants>;

export function Toggle({
  className,
  variant,
  size,
  ...props
}: ComponentProps<typeof Kit.Root> & ToggleLook) {
  return <Kit.Root className={cn(toggleVariants({ variant, size }), className)} {...props} />;
}
