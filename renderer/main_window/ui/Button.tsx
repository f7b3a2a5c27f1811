/*
 * Draws the app's button, or lends its look to another element, and can add a tooltip. Variant and
 * size become classes through a shared builder, which other components use for their own elements.
 * The button is built first and then returned as it is or wrapped as the trigger of a tooltip.
 */
import { cva, type VariantProps } from 'class-variance-authority';
import { Slot } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { Tooltip, TooltipContent, TooltipTrigger } from './Tooltip';

/**
 * The aria-pressed and data-state classes let toggles and open popover triggers show their state
 * from attributes, without a variant of their own. A disabled button ignores the pointer, so
 * hovering over it does not bring up its tooltip.
 */
export const buttonVariants = cva(
  [
    'inline-flex shrink-0 select-none items-center justify-center gap-1.5 rounded-md border border-transparent font-medium whitespace-nowrap',
    'transition-colors duration-100 disabled:pointer-events-none disabled:opacity-50',
    "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4",
  ],
  {
    variants: {
      variant: {
        default: 'bg-primary text-primary-foreground hover:bg-primary/88 active:bg-primary/76',
        secondary:
          'border-border bg-secondary text-secondary-foreground hover:bg-accent hover:text-accent-foreground active:bg-muted',
        outline:
          'border-border text-foreground hover:bg-accent hover:text-accent-foreground active:bg-muted aria-pressed:border-primary/50 aria-pressed:bg-primary/12 aria-pressed:text-primary data-[state=open]:bg-accent',
        ghost:
          'text-muted-foreground hover:bg-accent hover:text-accent-foreground active:bg-muted aria-pressed:bg-primary/15 aria-pressed:text-primary data-[state=open]:bg-accent data-[state=open]:text-accent-foreground',
        destructive:
          'bg-destructive text-destructive-foreground hover:bg-destructive/88 active:bg-destructive/76',
        link: 'text-primary underline-offset-4 hover:underline',
      },
      // `default` stands in dialogs and settings, `sm` in toolbars and panels, `xs` within rows.
      size: {
        default: 'h-9 px-4 text-sm',
        sm: 'h-8 px-3 text-sm',
        xs: 'h-7 gap-1 px-2 text-xs',
        lg: 'h-10 px-5 text-base',
        icon: 'size-9',
        'icon-sm': 'size-8',
        'icon-xs': "size-7 [&_svg:not([class*='size-'])]:size-3.5",
      },
    },
    defaultVariants: { variant: 'default', size: 'default' },
  },
);

export interface ButtonProps extends ComponentProps<'button'>, VariantProps<typeof buttonVariants> {
  /** Lends the look to the single child in place of drawing a button. */
  asChild?: boolean;
  /** Shown on hover and focus; also the button's name when it has no `aria-label`. */
  tooltip?: string;
  tooltipSide?: 'top' | 'right' | 'bottom' | 'left';
}

export function Button({
  variant,
  size,
  className,
  asChild = false,
  tooltip,
  tooltipSide = 'top',
  ...props
}: ButtonProps) {
  // Slot merges the classes, handlers and ref into its child, so with asChild there must be
  // exactly one child element and it must accept those props.
  const Element = asChild ? Slot.Root : 'button';
  // An HTML button without a type submits the form around it, so the type is set to button. It
  // stands before the spread, which lets a caller pass submit. The aria-label stands after the
  // spread but reads the caller's value first, so the tooltip names an icon button and never
  // replaces a given label.
  const button = (
    <Element
      {...(asChild ? {} : { type: 'button' })}
      className={cn(buttonVariants({ variant, size }), className)}
      {...props}
      aria-label={props['aria-label'] ?? tooltip}
    />
  );
  // An empty tooltip text counts as none.
  if (!tooltip) return button;
  // The trigger uses asChild too, so it adds its handlers to the button itself and no second
  // button is nested around it.
  return (
    <Tooltip>
      <TooltipTrigger asChild>{button}</TooltipTrigger>
      <TooltipContent side={tooltipSide}>
        <p>{tooltip}</p>
      </TooltipContent>
    </Tooltip>
  );
}
