/*
 * Builds the menu that a button opens, from Radix and the entries of `createMenuParts`. It differs
 * from the context menu in its checkbox entries, which keep the menu open, and in the gap between
 * trigger and content.
 */
import { DropdownMenu as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { createMenuParts } from './createMenuParts';
import { menuStyles } from './menuStyles';

export const DropdownMenu = Kit.Root;
export const DropdownMenuTrigger = Kit.Trigger;
export const DropdownMenuRadioGroup = Kit.RadioGroup;
export const DropdownMenuSub = Kit.Sub;

/**
 * Taken out of the parts because the export of that kind is the wrapper below, which draws this
 * one.
 */
const { CheckboxItem, ...parts } = createMenuParts(Kit);
export const {
  Item: DropdownMenuItem,
  RadioItem: DropdownMenuRadioItem,
  Label: DropdownMenuLabel,
  Separator: DropdownMenuSeparator,
  SubTrigger: DropdownMenuSubTrigger,
  SubContent: DropdownMenuSubContent,
  Shortcut: DropdownMenuShortcut,
} = parts;

/** Choosing it leaves the menu open, so that several can be set in a row. */
export function DropdownMenuCheckboxItem({
  onSelect,
  ...props
}: ComponentProps<typeof Kit.CheckboxItem>) {
  return (
    <CheckboxItem
      onSelect={(event) => {
        // Radix closes the menu after a selection unless the event's default is prevented. The
        // caller's handler therefore gets an event that is already prevented.
        event.preventDefault();
        onSelect?.(event);
      }}
      {...props}
    />
  );
}

export function DropdownMenuContent({
  className,
  sideOffset = 4,
  ...props
}: ComponentProps<typeof Kit.Content>) {
  return (
    <Kit.Portal>
      <Kit.Content
        sideOffset={sideOffset}
        collisionPadding={8}
        className={cn(
          menuStyles.content,
          'max-h-(--radix-dropdown-menu-content-available-height)',
          className,
        )}
        {...props}
      />
    </Kit.Portal>
  );
}
