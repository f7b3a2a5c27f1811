import { Separator as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';

/** A line as wide, or as tall, as what it stands in. */
export function Separator({
  className,
  decorative = true,
  ...props
}: ComponentProps<typeof Kit.Root>) {
  return (
    <Kit.Root
      decorative={decorative}
      className={cn(
        'shrink-0 bg-border data-[orientation=horizontal]:h-px data-[orientation=horizontal]:w-full data-[orientation=vertical]:h-full data-[orientation=vertical]:w-px',
        className,
      )}
      {...props}
    />
  );
}
