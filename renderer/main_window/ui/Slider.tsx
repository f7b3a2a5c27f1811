/*
 * A Radix slider with a thin track, a filled range and round thumbs. Radix keeps the values and
 * handles dragging and keys.
 */
import { Slider as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';

/** One thumb for each value. */
export function Slider({
  className,
  'aria-label': label,
  'aria-labelledby': labelledBy,
  ...props
}: ComponentProps<typeof Kit.Root>) {
  // Counts the thumbs by value, else by defaultValue, else as one: [20, 80] gives the indexes 0
  // and 1. The labels are taken out of the props because the thumbs, not the root, have the slider
  // role.
  const thumbs = (props.value ?? props.defaultValue ?? [0]).map((_, index) => index);
  return (
    <Kit.Root
      className={cn(
        'relative flex h-5 w-full touch-none select-none items-center data-[disabled]:opacity-50',
        className,
      )}
      {...props}
    >
      <Kit.Track
        data-track
        className="relative h-1 grow overflow-hidden rounded-full bg-foreground/12"
      >
        <Kit.Range className="absolute h-full bg-primary" />
      </Kit.Track>
      {thumbs.map((index) => (
        <Kit.Thumb
          key={index}
          aria-label={label}
          aria-labelledby={labelledBy}
          className="block size-4 rounded-full border-2 border-popover bg-foreground transition-transform hover:scale-110 active:scale-110 data-[disabled]:pointer-events-none"
        />
      ))}
    </Kit.Root>
  );
}
