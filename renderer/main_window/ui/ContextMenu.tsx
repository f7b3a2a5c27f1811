/*
 * Builds the right-click menu from Radix. The root and trigger pass through as they are, the
 * styled entries come from the factory that the dropdown menu uses too, and only the content is
 * put together here.
 */
import { ContextMenu as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { createMenuParts } from './createMenuParts';
import { menuStyles } from './menuStyles';

export const ContextMenu = Kit.Root;
export const ContextMenuTrigger = Kit.Trigger;
export const ContextMenuRadioGroup = Kit.RadioGroup;
export const ContextMenuSub = Kit.Sub;

export const {
  Item: ContextMenuItem,
  CheckboxItem: ContextMenuCheckboxItem,
  RadioItem: ContextMenuRadioItem,
  Label: ContextMenuLabel,
  Separator: ContextMenuSeparator,
  SubTrigger: ContextMenuSubTrigger,
  SubContent: ContextMenuSubContent,
  Shortcut: ContextMenuShortcut,
} = createMenuParts(Kit);

export function ContextMenuContent({ className, ...props }: ComponentProps<typeof Kit.Content>) {
  // The portal lifts the menu out of clipping parents. Radix measures the height left in the
  // window, and the menu scrolls within it.
  return (
    <Kit.Portal>
      <Kit.Content
        collisionPadding={8}
        className={cn(
          menuStyles.content,
          'max-h-(--radix-context-menu-content-available-height)',
          className,
        )}
        {...props}
      />
    </Kit.Portal>
  );
}
