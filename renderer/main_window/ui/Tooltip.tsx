import { Tooltip as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';

/** The room that every tooltip keeps from the window's edge. */
const TOOLTIP_COLLISION_PADDING = 8;

export const Tooltip = Kit.Root;

const LAYERS = '[role="dialog"], [role="alertdialog"], [role="menu"], [role="listbox"]';

/** Opens for a focus that comes along, not for one that a closed dialog or menu gives back. */
export function TooltipTrigger({ onFocus, ...props }: ComponentProps<typeof Kit.Trigger>) {
  return (
    <Kit.Trigger
      onFocus={(event) => {
        onFocus?.(event);
        const { relatedTarget, currentTarget } = event;
        const isFromHere =
          relatedTarget instanceof Element &&
          relatedTarget.closest(LAYERS) === currentTarget.closest(LAYERS);
        if (!isFromHere) event.preventDefault();
      }}
      {...props}
    />
  );
}

/** Wraps a window's screens: how long tooltips wait, and that the next one opens at once. */
export function TooltipProvider(props: ComponentProps<typeof Kit.Provider>) {
  return <Kit.Provider delayDuration={500} skipDelayDuration={300} {...props} />;
}

export function TooltipContent({
  className,
  sideOffset = 4,
  collisionPadding = TOOLTIP_COLLISION_PADDING,
  ...props
}: ComponentProps<typeof Kit.Content>) {
  return (
    <Kit.Portal>
      <Kit.Content
        sideOffset={sideOffset}
        collisionPadding={collisionPadding}
        className={cn(
          'animate-popup z-60 max-w-64 rounded-md bg-tooltip px-2 py-1 text-xs text-tooltip-foreground shadow-md',
          className,
        )}
        {...props}
      />
    </Kit.Portal>
  );
}
