/*
 * Draws a coloured notice box and the text part that goes inside it. The variant picks border,
 * background and icon colour, and the icon is styled as a direct svg child, so one wrapped in
 * another element misses its size and colour.
 */
import { cva, type VariantProps } from 'class-variance-authority';
import type { ComponentProps } from 'react';
import { cn } from './cn';

const alertVariants = cva(
  'flex items-start gap-2 rounded-md border px-3 py-2 text-sm [&>svg]:mt-0.5 [&>svg]:size-4 [&>svg]:shrink-0',
  {
    variants: {
      variant: {
        default: 'bg-card text-card-foreground',
        destructive: 'border-destructive/40 bg-destructive/10 [&>svg]:text-destructive',
        warning: 'border-warning/40 bg-warning/10 [&>svg]:text-warning',
        info: 'border-info/40 bg-info/10 [&>svg]:text-info',
        success: 'border-success/40 bg-success/10 [&>svg]:text-success',
      },
    },
    defaultVariants: { variant: 'default' },
  },
);

/** A notice within a screen: an icon, then what happened and what to do. */
export function Alert({
  variant,
  className,
  ...props
}: ComponentProps<'div'> & VariantProps<typeof alertVariants>) {
  return <div role="alert" className={cn(alertVariants({ variant }), className)} {...props} />;
}

/**
 * Takes the width left beside the icon, and min-w-0 lets it shrink below its longest content
 * instead of pushing out of the box.
 */
export function AlertDescription({ className, ...props }: ComponentProps<'div'>) {
  return <div className={cn('min-w-0 flex-1 text-pretty', className)} {...props} />;
}
