/*
 * Draws a text field in two forms that share their sizes and colours. Without icons it is a bare
 * input; with one, a frame around icon and input takes over the border, the focus ring and the
 * invalid and disabled looks.
 */
import { cva, type VariantProps } from 'class-variance-authority';
import type { ComponentProps, ReactNode } from 'react';
import { cn } from './cn';
import { useComposedText } from './composition';

const fieldVariants = cva(
  'w-full rounded-md border border-input bg-secondary text-foreground transition-colors aria-invalid:border-destructive aria-invalid:outline-destructive/50',
  {
    variants: {
      size: {
        default: 'h-10 px-3 text-base',
        sm: 'h-8 px-3 text-sm',
        xs: 'h-7 px-2 text-xs',
      },
    },
    defaultVariants: { size: 'default' },
  },
);

/**
 * The native `size`, a width in characters, gives way to the named sizes.
 */
interface InputProps
  extends Omit<ComponentProps<'input'>, 'size'>,
    VariantProps<typeof fieldVariants> {
  startIcon?: ReactNode;
  endIcon?: ReactNode;
}

export function Input({ size, className, startIcon, endIcon, ...given }: InputProps) {
  // What the hook returns is spread last and so wins over the caller's props. It must run before
  // the branch below, as hooks may not be conditional.
  const props = { ...given, ...useComposedText(given) };
  if (!startIcon && !endIcon) {
    return (
      <input
        className={cn(
          fieldVariants({ size }),
          'focus-visible:border-primary focus-visible:outline-ring/50 focus-visible:outline-offset-0 disabled:cursor-not-allowed disabled:opacity-50',
          className,
        )}
        {...props}
      />
    );
  }
  // Here `className` styles the frame, while the other props still go to the input. The frame
  // learns of the input's state through the `has-` and `focus-within` styles.
  return (
    <div
      className={cn(
        fieldVariants({ size }),
        'flex items-center gap-2 outline-ring/50 focus-within:border-primary focus-within:outline-2',
        'text-muted-foreground has-aria-invalid:border-destructive has-aria-invalid:outline-destructive/50 has-disabled:cursor-not-allowed has-disabled:opacity-50 [&_svg]:size-4 [&_svg]:shrink-0',
        className,
      )}
    >
      {startIcon}
      <input
        className="h-full min-w-0 flex-1 bg-transparent text-foreground outline-none disabled:cursor-not-allowed"
        {...props}
      />
      {endIcon}
    </div>
  );
}
