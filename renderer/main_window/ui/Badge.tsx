/*
 * Draws a small label in a fixed height, coloured by its variant. The class builder is exported
 * next to the component, so other elements can take on the same look.
 */
import { cva, type VariantProps } from 'class-variance-authority';
import type { ComponentProps } from 'react';
import { cn } from './cn';

/**
 * Variants with a transparent border are filled, and the rest colour the text, mostly with a faint
 * border to match. So destructive is a solid badge, while danger is the outlined one in the same
 * colour.
 */
export const badgeVariants = cva(
  'inline-flex h-5 w-fit shrink-0 items-center gap-1 rounded-sm border px-1.5 text-xs font-medium whitespace-nowrap [&_svg]:size-3',
  {
    variants: {
      variant: {
        default: 'border-transparent bg-primary text-primary-foreground',
        secondary: 'border-transparent bg-muted text-secondary-foreground',
        destructive: 'border-transparent bg-destructive text-destructive-foreground',
        outline: 'text-foreground',
        success: 'border-success/40 text-success',
        warning: 'border-warning/40 text-warning',
        info: 'border-info/40 text-info',
        danger: 'border-destructive/40 text-destructive',
        emerald: 'border-cat-emerald/40 text-cat-emerald',
        sky: 'border-cat-sky/40 text-cat-sky',
        amber: 'border-cat-amber/40 text-cat-amber',
        red: 'border-cat-red/40 text-cat-red',
        fuchsia: 'border-cat-fuchsia/40 text-cat-fuchsia',
        blue: 'border-cat-blue/40 text-cat-blue',
        orange: 'border-cat-orange/40 text-cat-orange',
        pink: 'border-cat-pink/40 text-cat-pink',
        teal: 'border-cat-teal/40 text-cat-teal',
      },
    },
    defaultVariants: { variant: 'default' },
  },
);

/**
 * The variant prop also admits null and undefined. Removing them leaves the plain names, which
 * suits a lookup that must always give a variant.
 */
export type BadgeVariant = NonNullable<VariantProps<typeof badgeVariants>['variant']>;

export function Badge({
  variant,
  className,
  ...props
}: ComponentProps<'span'> & VariantProps<typeof badgeVariants>) {
  return <span className={cn(badgeVariants({ variant }), className)} {...props} />;
}
