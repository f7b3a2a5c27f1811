/*
 * A multi-line field that users can't resize by hand; aria-invalid gives it the destructive
 * border, and the caller's classes and props are applied last.
 */
import type { ComponentProps } from 'react';
import { cn } from './cn';

export function Textarea({ className, ...props }: ComponentProps<'textarea'>) {
  return (
    <textarea
      className={cn(
        'min-h-16 w-full resize-none rounded-md border border-input bg-secondary px-3 py-1.5 text-sm text-foreground transition-colors',
        'focus-visible:border-primary focus-visible:outline-ring/50 focus-visible:outline-offset-0 aria-invalid:border-destructive disabled:cursor-not-allowed disabled:opacity-50',
        className,
      )}
      {...props}
    />
  );
}
