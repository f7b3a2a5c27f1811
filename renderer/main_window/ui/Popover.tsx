/*
 * Builds the popover from Radix: the content floats in a portal beside its trigger or anchor and
 * takes its accessible name from the trigger.
 */
import { Popover as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { exemptMessages } from './exemptMessages';

export const Popover = Kit.Root;
export const PopoverTrigger = Kit.Trigger;
export const PopoverAnchor = Kit.Anchor;

export function PopoverContent({
  className,
  align = 'center',
  sideOffset = 4,
  onInteractOutside,
  ...props
}: ComponentProps<typeof Kit.Content>) {
  return (
    <Kit.Portal>
      <Kit.Content
        ref={nameAfterTrigger}
        align={align}
        sideOffset={sideOffset}
        collisionPadding={8}
        className={cn(
          'animate-popup z-50 max-h-(--radix-popover-content-available-height) w-72 overflow-y-auto rounded-md border bg-popover p-3 text-popover-foreground shadow-md outline-none',
          className,
        )}
        onInteractOutside={exemptMessages(onInteractOutside)}
        {...props}
      />
    </Kit.Portal>
  );
}

/** Screen readers call it what its button is called. */
function nameAfterTrigger(content: HTMLElement | null): void {
  // React also calls a ref with null on unmounting, and a label that the caller gave stays.
  if (!content || content.ariaLabel) return;
  // Radix writes the content's id into the trigger's `aria-controls`. The quotes allow ids with
  // colons.
  const trigger = document.querySelector(`[aria-controls="${content.id}"]`);
  // The label comes before the text, since an icon button may have no text.
  content.ariaLabel = trigger?.ariaLabel ?? trigger?.textContent ?? null;
}
